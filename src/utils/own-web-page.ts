import { config } from '@/framework/config'
import { webAddress } from '@/kit/web-view'

const moreDomains = import.meta.env.VITE_WEB_DOMAINS.split(',').filter(Boolean)

const topicPages = [
  config.zhuantiUrl,
  ...moreDomains.map((domain) => `https://${domain}/zhuanti`),
].map((address) => webAddress(address)!)

/** Where the maker tries out new pages. */
const privateNetwork = /^10(\.\d+){3}$/

const isTestHost = ({ hostname }: URL) => config.env === 'test' && privateNetwork.test(hostname)

/** One of the maker's topic pages, which may ask things of the app. */
export function isOwnWebPage(url: string): boolean {
  const address = webAddress(url)
  if (!address) return false
  const isTopicPage = topicPages.some(
    ({ host, pathname }) => address.host === host && address.pathname.startsWith(pathname),
  )
  return isTopicPage || isTestHost(address)
}

/** The same for a page that tells no more of itself than its origin. */
export function isOwnWebOrigin(origin: string): boolean {
  if (origin === 'null') return false // a page that the browser has locked out of its own site
  const address = new URL(origin)
  return topicPages.some(({ host }) => address.host === host) || isTestHost(address)
}
