/*
 * Publishes the page's share data twice once the extra information has come: at once with the
 * plain picture, then again when the card has been drawn. Until then, or if drawing fails, sharing
 * works with the plain picture.
 */
import { reactive, ref, watch } from 'vue'
import { hasEnded, LIVE_STATUS } from '@/service/live'
import { logFailure } from '@/utils/debug-log'
import type { ShareData } from '@/utils/wx-share/share-data'
import { cardPicture, ownShareTitle, pageShareOf, sharedRoomPage } from '../live-share/room-links'
import { countLabel, makeShareCard } from '../live-share/share-card'
import type { RoomState } from './room-state'

/** Keeps the page's share data on the room, with a card picture that shows the room's state. */
export function useRoomShare(state: RoomState, updatePageShare: (share: ShareData) => void) {
  const liveWxShareCustomImage = ref('')

  function setShareRecord() {
    const { liveId, liveInfoVo, shareVo } = state
    const share = pageShareOf(sharedRoomPage, liveId, shareVo)
    const miniTitle = ownShareTitle(liveInfoVo, shareVo)
    updatePageShare({
      ...share,
      title: miniTitle || liveInfoVo.liveName || '',
      miniTitle,
      miniImage: liveWxShareCustomImage.value || share.miniImage,
    })
  }

  async function drawCard() {
    const isUpcoming = state.liveInfoVo.liveStatus === LIVE_STATUS.UPCOMING
    // A function, so the count is read when the card asks for it, not when drawing starts.
    const label = () => countLabel(isUpcoming, state.liveTotalCount)
    try {
      liveWxShareCustomImage.value = await makeShareCard(
        cardPicture(state.shareVo),
        isUpcoming,
        label,
      )
      setShareRecord()
    } catch (failure) {
      logFailure('live: no share card', failure)
    }
  }

  watch(
    () => state.hasExtraInfo,
    () => {
      setShareRecord()
      // A room that has ended keeps the plain picture.
      if (!hasEnded(state.liveInfoVo.liveStatus)) void drawCard()
    },
  )

  return reactive({ liveWxShareCustomImage, setShareRecord })
}
