export const SALE_STATUS = { OFF_SALE: 10, UPCOMING: 20, ON_SALE: 30 } as const

export const SHOP_TYPE = { HEALTH: 2, POINTS: 4 } as const

export const GOODS_ATTR = { BLACK_DIAMOND: 1 } as const

/** `isSpecialClothing`: the page that opens in place of the product page. */
export const PRODUCT_PAGE = { SKU_LIST: 1, WEB_SKU_LIST: 2 } as const

export const GOODS_SHOW_TYPE = { VIDEO_FEED: 2 } as const

/** Whether the minimum quantity applies to each SKU or to all of them together. */
export const LIMIT_NUM_TYPE = { EACH_SKU: 1, ALL_SKUS: 2 } as const

export const POINTS_DEDUCTION_TYPE = { POINTS_ONLY: 1, POINTS_AND_MONEY: 2 } as const

/** The state of a limited-time points price. */
export const LIMITED_TIME_STATUS = { RUNNING: 1 } as const

/** The `activityType` of an order discount: what the order has to reach. */
export const ORDER_DISCOUNT_TYPE = { AMOUNT: 1, EVERY_AMOUNT: 2, QUANTITY: 3 } as const

export const BUY_REWARD_STATUS = { RUNNING: 20 } as const

export const GROUP_TYPE = { FIXED_END: 0, OPEN_ENDED: 1 } as const

export const GROUP_STATE = { RUNNING: 0, ENDED: 1, UPCOMING: 2 } as const

export const GROUP_ORDER_STATE = { FORMING: 0, SUCCEEDED: 1, FAILED: 2 } as const

/** The `keyType` of a search suggestion. */
export const SUGGESTION_TYPE = { PRODUCT: 1, CATEGORY: 2, CAMPAIGN_GROUP: 4 } as const

/** The `searchType` of a suggested search word. */
export const SEARCH_TYPE = { LINK: 2 } as const

/** The `classType` and `fromType` of a community post. */
export const POST_TYPE = { PICTURES: 1, VIDEO: 2 } as const
export const POST_SOURCE = { OFFICIAL: 1 } as const

/** The `skuId` of a cart or order line whose SKU no longer exists. */
export const REMOVED_SKU_ID = -1

/** The `orderName` and `orderType` of a search. */
export const SORT_FIELD = { SALES: 1, PRICE: 2, SALE_END: 3, DEFAULT: 4 } as const
export const SORT_DIRECTION = { ASCENDING: 1, DESCENDING: 2 } as const
