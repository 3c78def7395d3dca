/*
 * Builds the client headers and signs them with a digest over nonce, time, cookie and secret.
 */
import { device } from '@/kit/device'
import { topPage } from '@/kit/pages/stack'
import { getClientID, newUUID } from '@/utils/client'
import { md5 } from '@/utils/md5'
import { config } from './config'

/** The signed client headers: installation, version, platform, page and time. */
export function getHeaders(): Record<string, string> {
  // Time and nonce are taken once, because the signature must cover the same values that are sent.
  const time = String(Date.now())
  const nonce = newUUID(false)
  return {
    'X-CLIENT-CHANNEL': '',
    'X-CLIENT-ID': getClientID(),
    'X-CLIENT-APPID': config.isIos ? 'userIosApp' : 'userAndroidApp',
    'X-CLIENT-TICKET': '',
    'X-CLIENT-VERSION': `v${device.version}`,
    'X-CLIENT-PLATFORM': device.os,
    'X-CLIENT-TIME': time,
    'X-CLIENT-PAGE': topPage()?.route ?? 'pages/index/index',
    'X-CLIENT-NONCE': nonce,
    'X-CLIENT-SIGN': sign(nonce, time, config.cookie, config.secret),
  }
}

export function sign(nonce: string, time: string, cookie: string, secret: string): string {
  const timestamps = [...time].reverse().join('')
  // Sorts by value, not by name. Nonce '6f', time '123' and cookie 'sand' give
  // `timestamps321&nonce6f&cookiesand`.
  const fields = Object.entries({ nonce, timestamps, cookie })
    .sort(([, a], [, b]) => (a < b ? -1 : 1))
    .map(([name, value]) => name + value)
  // The secret comes last, unsorted and without a name.
  return md5([...fields, secret].join('&'))
}
