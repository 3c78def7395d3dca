export const BAG_STATUS = {
  CANCELLED: 0,
  NOT_STARTED: 10,
  RUNNING: 20,
  AWAITING_DRAW: 30,
  DRAWN: 40,
} as const

/** The `state` of a number. */
export const NUMBER_STATE = { OPEN: 0, WON: 1, LOST: 2 } as const

/** The `status` of a prize. */
export const PAYOUT = { PENDING: 0, PAID: 1 } as const
