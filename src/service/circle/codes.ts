export { POST_SOURCE, POST_TYPE } from '../product/codes.ts'

export const POST_STATE = { REJECTED: -1, DRAFT: 1, IN_REVIEW: 2, APPROVED: 10 } as const

/** What a request to the search history does. */
export const HISTORY_ACTION = { READ: 0, CLEAR: 1, DELETE_ONE: 2 } as const

/** The lists of products that a post can mention. */
export const MENTION_SOURCE = { BOUGHT: 1, ON_SALE: 2, ALL: 3 } as const

/** The column `type` of a link that names a single column. */
export const LINKED_COLUMN_TYPE = 2
