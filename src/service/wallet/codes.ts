/** The `trxType` of a bill. */
export const BILL_TYPE = {
  PAYMENT: 1,
  REFUND: 2,
  WITHDRAWAL: 10,
  /** Its `orderNo` is not an order's. */
  WITHDRAWAL_WITHOUT_ORDER: 11,
  COMPENSATION: 100,
  BALANCE: 200,
} as const

/** The `fundIntoType` of a bill. */
export const FUND_DIRECTION = { OUT: 1, IN: 2 } as const

/** The `accountType` of a withdrawal. */
export const WITHDRAW_CHANNEL = { ALIPAY: 2, WECHAT: 3 } as const

export const WITHDRAW_STATE = {
  IN_REVIEW: 0,
  APPROVED: 1,
  ON_ITS_WAY: 2,
  ARRIVED: 10,
  REJECTED: -1,
  FAILED: -2,
  UNKNOWN: -404,
} as const

/** The result code of a refused withdrawal whose message needs a dialog. */
export const WITHDRAWAL_RESTRICTED = 104
