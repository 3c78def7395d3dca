import type { feedBack, Feedback } from '@/service/user/user'
import { table } from '../../world.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'

interface KeptFeedback extends Feedback {
  userName: string
  sentAt: number
}

/** Newest first. */
export const feedbackOfUsers = table('userFeedback', (): KeptFeedback[] => [])

export const endpoints: Endpoints = {
  'POST /pym-common/api/auth/feedback'({
    fields,
    world,
    account,
    now,
  }: Call<Feedback>): Answer<typeof feedBack> {
    const { content, type, contact, image } = fields
    const { userName } = account
    feedbackOfUsers(world).unshift({ content, type, contact, image, userName, sentAt: now })
  },
}
