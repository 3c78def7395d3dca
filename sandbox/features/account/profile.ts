/*
 * Returns the caller's user record and updates its name and photo. Both checks of the name come
 * before the write, so a refused update changes nothing.
 */
import type { requestUserInfo, requestUserUpdate } from '@/service/user/user'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { profile } from './accounts.ts'

const maxNameLength = 20

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user/userinfo': ({
    world,
    account,
  }: Call): Answer<typeof requestUserInfo> => profile(world, account),

  'POST /pym-user/api/auth/user/update_userinfo'(
    call: Call<{ userName: string; userPhoto: string }>,
  ): Answer<typeof requestUserUpdate> {
    const { userName, userPhoto } = call.fields
    // A missing name is refused like one made of spaces.
    if (!userName?.trim()) throw new Refusal('昵称不能为空')
    if (userName.length > maxNameLength) throw new Refusal(`昵称最多${maxNameLength}个字`)
    // Without a new photo the current one stays, so the name can be changed alone.
    Object.assign(call.account, { userName, userPhoto: userPhoto || call.account.userPhoto })
  },
}
