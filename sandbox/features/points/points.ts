/*
 * Answers with the points object of the calling account, which holds both balances.
 */
import type { getUserpoints } from '@/service/user/user'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user/points': ({ account }: Call): Answer<typeof getUserpoints> =>
    account.points,
}
