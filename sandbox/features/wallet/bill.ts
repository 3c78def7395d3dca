/** `credit` and `debit` move the compensation for the last two kinds, and the balance otherwise. */
export type BillKind = 'payment' | 'refund' | 'topUp' | 'compensation' | 'withdrawal'

export interface Bill {
  id: number
  uid: number
  kind: BillKind
  /** In cents, without a sign. */
  amount: number
  time: number
  /** What was paid or refunded: an order's number, or that of a package, a fee or a withdrawal. */
  orderNo?: string
  /** The after-sale request that led to it. */
  saleNo?: string
  /** The way the money went, such as "余额支付". */
  payWay?: string
  remark?: string
  /** HTML that explains a deducted freight. */
  deductRemark?: string
}

export type WithdrawalChannel = 'wechat' | 'alipay'

export interface Withdrawal {
  reqNo: string
  uid: number
  channel: WithdrawalChannel
  /** In cents. */
  amount: number
  time: number
  /** One of `WITHDRAW_STATE`. */
  state: number
  accountName?: string
  accountNo?: string
  arrivalTime?: number
  failMsg?: string
}

export const channelLabels = { wechat: '微信零钱', alipay: '支付宝' }

export const isCompensation = ({ kind }: Pick<Bill, 'kind'>) =>
  kind === 'compensation' || kind === 'withdrawal'

export const isExpense = ({ kind }: Bill) => kind === 'payment' || kind === 'withdrawal'
