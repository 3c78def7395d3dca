import { config } from '@/framework/config'
import { host } from '@/kit/host'
import type { Conversation } from '@/kit/native-modules'
import { debugLog } from '../debug-log'

let isConfigured = false

/** Configures the module once. A link can open a conversation before the modules are installed. */
export function startCustomerService() {
  if (!isConfigured) host.customerService?.configure({ appKey: config.qiyukfAppId })
  isConfigured = true
}

/** The phone's own customer-service screen. Without that module, nothing happens. */
export const $qiyukf = {
  openPage({ title = '在线客服', ...conversation }: Conversation) {
    startCustomerService()
    host.customerService?.openPage({ title, ...conversation })
  },

  setUid(uid: string) {
    debugLog('设置uid ', uid)
    host.customerService?.setUid(uid)
  },
}
