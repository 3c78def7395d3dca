/*
 * Accepts feedback and keeps it in the world, where the panel's feedback section reads it.
 */
import type { feedBack, Feedback } from '@/service/user/user'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'

interface StoredFeedback extends Feedback {
  userName: string
  sentAt: number
}

/** Submitted feedback, newest first. */
export const userFeedback = table('userFeedback', (): StoredFeedback[] => [])

export const endpoints: Endpoints = {
  'POST /pym-common/api/auth/feedback'({
    fields,
    world,
    account,
    now,
  }: Call<Feedback>): Answer<typeof feedBack> {
    const { content, type, contact, image } = fields
    const { userName } = account
    // Added at the front to keep the newest first. The name is stored as it was when sending, so a
    // later change doesn't show here.
    userFeedback(world).unshift({ content, type, contact, image, userName, sentAt: now })
  },
}
