/*
 * Logs users in by SMS code, by password or by WeChat authorization. Each endpoint first
 * establishes which account is meant, then passes it to logIn, whose result is the answer. SMS and
 * WeChat register a new account when none matches, while a password login is refused.
 */
import type {
  requestPasswordLogin,
  requestSmsLogin,
  requestWechatLogin,
  sendCode,
} from '@/service/login'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { settings } from '../../settings.ts'
import { sendSmsCode, redeemSmsCode } from '../device/messages.ts'
import { redeemAuthorization } from '../device/messenger.ts'
import { accountOfPhone, accounts, logIn, register } from './accounts.ts'

export const endpoints: Endpoints = {
  'POST /pym-user/api/login/send_sms_code'({
    fields,
    world,
  }: Call<{ mobile: string }>): Answer<typeof sendCode> {
    sendSmsCode(world, fields.mobile, 'login')
  },

  'POST /pym-user/api/login/mobile'(
    call: Call<{ mobile: string; code: string }>,
  ): Answer<typeof requestSmsLogin> {
    const { fields, world } = call
    const { mobile, code } = fields
    // This throws on a wrong code, so it must come before register, which would otherwise create
    // an account for an unproven number.
    redeemSmsCode(world, mobile, 'login', code)
    return logIn(world, accountOfPhone(world, mobile) ?? register(world, { userPhone: mobile }))
  },

  /** The input for the phone number also takes a user name. */
  'POST /pym-user/api/login/password'(
    call: Call<{ mobile: string; password: string }>,
  ): Answer<typeof requestPasswordLogin> {
    const { fields, world } = call
    // The bare password test keeps an account that has no password from matching a request that
    // lacks one too.
    const account = accounts(world).find(
      ({ userPhone, userName, password }) =>
        [userPhone, userName].includes(fields.mobile) && password && password === fields.password,
    )
    if (!account) throw new Refusal('账号或密码错误')
    return logIn(world, account)
  },

  'POST /pym-user/api/login/wechat'({
    fields,
    world,
  }: Call<{ code: string; appid: string }>): Answer<typeof requestWechatLogin> {
    // Checked before the authorization is redeemed, because that works only once and a mismatch
    // shouldn't spend it.
    if (fields.appid !== settings.VITE_WX_APP_ID) throw new Refusal('微信应用不匹配')
    const { openId, name, photo } = redeemAuthorization(world, fields.code)
    // A known openId leads to its existing account; the name and photo from WeChat are used only
    // to register a new one.
    const known = accounts(world).find((account) => account.openId === openId)
    return logIn(world, known ?? register(world, { openId, userName: name, userPhoto: photo }))
  },
}
