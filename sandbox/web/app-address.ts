import { settings } from '../settings.ts'

/** Maps a web link below /qov to its app route; /qov itself is the home page. */
export function appAddress(link: string): string | undefined {
  const [, address] = link.split(`${settings.VITE_WEB_SITE}/qov`)
  return address?.replace(/^\/?(\?|$)/, '/pages/index/index$1')
}
