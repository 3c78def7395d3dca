export const POINTS_GOODS_TYPE = { PRODUCT: 1, VIRTUAL: 2, SENT: 3 } as const

export const POINTS_GOODS_STATUS = { WAITING: 100, COMING: 105, ON_SALE: 110, ENDED: 30 } as const

export const VIRTUAL_PRIZE = { COUPON: 1, TITLE: 2, AVATAR_FRAME: 3 } as const

export const POINTS_RECORD_STATUS = { BOOKED: 1, SETTLING: 2 } as const

export const POINTS_RECORD_TYPE = { INCOME: 1, OUTGO: 2 } as const

/** A day in the sign-in strip of the points home. */
export const STRIP_DAY = { PAST: 0, TODAY: 1, FUTURE: 2 } as const
