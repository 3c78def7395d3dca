import { settings } from '../settings.ts'

/** Links below /qov stand for pages of the app, and the bare one for its first page. */
export function appAddress(link: string): string | undefined {
  const [, address] = link.split(`${settings.VITE_WEB_SITE}/qov`)
  return address?.replace(/^\/?(\?|$)/, '/pages/index/index$1')
}
