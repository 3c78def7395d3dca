import type { AftersaleRequest } from './records'

/** The `type` of a request. */
export const SALE_TYPE = {
  RETURN: 1,
  REISSUE: 2,
  COMPENSATION: 3,
  EXCHANGE: 4,
  REFUND: 5,
  REFUSAL: 6,
} as const

/** The `refuseType` of a refusal that ends in a reissue instead of a refund. */
export const REFUSE_AND_REISSUE = 1

/** Tells a request from an order, whose lines are called `products`. */
export const isRequest = (record: object): record is AftersaleRequest => 'details' in record

const returningTypes: unknown[] = [SALE_TYPE.RETURN, SALE_TYPE.EXCHANGE, SALE_TYPE.REFUSAL]

/** Whether the goods of such a request travel back to the merchant. */
export const isReturningType = (type: unknown) => returningTypes.includes(type)
