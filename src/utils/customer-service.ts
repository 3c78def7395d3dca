import type { App } from 'vue'
import { currentConfig } from './common'
import { jump } from './jump'

declare module '@/kit/bus' {
  interface BusEvents {
    /** Asks the customer-service module for the number of unread messages. */
    'qiyukf-get-unread': []
  }
}

declare module 'vue' {
  interface ComponentCustomProperties {
    $cs: typeof $cs
  }
}

export function installCustomerService(app: App) {
  app.config.globalProperties.$cs = $cs
}

/** Opens customer service. `options` describes the subject, such as a product or an order. */
export function $cs(options: object = {}) {
  const subject = encodeURIComponent(JSON.stringify(options))
  const url = `${currentConfig().zhuantiUrl}/qiyukf/?options=${subject}`
  void jump({ key: 'loginH5', value: { url: encodeURIComponent(url) } })
}
