import { store } from '@/framework/store'
import type { ChannelInfo } from '@/framework/store'
import { getShareSetting, SHARE_TEMPLATE_STATE } from '@/service/user/user/share'
import type { ShareSetting } from '@/service/user/user/share'
import { newestRun } from '../newest-run'

/** The user whose template is applied to the channel in the store. */
let templateUser: number | undefined

/** Removes the previous user's template at once, before the next user's has loaded. */
export function switchUser(uid?: number) {
  if ((uid || undefined) === templateUser) return
  if (templateUser) store.setQovChannel(withoutTemplate(store.user.qovChannel))
  templateUser = uid || undefined
  void applyTemplate()
}

/** Loads the user's share template and applies it to the channel. */
export async function applyTemplate() {
  const isNewest = newestRun(store, 'share template')
  if (!templateUser) return
  const template = await getShareSetting()
  if (isNewest()) store.setQovChannel(withTemplate(store.user.qovChannel, template))
}

const withoutTemplate = (channel: ChannelInfo): ChannelInfo => ({
  ...channel,
  tempId: '',
  mallShareTitle: channel.mallName,
  mallShareDesc: channel.mallPropaganda,
  mallShareImageH5: channel.mallLogo,
  mallShareImageMini: channel.mallMiniLogo,
})

/** Templates apply only to the default channel, which has no id. */
function withTemplate(channel: ChannelInfo, template?: ShareSetting): ChannelInfo {
  const isInUse = template?.state === SHARE_TEMPLATE_STATE.IN_USE
  if (!isInUse && !channel.tempId) return { ...channel, tempId: '' }
  const shop = withoutTemplate(channel)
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
