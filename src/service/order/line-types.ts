/** The `fromType` of an order; any other value is an ordinary order. */
export const ORDER_FROM_TYPE = {
  GIFT: 4,
  POINTS: 7,
  EXCHANGE_PURCHASE: 10,
  /** Its goods cannot be bought again. */
  ONE_OFF: 11,
  /** Nothing is shipped, so there is no parcel to follow. */
  NO_LOGISTICS: 20,
  ACTIVITY: 50,
  GROUP_RELAY: 52,
} as const

export const AFTER_SALE_TYPE = { COMPENSATION: 5 } as const

/** The `takeAlongBuy` of an order that can only be paid together with its main goods. */
export const TAKE_ALONG_DEPENDENT = 2

export const MAX_ADDRESS_CHANGES = 3
