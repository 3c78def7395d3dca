/*
 * Turns an order into rows of label, value and optional action. `mainFacts` gives rows that stand
 * whatever the order's progress, while `foldedFacts` lists every possible row first and drops the
 * ones without a value at the end.
 */
import { date } from '@/framework/utils/date'
import type { OrderDetail } from '@/service/order'

export type FactAction = 'copy' | 'delayDelivery' | 'payWays' | 'refundWays'

export interface Fact {
  label: string
  value?: string
  action?: FactAction
}

const NO_INVOICE = 1

/**
 * A number is formatted as a time, a string passes as it is, and a missing time stays undefined,
 * which later removes its row.
 */
const timeText = (time?: number | string) =>
  typeof time === 'number' ? date(time).format('YYYY-MM-DD HH:mm:ss') : time

export const mainFacts = ({ orderNo, buyerRemark, invoiceSwitch }: OrderDetail): Fact[] => [
  { label: '订单编号', value: orderNo, action: 'copy' },
  { label: '订单备注', value: buyerRemark || '无' },
  ...(invoiceSwitch === NO_INVOICE ? [{ label: '发票', value: '您已选择本次不开具发票' }] : []),
]

export function foldedFacts(order: OrderDetail): Fact[] {
  const isMixed = order.payWay?.startsWith('MIX')
  const facts: Fact[] = [
    { label: '提交时间', value: timeText(order.createTime) },
    { label: '付款时间', value: timeText(order.payTime) },
    {
      label: '期望导单日期',
      value: order.userExpectDeliverTime,
      action: (order.userExpectRemainCount ?? 0) > 0 ? 'delayDelivery' : undefined,
    },
    { label: '支付方式', value: order.payWayName, action: isMixed ? 'payWays' : undefined },
    { label: '代付好友', value: order.payerName },
    { label: '取消时间', value: timeText(order.cancelTime) },
    { label: '发货时间', value: timeText(order.sendTime) },
    { label: '完成时间', value: timeText(order.completeTime) },
    { label: '退款时间', value: timeText(order.refundTime) },
    {
      label: '退款方式',
      value: order.refundTime ? order.refundWayName || '原路退回' : '',
      action: isMixed ? 'refundWays' : undefined,
    },
  ]
  // An empty string counts as no value: without a `refundTime` the refund way is '' and its row
  // goes too, even if `refundWayName` is set.
  return facts.filter(({ value }) => value)
}
