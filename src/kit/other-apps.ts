import { host } from './host'

/** Backing out of the other app is no error. */
const logRefusal = (failure: unknown) => console.info('the phone has refused', failure)

export async function callPhone(phoneNumber: string) {
  const digits = phoneNumber.replace(/[^\d+,]/g, '')
  if (!digits) return
  if (host.dial) await host.dial(digits).catch(logRefusal)
  else location.assign(`tel:${digits}`)
}

/** Opens only http and https addresses: the address comes from outside and could start any app. */
export async function openInBrowser(url?: string | null) {
  if (!url || !/^https?:\/\//i.test(url)) return console.warn('not a web address', url)
  if (host.openBrowser) await host.openBrowser(url).catch(logRefusal)
  else window.open(url, '_blank', 'noopener')
}
