/**
 * Holds the numeric codes used by the face-to-face requests and records; `as const` keeps each
 * value a literal type.
 */
export const MATERIAL_TYPE = { PICTURE: 1, VIDEO: 2 } as const

export const UPDATE_SORT = { ASCENDING: 1, DESCENDING: 2 } as const

export const FILE_STATUS = { SAVED: 1, FAILED: 2 } as const

export const DOWNLOAD_STATE = { NONE: 0, FINISHED: 1, RUNNING: 2 } as const

/** Why the progress is asked for. */
export const PROGRESS_TYPE = { START: 1, READ: 2 } as const
