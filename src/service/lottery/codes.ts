export const LOTTERY_STATUS = { NOT_STARTED: 0, RUNNING: 1, ENDED: 2 } as const

/** The `isAward` of a draw. */
export const DRAW_OUTCOME = { MISSED: 0, WON: 1, EXPIRED: 2 } as const

export const AWARD_TYPE = {
  POINTS: 1,
  COUPON: 2,
  GIFT: 3,
  CHANCE: 4,
  AVATAR_FRAME: 5,
  OTHER: 6,
  FREE_ORDER: 7,
} as const

/** The ways to earn a chance. */
export const JOIN_TYPE = {
  GOODS: 1,
  AMOUNT: 2,
  POINTS: 3,
  GUESS: 5,
  RECEIPT: 6,
  BROWSE: 7,
} as const

export const CHANCE_STATE = { GAINED: 1, USED: 10, LAPSED: 20 } as const
