import { service } from '@/framework'

/** Another mini program, and the user's id in it. */
export interface CallingApp {
  source: string
  openId: string
}

/** Resolves with the code with which the calling app binds the account. */
export const authorizeApp = (data: CallingApp) =>
  service.postJson<string>({ url: '/pym-user/api/auth/user/cache/userinfo', data, needsData: true })
