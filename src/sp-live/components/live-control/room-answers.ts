/*
 * Copies the two loading answers into the room state, replacing what was there and filling gaps
 * with empty records or lists. The detail brings streams, switches and the room itself; the extra
 * information brings the rest and raises `hasExtraInfo`, which other code watches.
 */
import type { LiveDetail, LiveExtraInfo } from '@/service/live'
import type { RoomState } from './room-state'

export function applyDetail(state: RoomState, detail: LiveDetail) {
  // Choices without an address are dropped before the default is looked up, so the index fits the
  // stored list. With no default, `findIndex` gives -1 and `Math.max` makes it 0.
  const choices = (detail.livePullStreamVo ?? []).flatMap(({ text, value, isDefault }) =>
    value ? [{ name: text, url: value, isDefault: Boolean(isDefault) }] : [],
  )
  state.livePullStreamVo = choices
  state.livePullActive = Math.max(
    0,
    choices.findIndex(({ isDefault }) => isDefault),
  )
  state.atmosphereVo = detail._atmosphereVo
  state.liveInfoVo = detail.liveInfoVo ?? {}
}

export function applyExtraInfo(state: RoomState, info: LiveExtraInfo) {
  const settings = info.convertConfigLiveVo ?? {}
  state.convertConfigLiveVo = {
    ...settings,
    likesIcons: settings.likesIcons?.split(',').filter(Boolean) ?? [],
    _pushStatus: info.liveAnnouncementPushVo?.pushStatus,
    _publicNotice: info.liveAnnouncementPushVo?.publicNotice,
  }
  state.anchorQueryVo = info.anchorQueryVo ?? {}
  state.liveQuickCommentsVo = info.liveQuickCommentsVo ?? []
  state.shareVo = info.shareVo ?? {}
  state.nextLivePreviewVo = info.nextLivePreviewVo ?? {}
  state.liveGoodsVo = info.liveGoodsVo ?? {}
  state.liveCommentSettingVo = info.liveCommentSettingVo ?? {}
  state.stickerVos = info.stickerVos ?? []
  state.hasExtraInfo = true
}
