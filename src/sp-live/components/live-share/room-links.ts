/*
 * Builds what is needed to share a room or a replay: page addresses, titles and pictures. The
 * links made here carry the sharer's user ID, or an empty value when the store has none. Settings
 * that are missing or empty fall back to the shop's own pictures.
 */
import { store } from '@/framework/store'
import { $copy } from '@/framework/utils/common'
import { LIVE_STATUS } from '@/service/live'
import type { LiveId, LiveInfo, LiveShareSettings } from '@/service/live'
import { getShopLink } from '@/service/share-code'
import { $addUidChannel, currentConfig } from '@/utils/common'

export const sharedRoomPage = 'sp-live/live-room/index'

export const sharerId = () => store.user.myUserId || ''

/** The title that the anchor has set for the room's present state, if any. */
export const ownShareTitle = ({ liveStatus }: Partial<LiveInfo>, settings: LiveShareSettings) =>
  liveStatus === LIVE_STATUS.UPCOMING ? settings.preLiveShareTitle : settings.liveShareTitle

export const cardPicture = (settings: LiveShareSettings): string =>
  settings.miniProgramShareImage || import.meta.env.VITE_SHOP_MINI_LOGO

export async function copyRoomLink(liveId: LiveId, pageTitle: string) {
  // The address is completed before getShopLink receives it. If that request rejects, nothing is
  // copied.
  const pageUrl = $addUidChannel(`${sharedRoomPage}?liveId=${liveId}&sId=${sharerId()}`)
  await $copy(await getShopLink({ pageTitle, pageUrl }))
}

/** What the share data of a room and of a replay have in common. */
export function pageShareOf(page: string, liveId: LiveId, settings: LiveShareSettings) {
  const uid = sharerId()
  // The same ID goes in as both uid and sId: room 7 shared by user 5 ends in
  // "liveId=7&uid=5&sId=5". The leading slash is added here, so `page` comes without one.
  const miniPath = `/${page}?registerSource=qovlive&liveId=${liveId}&uid=${uid}&sId=${uid}`
  // The title isn't part of the result; the caller has to add it.
  return {
    desc: settings.shareDescription || '',
    link: currentConfig().qov + miniPath,
    imgUrl: settings.wechatH5ShareImage || import.meta.env.VITE_SHOP_LOGO,
    miniPath,
    miniImage: cardPicture(settings),
  }
}
