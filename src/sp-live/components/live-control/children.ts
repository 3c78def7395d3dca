/** The fields of a system event, as the back end has sent them. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type EventFields = Record<string, any>

/** What the overlay needs of the room's header. */
export interface Header {
  initActivity(): unknown
  updateLucklyBag(event: EventFields): unknown
  updateRedBagData(event: EventFields): unknown
  updateLotteryData(event: EventFields): unknown
  updateWatchGift(): unknown
  updateGiftPackJoin(isJoin: unknown): unknown
  updateRedRainJoin(event: EventFields): unknown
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
