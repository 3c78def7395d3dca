/*
 * Lets a request through by returning, and throws a Refusal if a header is missing, the signature
 * or time is wrong, or the nonce was used before.
 */
import { md5 } from '../../src/utils/md5.ts'
import type { Request } from '../http.ts'
import { settings } from '../settings.ts'
import { Refusal } from './call.ts'

const clientHeaders = [
  'x-client-channel',
  'x-client-id',
  'x-client-appid',
  'x-client-ticket',
  'x-client-version',
  'x-client-platform',
  'x-client-time',
  'x-client-page',
  'x-client-nonce',
  'x-client-sign',
  'source',
  'appid',
]

/** The allowed clock skew; generous, because phone clocks are often wrong. */
const maxClockSkew = 86_400_000

/**
 * Belongs to the module and not to a world, so a nonce counts as used in all worlds.
 */
const seenNonces = new Set<string>()

export function checkSignature(headers: Request['headers']) {
  const missing = clientHeaders.find((name) => headers[name] === undefined)
  if (missing) throw new Refusal(`缺少请求头 ${missing}`)

  const nonce = String(headers['x-client-nonce'])
  const time = String(headers['x-client-time'])
  const secret =
    headers['x-client-appid'] === 'userIosApp'
      ? settings.VITE_SIGN_SECRET_IOS
      : settings.VITE_SIGN_SECRET_ANDROID
  if (headers['x-client-sign'] !== signatureOf(nonce, time, secret)) throw new Refusal('签名错误')
  // Negated so that a time that is no number is refused too: NaN is less than nothing.
  if (!(Math.abs(Date.now() - Number(time)) < maxClockSkew)) throw new Refusal('手机时间不正确')
  if (seenNonces.has(nonce)) throw new Refusal('请勿重复提交')
  // Recorded last, so a refused request doesn't use up its nonce.
  seenNonces.add(nonce)
}

function signatureOf(nonce: string, time: string, secret: string): string {
  const signed = {
    nonce,
    timestamps: [...time].reverse().join(''),
    cookie: settings.VITE_SIGN_COOKIE,
  }
  // Sorted by value, not by name: nonce ab, time 123 and cookie x give
  // timestamps321&nonceab&cookiex, followed by the secret.
  const parts = Object.entries(signed)
    .sort(([, one], [, other]) => (one < other ? -1 : 1))
    .map(([name, value]) => name + value)
  return md5([...parts, secret].join('&'))
}
