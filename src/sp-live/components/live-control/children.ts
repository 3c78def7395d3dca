import type { OwnEvents, RoomEvents } from '@/service/live'

/** What the overlay needs of the room's header. */
export interface Header {
  initActivity(): unknown
  updateLucklyBag(event: RoomEvents['lucky_bag']): unknown
  updateRedBagData(event: RoomEvents['red_packet_rain']): unknown
  updateLotteryData(event: RoomEvents['lottery']): unknown
  updateWatchGift(): unknown
  updateGiftPackJoin(isJoin?: boolean): unknown
  updateRedRainJoin(event: OwnEvents['red_packet_rain']): unknown
  /** The viewer has earned chances at the wheel. */
  addLotteryChance(addChance: number): unknown
}

/** What the overlay needs of the chat view. */
export interface ChatView {
  /** The list follows its newest line. */
  isScroll: boolean
  showGoods: boolean
  showGoodsCard: boolean
  showQuick: boolean
  handMsgSuccess(count?: number): unknown
  showGoodsPop(): unknown
}

/** Each answers nothing while that child is not rendered. */
export interface Children {
  header(): Header | null | undefined
  chatView(): ChatView | null | undefined
  likes(): { doLikeAmin(): unknown } | null | undefined
}
