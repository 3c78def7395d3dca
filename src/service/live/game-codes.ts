export const BAG_STATE = { RUNNING: 1, DRAWN: 2, REMOVED: 3 } as const

export const RAIN_STATE = { RUNNING: 1, ENDED: 2, REMOVED: 3, PENDING: 4 } as const

export const WHEEL_STATUS = {
  NOT_STARTED: 10,
  PREHEAT: 15,
  RUNNING: 20,
  ENDED: 30,
  CLOSED: 40,
} as const

/** What a viewer must do to take part in a lucky bag or a red-packet rain. */
export const JOIN_CONDITION = { NONE: 0, COMMENT: 1, LIKE: 2, INVITE: 3, ORDER: 4 } as const

/** With any other `orderGoodsScope`, an order of any goods counts. */
export const LISTED_GOODS_ONLY = 1

/** The `awardState` of a watch gift; any other value also means that none is left. */
export const WATCH_AWARD = { PENDING: 0, READY: 1, RECEIVED: 2, GONE: 3 } as const

/** The `isAward` of a prize that was not claimed in time. */
export const PRIZE_LAPSED = 2
