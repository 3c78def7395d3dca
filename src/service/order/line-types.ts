/** The `fromType` of an order; any other value is an ordinary order. */
export const ORDER_FROM_TYPE = { GIFT: 4, POINTS: 7, ACTIVITY: 50, GROUP_RELAY: 52 } as const

export const AFTER_SALE_TYPE = { COMPENSATION: 5 } as const
