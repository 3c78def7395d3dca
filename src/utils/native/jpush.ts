import { $toast } from '@/framework/utils/common'
import { host } from '@/kit/host'

/** Push notifications, where the phone has them. */
export const $jpush = {
  checkNotificationOpen: async (): Promise<boolean> =>
    (await host.allowsNotifications?.()) ?? false,

  async openSettions() {
    try {
      await host.openSettings?.('notifications')
    } catch {
      void $toast('跳转失败')
    }
  },
}
