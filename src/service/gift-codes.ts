/** The `receiveState` of a gift that the user has won or been given. */
export const GIFT_STATE = { UNCLAIMED: 0, CLAIMED: 1, EXPIRED: -1, INVALID: 2 } as const

export const GIFT_TYPE = { GOODS: 1, COURSE: 2 } as const

export const COURSE_PAY_TYPE = { FREE: 0, PAY_CODE: 1 } as const

/** The `actType` of a share of a friend's package. */
export const FROM_FRIEND = 100

/** The `giftsType` of a package: each receiver gets all its goods, or draws one of them. */
export const PACKAGE_TYPE = { ALL_GOODS: 1, DRAW: 2 } as const

/** The `giftsState` of a package. */
export const PACKAGE_STATE = {
  RUNNING: 1,
  ALL_RECEIVED: 2,
  PARTLY_REFUNDED: 3,
  REFUNDED: 4,
} as const

/** What the current user can do with a package. */
export const DRAW_STATE = { ENDED: 0, RECEIVED: 1, NONE_LEFT: 2, OPEN: 3, NOT_NAMED: 4 } as const

/** The `payState` of a package that is paid. */
export const GIFT_PACKAGE_PAID = 2
