/*
 * Answers with the points kept on the caller's account.
 */
import type { UserPoints } from '@/service/user/user'
import type { Call, Endpoints } from './call.ts'

export const points: Endpoints = {
  'POST /pym-user/api/auth/user/points': ({ account }: Call): UserPoints => account.points,
}
