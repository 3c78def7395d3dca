import { config } from '@/framework/config'
import { webAddress } from '@/kit/web-view'

const moreDomains = import.meta.env.VITE_WEB_DOMAINS.split(',').filter(Boolean)

const topicPages = [
  config.zhuantiUrl,
  ...moreDomains.map((domain) => `https://${domain}/zhuanti`),
].map((address) => webAddress(address)!)

/** Test builds also trust 10.x hosts, where new web pages are tried out. */
const privateNetwork = /^10(\.\d+){3}$/

const isTestHost = ({ hostname }: URL) => config.env === 'test' && privateNetwork.test(hostname)

/**
 * Whether the URL is one of our topic pages, which get the login and may use the message bridge.
 */
export function isOwnWebPage(url: string): boolean {
  const address = webAddress(url)
  if (!address) return false
  const isTopicPage = topicPages.some(
    ({ origin, pathname }) => address.origin === origin && address.pathname.startsWith(pathname),
  )
  return isTopicPage || isTestHost(address)
}

/** `isOwnWebPage` for a posted message, which reveals only the sender's origin. */
export function isOwnWebOrigin(origin: string): boolean {
  if (origin === 'null') return false // an opaque origin, such as that of a sandboxed frame
  const address = new URL(origin)
  return topicPages.some((page) => page.origin === address.origin) || isTestHost(address)
}
