import { store } from '@/framework/store'
import { bus } from '@/kit/bus'
import type { ShareSetting } from '@/service/user/user'

/** Makes every page's default share carry the template. An empty field keeps its current value. */
export function updateChannel({ shareTitle, shareContent, shareImage }: Partial<ShareSetting>) {
  const channel = store.user.qovChannel
  store.setQovChannel({
    ...channel,
    mallShareTitle: shareTitle || channel.mallShareTitle,
    mallShareDesc: shareContent || channel.mallShareDesc,
    mallShareImageH5: shareImage || channel.mallShareImageH5,
    mallShareImageMini: shareImage || channel.mallShareImageMini,
  })
  bus.emit('user-custom-share-change')
}
