import { LIVE_PLAYER_EVENT } from '@/constants/live-event'
import { usePageHook } from '@/kit/pages/hooks'
import type { IdCard, UserAddress } from '@/service/address'
import { useRoomBus } from './room-bus'

/**
 * What a page that holds an overlay tells the player and the half-screen purchase. The choosers
 * call `onSelectAddress` and `onSelectInfo` by name, so the page's `setup` must return them.
 */
export function useRoomHost() {
  const { emit } = useRoomBus()

  usePageHook('onShow', () => {
    emit('video-player-event', { type: 'onresume' })
    emit(LIVE_PLAYER_EVENT, { type: 'onshow' })
    emit('live-control-event', { type: 'onshow' })
  })

  usePageHook('onHide', () => {
    emit('video-player-event', { type: 'onpause' })
    emit(LIVE_PLAYER_EVENT, { type: 'onhide' })
  })

  return {
    onSelectAddress: (address: UserAddress) =>
      emit(LIVE_PLAYER_EVENT, { type: 'selectAddress', address }),

    onSelectInfo: (info: IdCard) => emit(LIVE_PLAYER_EVENT, { type: 'selectInfo', info }),
  }
}
