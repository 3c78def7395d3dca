import { $formatQuery } from '@/framework/utils/common/query'
import { $decodeChineseChar } from '@/framework/utils/common/text'
import { bus } from '@/kit/bus'
import { readAddress } from '@/kit/pages/address'
import { interceptOpening } from '@/kit/pages/stack'
import { isOwnWebPage } from './own-web-page'

declare module '@/kit/bus' {
  interface BusEvents {
    'interceptor-navigateTo': [url: string]
  }
}

const retired = 'sp-user/healthy'
const home = 'pages/index/index'
const webView = '/pages/richText/webview'

export function registerInterceptors() {
  // Old messages and shares still link to retired routes.
  interceptOpening('push', (url) => {
    const address = url === '/pages/address/list' ? '/sp-user/address/list' : url
    bus.emit('interceptor-navigateTo', address)
    return address
  })

  interceptOpening('push', (url) => (url.includes(retired) ? '/sp-user/common/upgrade' : url))

  interceptOpening('relaunch', (url) => (url.includes(home) ? withoutAdvertising(url) : url))

  interceptOpening('addressBar', markForeignPages)
}

function withoutAdvertising(url: string) {
  const [path, query] = url.split('?')
  return `${path}?${query ? `${query}&` : ''}hideAdvertising=1`
}

/**
 * Anybody can link to the app. Without a title bar, or below a title of the link's choice, their
 * page could pass for one of ours.
 */
function markForeignPages(address: string) {
  const { path, query } = readAddress(address)
  const { url = '', notNeedLogin, needLogin } = query
  if (path === webView) return webView + $formatQuery({ url, needLogin })
  if (path !== '/pages/richText/headlessWebview') return address
  if (!url || isOwnWebPage($decodeChineseChar(url))) return address
  return webView + $formatQuery({ url, needLogin: notNeedLogin ? undefined : 1 })
}
