import { randomUUID } from 'node:crypto'
import type { authorizeApp, CallingApp } from '@/service/user/authorization'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'

export const endpoints: Endpoints = {
  /** No app of the sandbox redeems the code, so it isn't kept. */
  'POST /pym-user/api/auth/user/cache/userinfo'({
    fields,
  }: Call<CallingApp>): Answer<typeof authorizeApp> {
    if (!fields.source || !fields.openId) throw new Refusal('无法识别申请绑定的小程序')
    return randomUUID()
  },
}
