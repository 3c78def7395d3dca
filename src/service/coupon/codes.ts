/** The lists that a coupon can be in; a gift voucher also has this as its own `couponType`. */
export const COUPON_TYPE = { PLATFORM: 0, FROM_USER: 1, VOUCHER: 2 } as const

/** The tab that a coupon is shown on; `NONE` outside the user's own lists. */
export const COUPON_STATE = { USABLE: 0, USED: 1, EXPIRED: 2, NONE: 4 } as const

export const COUPON_USE_STATUS = { HELD: 0, BEING_GIVEN: 10, GIVEN_AWAY: 15 } as const

/** Values of `goodsScope` and `useScopeType`. */
export const COUPON_SCOPE = { SOME_GOODS: 1 } as const

export const COUPON_TIME_TYPE = { DAYS_AFTER_RECEIPT: 1 } as const

/** The values of `useType` that limit a coupon to some users. */
export const COUPON_LIMITED_USE_TYPES = [1, 2]

/** The failure code of `receiveCoupon` when the user can't receive another one. */
export const COUPON_LIMIT_REACHED = 400

/** The value of `giveMaxCount` for a coupon from a user that can be given on without limit. */
export const UNLIMITED_GIVES = -1
