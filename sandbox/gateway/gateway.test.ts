/*
 * Runs the gateway end to end through a client that signs with the app's own code, so both sides
 * must agree on signatures, forms and encryption. Tests that send requests create their own
 * client, so no login or data carries over from one to the next.
 */
import { describe, expect, it, vi } from 'vitest'
import { getHeaders, sign } from '@/framework/headers'
import { formBody } from '@/framework/utils/common/query'
import { decrypt } from '@/utils/crypto/aes'
import { accounts } from '../features/account/accounts.ts'
import { readFields } from './fields.ts'
import { createClient } from './test-client.ts'

const webLink = 'GET /pym-common/api/app_share_url/get'
const userInfo = 'POST /pym-user/api/auth/user/userinfo'

describe('the gateway', () => {
  it('accepts a signed request only once', () => {
    const { send } = createClient()
    // The same headers go out twice, so the second request repeats a nonce that the gateway has
    // recorded.
    const headers = getHeaders()
    expect(send(webLink, {}, headers)).toMatchObject({ code: 0, data: '/web' })
    expect(send(webLink, {}, headers).msg).toBe('请勿重复提交')
  })

  // Each row spoils one thing in a valid request. The outdated time lies 100,000,000 ms back,
  // beyond the 86,400,000 allowed; NaN travels as text and fails the same check.
  it.each([
    ['another signature', { 'X-CLIENT-SIGN': '0'.repeat(32) }, '签名错误'],
    ['another nonce than the signed one', { 'X-CLIENT-NONCE': 'other' }, '签名错误'],
    ['the secret of the other system', { 'X-CLIENT-APPID': 'userIosApp' }, '签名错误'],
    ['an outdated time', signedAt(Date.now() - 100_000_000), '手机时间不正确'],
    ['no time', signedAt(NaN), '手机时间不正确'],
  ])('refuses %s', (_, headers, msg) => {
    const { code, data, ...answer } = createClient().send(webLink, {}, headers)
    expect({ code, data, msg: answer.msg }).toEqual({ code: 500, data: null, msg })
  })

  it('asks for a login where one is needed, and after it was ended', () => {
    const { send, logIn, world } = createClient()
    expect(send(userInfo).code).toBe(500101)
    logIn()
    expect(send(userInfo)).toMatchObject({ code: 0, data: { uid: 6021 } })
    // Ends the login on the gateway's side while the client goes on sending its old ticket.
    accounts(world)[0]!.tokens = []
    expect(send(userInfo).code).toBe(500101)
  })

  it('encrypts an answer so that the app can read it', () => {
    const { send, logIn } = createClient()
    logIn()
    const { data, headers } = send(userInfo, {}, { 'x-response-encrypt': 'true' })
    expect(headers).toMatchObject({ 'X-Encrypt': '1' })
    expect(decrypt(data as string)).toMatchObject({ uid: 6021, userName: '小满' })
  })

  it('answers 404 and warns for an unknown route', () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
    expect(createClient().send('POST /pym-order/api/unknown').status).toBe(404)
    expect(warn).toHaveBeenCalledWith(expect.stringContaining('POST /pym-order/api/unknown'))
  })

  it('reads a form as the app writes it', () => {
    // The leaves are strings because a form carries no types. The name holds characters that would
    // split the form if they went out unescaped.
    const fields = { name: 'a&b=c 你', sku: { ids: ['1', '2'], rows: [{ id: '3' }] } }
    const request = { method: 'POST', path: '/', query: 'page=2', headers: {} }
    expect(readFields({ ...request, body: formBody(fields) })).toEqual({ ...fields, page: '2' })
  })
})

/**
 * Signs the given time correctly, so that the request gets past the signature and is refused for
 * its time.
 */
function signedAt(time: number): Record<string, string> {
  const { VITE_SIGN_COOKIE, VITE_SIGN_SECRET_ANDROID } = import.meta.env
  const nonce = `nonce of ${time}`
  return {
    'X-CLIENT-TIME': String(time),
    'X-CLIENT-NONCE': nonce,
    'X-CLIENT-SIGN': sign(nonce, String(time), VITE_SIGN_COOKIE, VITE_SIGN_SECRET_ANDROID),
  }
}
