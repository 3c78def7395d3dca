import { bus } from '@/kit/bus'
import { interceptOpening } from '@/kit/pages/stack'

declare module '@/kit/bus' {
  interface BusEvents {
    'interceptor-navigateTo': [url: string]
  }
}

const retired = 'sp-user/healthy'
const home = 'pages/index/index'

/** Redirects retired routes, which old messages and shares still link to. */
export function registerInterceptors() {
  interceptOpening('push', (url) => {
    const address = url === '/pages/address/list' ? '/sp-user/address/list' : url
    bus.emit('interceptor-navigateTo', address)
    return address
  })

  interceptOpening('push', (url) => (url.includes(retired) ? '/sp-user/common/upgrade' : url))

  interceptOpening('relaunch', (url) => (url.includes(home) ? withoutAdvertising(url) : url))
}

function withoutAdvertising(url: string) {
  const [path, query] = url.split('?')
  return `${path}?${query ? `${query}&` : ''}hideAdvertising=1`
}
