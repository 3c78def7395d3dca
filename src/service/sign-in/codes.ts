/** How a promotion counts the days. */
export const SIGN_IN_COUNT = { CONSECUTIVE: 1, CUMULATIVE: 2 } as const

/** Which of its prizes a promotion lists. */
export const PRIZE_LISTING = { ALL: 1, BY_MONTH: 2 } as const

export const SIGN_IN_PRIZE = { POINTS: 1, GIFT: 2, COUPON: 3, LOTTERY: 4, AVATAR_FRAME: 5 } as const

/** What a prize was won for; any other value is a number of days. */
export const RULE_TYPE = { EVERY_DAY: 3, FIXED_DATE: 4 } as const

export const PRIZE_RESULT = { PAID: '发放成功', MISSED: '未获得' } as const
