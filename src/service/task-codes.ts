export const TASK_MATTER = {
  LOGIN: 1,
  PAID_ORDER: 2,
  NEW_MEMBER: 3,
  FIRST_ORDER: 4,
  BROWSE: 5,
  SHARE: 6,
} as const

export const TASK_CYCLE = { NONE: 0, DAY: 1, WEEK: 2, MONTH: 3 } as const

export const TASK_PERIOD = { COMING: '未开始', RUNNING: '进行中', ENDED: '已结束' } as const

/** The user's state in a task, as the points home shows it. */
export const TASK_STATE = { NOT_STARTED: 1, TO_DO: 2, DONE: 3 } as const

export const TASK_TAB = { NOT_STARTED: 0, TO_DO: 1, DONE: 2, ENDED: 3 } as const

export const TASK_REWARD = { POINTS: 1, GIFT: 2, COUPON: 3 } as const

/** Where a task is configured to appear. */
export const TASK_POSITION = { MINE: 1, POINTS_HOME: 2 } as const

export const LONG_TERM_TASK = 2

export const COMMUNITY_SHARE_ID = '-99'
