/** Any status below `RUNNING` means not started. */
export const CHECK_IN_STATUS = { NOT_STARTED: 10, RUNNING: 20, ENDED: 30 } as const

/** Any other value admits everybody. */
export const JOIN_TYPE = { GRADES: 2, SPECIFIED_USERS: 4 } as const

export const SUBSCRIBE_TYPE = { REQUIRED: 1 } as const

/** The conditions are shown with a count-down until `clockBeginTime`. */
export const CONDITION_TYPE = { IN_ADVANCE: 2 } as const

/** With any other value the poster has no code. */
export const POSTER_JUMP = { CAMPAIGN: 2, HOME: 3 } as const

export const DAY_CLOCKED = { DONE: 1, NOT_DONE: 0, NOT_OPEN: -1 } as const

export const NOTE_STATUS = { VISIBLE: 1, REJECTED: 2 } as const

/** The label of today in the seven-day strip. */
export const TODAY_LABEL = '今天'
