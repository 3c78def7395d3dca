/*
 * Adds to an order's detailed answer how it was paid and refunded. The order gives the total and
 * the refunded cents, and the payment book gives the payer and the channel; an order without a
 * payment there counts as paid from the balance.
 */
import { yuan } from '../../money.ts'
import { accounts } from '../account/accounts.ts'
import { orderDetailed } from '../orders/order-events.ts'
import { BALANCE, channelLabels } from './channels.ts'
import { paymentOf } from './payments.ts'

const balanceWay = { payWay: 'BALANCE', payWayName: channelLabels[BALANCE]! }

orderDetailed.on((world, order, answer) => {
  if (!order.payTime || !order.total) return
  const { total, refunded = 0 } = order
  const payment = paymentOf(world, order.orderNo)
  const way = payment
    ? { payWay: payment.channelType.toUpperCase(), payWayName: payment.label }
    : balanceWay
  Object.assign(answer, way)
  if (refunded) answer.refundTime = order.cancelTime ?? order.completeTime
  if (!payment) return

  if (payment.uid !== order.uid) {
    answer.payerName = accounts(world).find(({ uid }) => uid === payment.uid)!.userName
  }
  // Paid in one way only, so the single way set above is enough.
  if (!payment.fromBalance || payment.channelType === BALANCE) return
  // Of several orders paid together, each shows its proportion of the balance part.
  const part = Math.round((payment.fromBalance * total) / payment.total)
  // Refunds fill the balance part first, as refund in settling.ts does. With a part of 3000 and
  // 5000 refunded, 3000 goes to the balance and 2000 to the channel.
  const toBalance = Math.min(refunded, part)
  answer.payWay = `MIX_${way.payWay}`
  answer.payWayName = '组合支付'
  answer.payWayDtos = [
    { ...balanceWay, payAmt: yuan(part) },
    { ...way, payAmt: yuan(total - part) },
  ]
  answer.totalRefundAmt = yuan(refunded)
  answer.refundWayDtos = [
    { ...balanceWay, refundAmt: yuan(toBalance) },
    { ...way, refundAmt: yuan(refunded - toBalance) },
  ]
})
