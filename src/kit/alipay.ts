import { device } from './device'
import { host } from './host'

const alipay = { androidPackage: 'com.eg.android.AlipayGphone', iosScheme: 'alipay:' }

export const isAlipayInstalled = () => host.isInstalled?.(alipay) ?? false

/** Lets the Alipay app scan the pay token. Only the back end can tell how the payment ended. */
export function openAlipay(token: string) {
  const scheme = device.os === 'android' ? 'alipays' : 'alipay'
  host
    .openApp?.(`${scheme}://platformapi/startapp?saId=10000007&qrcode=${token}`)
    .catch((failure) => console.info('the Alipay app did not open', failure))
}
