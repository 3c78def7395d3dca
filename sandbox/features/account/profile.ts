import type { requestUserInfo, requestUserUpdate } from '@/service/user/user'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { profile } from './accounts.ts'

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user/userinfo': ({
    world,
    account,
  }: Call): Answer<typeof requestUserInfo> => profile(world, account),

  'POST /pym-user/api/auth/user/update_userinfo'(
    call: Call<{ userName: string; userPhoto: string }>,
  ): Answer<typeof requestUserUpdate> {
    const { userName, userPhoto } = call.fields
    Object.assign(call.account, { userName, userPhoto })
  },
}
