export const FREIGHT_TYPE = { NOT_DELIVERED: 1, CHARGED: 2, FREE: 3 } as const

/** Who pays for the return-freight insurance. */
export const INSURANCE_TYPE = { FROM_MERCHANT: 1, OPTIONAL: 2 } as const

/** `takeAlongBuy`. Brand goods are billed with a breakdown of their own. */
export const TAKE_ALONG_TYPE = { NONE: 0, ORDINARY: 1, BRAND: 2 } as const

/** The `couponId` or `redEnvelopeCode` that tells the back end not to choose a coupon itself. */
export const NO_COUPON = -1

export const ORDER_ENGINE = {
  ORDINARY: 'ec',
  MERGED_GOODS: 'ecn',
  PROMOTION: 'promotion',
  GROUP_BUY: 'group_buy',
  GIFT: 'act',
} as const

/** The `from` of a new order. */
export const ORDER_FROM = { GIFT: 4, GROUP_BUY: 9, ORDER_DISCOUNT: 10 } as const

export const INVOICE_SWITCH = { NONE: 1, ISSUE: 2 } as const

/** The `pointsSubmitState` of a points order that needs no payment and is complete. */
export const POINTS_SETTLED = 2

/** The failure code of `createOrder` when the total is not the back end's. */
export const PRICE_CHANGED = 510998
