/*
 * Carries out follow, unfollow and reserve for the viewer. Each waits for the service before it
 * touches the state, so a rejected call leaves the state as it was, shows no success message and
 * reaches the caller.
 */
import { LIVE_FOLLOW_ANCHOR, LIVE_RESERVATION } from '@/constants/log-event'
import { $toast } from '@/framework/utils/common'
import { showModal } from '@/kit/feedback'
import { followAnchor, previewLive } from '@/service/live'
import { logger } from '@/utils/logger'
import type { RoomState } from './room-state'

export async function follow(state: RoomState) {
  const { liveId, anchorQueryVo } = state
  await followAnchor(anchorQueryVo.id!, 1, liveId)
  logger.logEvent({ event: LIVE_FOLLOW_ANCHOR, liveId, anchorId: anchorQueryVo.id })
  void $toast('关注成功')
  state.imUser.isFollowAnchor = true
}

export async function unfollow(state: RoomState) {
  const isConfirmed = await showModal({
    title: '提示',
    content: '确定要取消关注主播吗',
    cancelText: '点错了',
    confirmText: '确定',
  })
  // Backing out of the dialog ends here, before any request.
  if (!isConfirmed) return
  await followAnchor(state.anchorQueryVo.id!, 0, state.liveId)
  void $toast('已取消关注')
  state.imUser.isFollowAnchor = false
}

export async function reserve(state: RoomState) {
  await previewLive(Number(state.liveId), 1)
  logger.logEvent({ event: LIVE_RESERVATION, liveId: state.liveId })
  const stats = state.liveTotalCount
  // A shortened text such as "1.2万" doesn't change by one.
  if (String(stats.reservationCount) === String(stats.reservationStr)) {
    // The increment comes first, so both fields move together: 9 and "9" become 10 and "10". With
    // 12000 and "1.2万" neither changes.
    stats.reservationStr = String(++stats.reservationCount)
  }
  void $toast('预约成功')
  state.imUser.isReservation = 1
}
