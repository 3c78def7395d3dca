/*
 * Tests logging in by SMS code and by messenger authorization through the endpoints, each test in
 * a fresh client with its own world. Codes are read from the simulated device, as a user would
 * read them, and time passes only through moveClock. The cases cover single use, purpose, expiry
 * and the wait before a resend.
 */
import { describe, expect, it } from 'vitest'
import { minute } from '../../durations.ts'
import { createClient } from '../../gateway/test-client.ts'
import { moveClock } from '../../world.ts'
import { messages } from '../device/messages.ts'
import { authorize } from '../device/messenger.ts'

const mobile = '10000006021'

/**
 * Requests a login code and returns a logIn that sends this same code on every call, unless the
 * given fields override it: { code: '000000' } tries a wrong one.
 */
function startWithCode() {
  const app = createClient()
  const ask = () => app.send('POST /pym-user/api/login/send_sms_code', { mobile })
  ask()
  const { code } = messages(app.world)[0]!
  const logIn = (fields: object = {}) =>
    app.send('POST /pym-user/api/login/mobile', { mobile, code, ...fields })
  // The spread comes first, so that this logIn replaces the client's own.
  return { ...app, ask, logIn }
}

describe('an SMS code', () => {
  it('logs its number in, once', () => {
    const { logIn } = startWithCode()
    expect(logIn({ code: '000000' }).msg).toBe('验证码错误')
    // The two failed tries don't spend the code, since the next login succeeds. That success does,
    // so the last one fails.
    expect(logIn({ mobile: '10000006022' }).msg).toBe('验证码错误')
    expect(logIn()).toMatchObject({ code: 0, data: { uid: 6021, userPhone: mobile } })
    expect(logIn().msg).toBe('验证码错误')
  })

  it('works only for the purpose it was sent for', () => {
    const { send, logIn, world } = createClient()
    const phone = '10000007000'
    logIn('青禾')
    send('POST /pym-user/api/auth/user/bind/phone/send_code', { mobile: phone })
    const { code } = messages(world)[0]!
    // The number and code are right but were sent for binding, so login refuses them as a wrong
    // code. The code still works for its own purpose on the next line.
    expect(send('POST /pym-user/api/login/mobile', { mobile: phone, code }).msg).toBe('验证码错误')
    expect(send('POST /pym-user/api/auth/user/bind/phone', { phone, smsCode: code }).code).toBe(0)
    expect(send('POST /pym-user/api/auth/user/userinfo').data).toMatchObject({ userPhone: phone })
  })

  it('expires after five minutes, and cannot be resent at once', () => {
    const { ask, logIn, world } = startWithCode()
    expect(ask().msg).toBe('验证码发送过于频繁，请稍后再试')
    // One step past the limit is enough to expire the code, and by then a new one may be
    // requested.
    moveClock(world, 5 * minute + 1)
    expect(logIn().msg).toBe('验证码已过期')
    expect(ask().code).toBe(0)
  })
})

describe('a messenger user', () => {
  it.each([
    ['messenger-qinghe', 6024],
    ['messenger-newcomer', 6025],
  ])('%s logs in with an authorization, once', (openId, uid) => {
    const { send, world } = createClient()
    const { code } = authorize(world, openId)
    const appid = import.meta.env.VITE_WX_APP_ID
    const logIn = () => send('POST /pym-user/api/login/wechat', { code, appid })
    expect(logIn()).toMatchObject({ code: 0, data: { uid } })
    expect(logIn().msg).toBe('微信授权已失效，请重试')
  })
})
