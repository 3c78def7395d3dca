/** The `state` of both kinds of exchange: with a cart line, and after paid orders. */
export const EXCHANGE_STATE = { UPCOMING: 10, RUNNING: 20, ENDED: 30 } as const

/** The goods that count towards an order discount's threshold. */
export const GOODS_SCOPE = { LISTED: 1, WHOLE_SHOP: 2 } as const

/** Two values of a goods' `status` that only campaigns send, besides those of `SALE_STATUS`. */
export const SALE_PREVIEW = 15
export const SALE_WITHDRAWN = 40

export const FULL_DISCOUNT_STATE = { RUNNING: 1, ENDED: 2 } as const

export const FULL_DISCOUNT_KIND = { REDUCTION: 1, FREE_SHIPPING: 2 } as const

export const FULL_DISCOUNT_RULE = { SINGLE: 1, STEPS: 2 } as const

/** The `orderState` of a user's order in a group-buy. */
export const GROUP_USER_STATE = {
  NONE: 0,
  PAID: 1,
  COMPLETE: 2,
  DELIVERING: 3,
  FAILED: 4,
  MAY_JOIN_AGAIN: 5,
} as const

export const GROUP_RELAY_STATUS = { UPCOMING: 10, RUNNING: 20, ENDED: 30 } as const
