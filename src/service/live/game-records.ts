/** How a viewer takes part in a lucky bag or a red-packet rain. */
export interface JoinTerms {
  /** A `JOIN_CONDITION`. */
  condition: number
  specifiedComment?: string
  invitationNumber?: number
  invitedNumber?: number
  orderGoodsScope?: number
  goodsIds?: number[]
}

export interface NoShippingArea {
  provinceName?: string
  cityName?: string
  regionName?: string
}

export interface GamePrize {
  awardName: string
  awardImage: string
  noShippingAreaList?: NoShippingArea[] | null
  /** The days within which it must be claimed. */
  expireDay?: number
}

export interface GameWinner {
  userPhoto?: string
  userName: string
}
