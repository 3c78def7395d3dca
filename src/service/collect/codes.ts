export const TOPIC_STATUS = { WARM_UP: 1, OPEN: 10, ENDED: 20 } as const

/** "FINAL": each submission is a new record. "EDITABLE": a user has one record, and edits it. */
export const SUBMIT_TYPE = { FINAL: 1, EDITABLE: 2 } as const

export const COLLECT_QUESTION = {
  DATE: 1,
  AREA: 2,
  FILE: 3,
  TEXT: 4,
  IMAGES: 5,
  NUMBER: 6,
} as const

export const CHECK_STATE = { PENDING: 10, REJECTED: 20, PASSED: 30, ENROLLED: 40 } as const

/** The state of the enrolment grab. */
export const SECKILL_STATE = { UPCOMING: 1, OPEN: 10, OVER: 20 } as const
