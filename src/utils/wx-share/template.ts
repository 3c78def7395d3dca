import { store } from '@/framework/store'
import type { ChannelInfo } from '@/framework/store'
import { getShareSetting } from '@/service/user/user/share'
import type { ShareSetting } from '@/service/user/user/share'
import { newestRun } from '../newest-run'

/** Whose words the shop carries in the store. */
let author: number | undefined

/** The words of one user are gone before those of the next one come. */
export function changeAuthor(uid?: number) {
  if ((uid || undefined) === author) return
  if (author) store.setQovChannel(inOwnWords(store.user.qovChannel))
  author = uid || undefined
  void applyTemplate()
}

/** Asks for the share template of the user, and lets the shop speak of itself in its words. */
export async function applyTemplate() {
  const isNewest = newestRun(store, 'share template')
  if (!author) return
  const template = await getShareSetting()
  if (isNewest()) store.setQovChannel(withTemplate(store.user.qovChannel, template))
}

const inOwnWords = (channel: ChannelInfo): ChannelInfo => ({
  ...channel,
  tempId: '',
  mallShareTitle: channel.mallName,
  mallShareDesc: channel.mallPropaganda,
  mallShareImageH5: channel.mallLogo,
  mallShareImageMini: channel.mallMiniLogo,
})

/** Only the app's own shop, which has no id, takes on the words of a user. */
function withTemplate(channel: ChannelInfo, template?: ShareSetting): ChannelInfo {
  const isInUse = template?.state === 1
  if (!isInUse && !channel.tempId) return { ...channel, tempId: '' }
  const shop = inOwnWords(channel)
  if (!isInUse || !template.id || channel.id) return shop
  return {
    ...shop,
    tempId: String(template.id),
    mallShareTitle: template.shareTitle || shop.mallShareTitle,
    mallShareDesc: template.shareContent || shop.mallShareDesc,
    mallShareImageH5: template.shareImage || shop.mallShareImageH5,
    mallShareImageMini: template.shareImage || shop.mallShareImageMini,
  }
}
