/** The phase of a relay, a sprint ranking or a purchase reward. */
export const CAMPAIGN_STATUS = { UPCOMING: 10, RUNNING: 20, ENDED: 30 } as const

/** What a ranking or a purchase reward counts. */
export const INDEX_TYPE = {
  ORDERS: 0,
  PIECES: 1,
  AMOUNT: 2,
  WATCHING: 3,
  INVITING: 4,
  WATCHING_OR_INVITING: 5,
} as const

export const countsWatching = (indexType?: number) =>
  indexType === INDEX_TYPE.WATCHING || indexType === INDEX_TYPE.WATCHING_OR_INVITING

export const countsInviting = (indexType?: number) =>
  indexType === INDEX_TYPE.INVITING || indexType === INDEX_TYPE.WATCHING_OR_INVITING

export const isLiveIndex = (indexType?: number) =>
  countsWatching(indexType) || countsInviting(indexType)

export const indexUnit = (indexType = -1) => ['单', '件', '元'][indexType] ?? ''

export const RANK_KIND = { CONSUMPTION: 1, LIVE: 2 } as const

/** With `WITH_PLACE`, a step of a purchase reward also requires a place in its ranking. */
export const STEP_KIND = { PLAIN: 1, WITH_PLACE: 2 } as const

/** Whether the user holds the thing that a relay's action uses. */
export const DISCHARGE = { NONE: 0, HELD: 1, EXPIRED: 2 } as const

/** Under `UPGRADE`, only the highest step that a relay has reached pays. */
export const AWARD_RULE = { EVERY_STEP: 0, UPGRADE: 1 } as const

export const COURTESY_STATUS = { UPCOMING: 0, RUNNING: 1, ENDED: 2 } as const

export const FREEBIE_TYPE = { TIERED: 0, POINTS: 1, COUPON: 2, GIFT: 3, OTHER_GIFT: 4 } as const

/** What the places of a courtesy campaign count. */
export const JOIN_TYPE = { BUYERS: 1, ORDERS: 2, PIECES: 3 } as const
