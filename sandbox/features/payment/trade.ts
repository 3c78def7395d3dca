/*
 * Takes payments for orders, coupon packets and gifts, and answers the queries about how they
 * went. Each pay endpoint reduces its own number to a `PayNumbers` value, and `pay` looks up the
 * matching payable, checks its state and amount, and records a payment. A pure balance payment is
 * debited and settled within the same call. With other channels the payment stays waiting and the
 * client gets a token to continue outside the app, while a mixed payment first sets its balance
 * part aside. `queryPayment` later reads the state from the payable itself.
 */
import type { checkPayResult, PayRequest, PayTradeResult } from '@/service/pay'
import type { queryCouponPayResult, requestcCouponPayment } from '@/service/pay'
import type { requestGiftsPayment, requestOrderPayment } from '@/service/pay'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cents } from '../../money.ts'
import { settings } from '../../settings.ts'
import { debit } from '../wallet/book.ts'
import { findPart, holdPart } from './balance-parts.ts'
import { BALANCE, channelLabels, discountOf, payKeyOf } from './channels.ts'
import { skipsPassword } from './free-pay.ts'
import { requirePayPassword } from './pay-password.ts'
import { payables } from './payables.ts'
import type { PayNumbers } from './payables.ts'
import { hasStartedPayment, payments } from './payments.ts'
import type { Payment } from './payments.ts'
import { settle } from './settling.ts'

const ALREADY_PAID = 908001
const TIME_OVER = 908002
const MIXED = 'mix_'

type PayCall = Call<PayRequest>

/**
 * Another account may pay only where the payable allows a friend to. A foreign payable and an
 * unknown number get the same refusal, so the answer does not reveal which numbers exist.
 */
function requirePayable({ world, account }: Call<unknown>, numbers: PayNumbers) {
  const payable = payables.find(world, numbers)
  if (!payable || (payable.uid !== account.uid && !payable.allowsFriend)) {
    throw new Refusal('订单不存在')
  }
  return payable
}

function payFromBalance(call: PayCall, { uid, total, items, label }: Payment) {
  const { world, account, fields } = call
  // The key sent by the client must equal the one computed for this call, which ties the debit to
  // a cashier that was opened for it.
  if (Number(fields.payKey) !== payKeyOf(call)) throw new Refusal('支付信息已失效，请重新进入')
  // A password that was sent is checked even if the amount could go without one. It may be left
  // out only when `skipsPassword` agrees.
  if (fields.pwd || !skipsPassword(call, total)) requirePayPassword(account, fields.pwd)
  debit(world, { uid, amount: total, kind: 'payment', orderNo: items[0]!, payWay: label })
}

/** What the channel needs to go on, outside the app. */
function handOver({ origin }: PayCall, { id, channelType }: Payment): PayTradeResult {
  // The token is the payment's id, by which the web cashier finds the waiting payment again.
  const query = `token=${id}`
  if (channelType === 'ali') return { tn: id }
  if (channelType === 'wx_yp') return { tn: `cashier?${query}`, miniProgramOrgId: 'gh_partner' }
  if (channelType !== 'yjzf') return { tn: query }
  return { tn: `${origin}${settings.VITE_WEB_SITE}/cashier/h5?${query}`, cashier: true }
}

function pay(call: PayCall, numbers: PayNumbers): PayTradeResult {
  const { world, now, account, fields } = call
  const payable = requirePayable(call, numbers)
  const { items, title, total, state } = payable
  if (state === 'paid') throw new Refusal('订单已支付', ALREADY_PAID)
  if (state === 'lapsed') throw new Refusal('订单支付超时', TIME_OVER)
  if (state === 'cancelled') throw new Refusal('订单已取消')
  // The client sends the total it has shown to the user. Comparing it in cents stops a payment
  // when the price has changed since the cashier was opened.
  if (cents(fields.totalAmt) !== total) throw new Refusal('支付金额有误，请重新进入收银台')

  const isMixed = fields.channelType.startsWith(MIXED)
  // With `mix_ali` the prefix sets `isMixed` and leaves `ali` as the channel for the rest. Balance
  // combined with balance is refused below.
  const channelType = fields.channelType.replace(MIXED, '')
  const label = channelLabels[channelType]
  if (!label || (isMixed && channelType === BALANCE)) throw new Refusal('暂不支持此支付方式')
  const part = isMixed ? cents(fields.balanceAmt ?? 0) : 0
  // The balance part must leave something for the other channel: of a total of 5000 cents, 2000
  // may come from the balance but 5000 may not. The negated form also refuses NaN, for which both
  // comparisons are false.
  if (!(part >= 0 && part < total)) throw new Refusal('组合支付金额有误，请重新进入收银台')

  const payment: Payment = {
    id: `P${90_000_001 + payments(world).length}`,
    uid: account.uid,
    numbers,
    items,
    title,
    total,
    channelType,
    label,
    fromBalance: channelType === BALANCE ? total : part,
    discount: fields.payReductionActivityId ? discountOf(channelType, total) : 0,
    state: 'waiting',
    startTime: now,
    refunded: 0,
  }
  // Money is taken or held before the payment is recorded, so a refused password or key leaves no
  // payment behind.
  if (channelType === BALANCE) payFromBalance(call, payment)
  else if (isMixed) holdPart(world, { uid: account.uid, items, amount: part })
  // New payments go to the front, so the list runs from the newest to the oldest.
  payments(world).unshift(payment)

  if (channelType !== BALANCE) return handOver(call, payment)
  settle(world, payment, payable)
  return fields.giveGiftsNo ? { giveGiftsNo: fields.giveGiftsNo } : { orderNo: items[0] }
}

function queryPayment(call: Call<unknown>, numbers: PayNumbers) {
  const { world, account } = call
  const { state, items } = requirePayable(call, numbers)
  // A held balance part is what marks the payment as mixed. It is stored in cents and answered in
  // yuan, or left undefined when there is none.
  const part = findPart(world, account.uid, items)
  return {
    paySuccess: state === 'paid',
    hasOrder: hasStartedPayment(world, items[0]!),
    mixPay: Boolean(part),
    balanceAmt: part && part.amount / 100,
  }
}

export const endpoints: Endpoints = {
  'POST /pym-pay-trade/api/auth/trade/order/pay': (
    call: PayCall,
  ): Answer<typeof requestOrderPayment> =>
    pay(call, { number: call.fields.mainOrderNo ?? '', orderNo: call.fields.orderNo }),

  'POST /pym-activity/api/auth/store/lucky/red/envelope/pay': (
    call: PayCall,
  ): Answer<typeof requestcCouponPayment> => pay(call, { number: call.fields.couponsCode ?? '' }),

  'POST /pym-moments/api/auth/give/gifts/pay': (
    call: PayCall,
  ): Answer<typeof requestGiftsPayment> => pay(call, { number: call.fields.giveGiftsNo ?? '' }),

  'GET /pym-pay-trade/api/auth/trade/order/pay_query': (
    call: Call,
  ): Answer<typeof checkPayResult> =>
    queryPayment(call, { number: call.fields.mainOrderNo ?? '', orderNo: call.fields.orderNo }),

  'GET /pym-pay-trade/api/auth/trade/order/v2/pay_query': (
    call: Call,
  ): Answer<typeof queryCouponPayResult> =>
    queryPayment(call, { number: call.fields.orderNo ?? '' }),
}
