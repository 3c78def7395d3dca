/*
 * Reads and changes the profile of the caller's account.
 */
import type { UserInfo } from '@/service/user/app'
import { profile } from './accounts.ts'
import type { Call, Endpoints } from './call.ts'

export const userProfile: Endpoints = {
  'POST /pym-user/api/auth/user/userinfo': ({ world, account }: Call): UserInfo =>
    profile(world, account),

  'POST /pym-user/api/auth/user/update_userinfo'(
    call: Call<{ userName: string; userPhoto: string }>,
  ): null {
    const { userName, userPhoto } = call.fields
    // The two fields are picked by name, so nothing else in the request can overwrite the account.
    Object.assign(call.account, { userName, userPhoto })
    return null
  },
}
