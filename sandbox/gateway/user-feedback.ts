/*
 * Puts each user's feedback at the front of a table in the world, with the time and the user's
 * name as it was then.
 */
import type { Feedback } from '@/service/user/user'
import { table } from '../world.ts'
import type { Call, Endpoints } from './call.ts'

interface KeptFeedback extends Feedback {
  userName: string
  sentAt: number
}

/** Newest first. */
export const feedbackOfUsers = table('userFeedback', (): KeptFeedback[] => [])

export const userFeedback: Endpoints = {
  'POST /pym-common/api/auth/feedback'({ fields, world, account, now }: Call<Feedback>): null {
    // Picked by name, so that additional fields of a request aren't stored.
    const { content, type, contact, image } = fields
    const { userName } = account
    feedbackOfUsers(world).unshift({ content, type, contact, image, userName, sentAt: now })
    return null
  },
}
