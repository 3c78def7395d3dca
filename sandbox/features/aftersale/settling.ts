/*
 * Carries out the merchant's side of a request: turning it down, receiving the returned goods,
 * completing it and taking a compensation back. Each step first requires the state it starts from,
 * which also stops it from running twice. Completing picks one of three services by the request's
 * type, and each service does its bookings and returns the text for the trail. Amounts are in
 * cents throughout.
 */
import type { AFTERSALE_REPLY } from '@/constants/order'
import {
  AFTERSALE_CHECK,
  AFTERSALE_COMPLETE,
  AFTERSALE_INIT,
  AFTERSALE_PAY_SELLER,
  AFTERSALE_REJECT,
  AFTERSALE_REVOCATION,
} from '@/constants/order'
import { Refusal } from '../../gateway/call.ts'
import { sum, yuan } from '../../money.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { returnStock } from '../catalogue/stock.ts'
import { findOrder, refundOrder } from '../orders/book.ts'
import type { Order } from '../orders/order.ts'
import { isPoints } from '../orders/terms.ts'
import { transferFees } from '../orders/transfer-fees.ts'
import { addPoints } from '../points/book.ts'
import { bills, credit, debit } from '../wallet/book.ts'
import { addStep, piecesIn, salesOfOrder } from './book.ts'
import { endSale, mustSendBack, requireState } from './life-cycle.ts'
import { endsInNewParcel, endsInRefund } from './sale.ts'
import type { Sale, SaleLine } from './sale.ts'
import { merchantMessages } from './samples.ts'

const COMPENSATION = 1000
const TRANSFER_FEE = 600

export const orderLineOf = (order: Order, { skuId }: SaleLine) =>
  order.lines.find((line) => line.skuId === skuId)!

/** What was paid for the pieces. The odd cents of a line go to its last refund. */
export function paidFor(world: World, sale: Sale, saleLine: SaleLine) {
  // Takes the difference of two rounded running totals, so nothing is lost. For 10,000 cents and
  // three pieces, single refunds are 3333, 6666 - 3333 = 3333 and 10,000 - 6666 = 3334.
  const { paid, qty } = orderLineOf(findOrder(world, sale.orderNo)!, saleLine)
  // Leaves out the request itself, so the result stays the same after it has been refunded.
  const refunds = salesOfOrder(world, sale.orderNo).filter((one) => one !== sale && one.refunded)
  const before = piecesIn(refunds, saleLine.skuId)
  const paidUpTo = (pieces: number) => Math.floor((paid * pieces) / qty)
  return paidUpTo(before + saleLine.qty) - paidUpTo(before)
}

export const paidForAll = (world: World, sale: Sale) =>
  sum(sale.lines, (line) => paidFor(world, sale, line))

export function turnDown(
  world: World,
  sale: Sale,
  state: typeof AFTERSALE_REJECT | typeof AFTERSALE_REPLY,
) {
  requireState(sale, AFTERSALE_INIT)
  sale.messages.unshift({ time: now(world), text: merchantMessages[state]! })
  endSale(world, sale, state, state === AFTERSALE_REJECT ? '商家已拒绝申请' : '商家已回复')
}

export function receiveGoods(world: World, sale: Sale) {
  requireState(sale, AFTERSALE_PAY_SELLER)
  // The state alone is not enough: a request can be in it while a courier is still to fetch the
  // parcel.
  if (!sale.returnParcel) throw new Refusal('快递员还没有取件')
  sale.state = AFTERSALE_CHECK
  addStep(world, sale, '商家已收到寄回的商品，正在验货')
}

function refund(world: World, sale: Sale) {
  const order = findOrder(world, sale.orderNo)!
  // Relies on bill ids counting up from 1: with 5 bills before the refund, the new ones are those
  // with an id above 5.
  const earlierBills = bills(world).length
  sale.refunded = refundOrder(world, order, paidForAll(world, sale))
  const newBills = bills(world).filter(({ id }) => id > earlierBills)
  // The refund is booked through the order, so the link to the request is added afterwards.
  for (const bill of newBills) bill.saleNo = sale.saleNo
  sale.refundBillIds = newBills.map(({ id }) => id)

  const lines = sale.lines.map((line) => ({ ...orderLineOf(order, line), qty: line.qty }))
  // Goods return to stock if the buyer sends them back or if they never left. After a refund
  // without return, the buyer keeps them.
  if (mustSendBack(sale) || !order.sendTime) returnStock(world, lines)
  if (isPoints(order) && order.points) {
    // Points go back by the share of pieces: 500 points for two pieces give 250 for one.
    const points = Math.floor((order.points * lines[0]!.qty) / order.lines[0]!.qty)
    addPoints(world, sale.uid, points, '售后退回', order.orderNo)
  }
  return '退款已原路退回，请注意查收'
}

function compensate(world: World, sale: Sale) {
  const { uid, orderNo, saleNo } = sale
  sale.compensation = COMPENSATION
  credit(world, { uid, orderNo, saleNo, kind: 'compensation', amount: COMPENSATION })
  return `补偿金 ${yuan(COMPENSATION)} 元已存入您的钱包`
}

function reship(world: World, sale: Sale) {
  // The fee for passing the new goods on is filed under the request's number in the orderNo field,
  // which keeps it apart from the order's own.
  if (findOrder(world, sale.orderNo)!.options.isTransfer)
    transferFees(world).push({ uid: sale.uid, orderNo: sale.saleNo, amount: TRANSFER_FEE })
  const trackingNo = `YS7731${sale.saleNo.slice(1)}`
  sale.newParcel = { carrierCode: 'YS', carrierName: '远山快递', trackingNo, time: now(world) }
  return `商家已重新发货，远山快递 <b>${trackingNo}</b>`
}

/** Gives what the request's type promises: the money back, new goods or a compensation. */
export function completeSale(world: World, sale: Sale) {
  requireState(sale, AFTERSALE_CHECK)
  // The order of the tests matters little, as the two conditions exclude each other; compensation
  // is the only type that fits neither.
  const serve = endsInRefund(sale) ? refund : endsInNewParcel(sale) ? reship : compensate
  // The service runs before endSale, as its argument. If it throws, the request is not ended.
  endSale(world, sale, AFTERSALE_COMPLETE, serve(world, sale))
}

export function revokeCompensation(world: World, sale: Sale) {
  requireState(sale, AFTERSALE_COMPLETE)
  const { uid, orderNo, saleNo, compensation: amount } = sale
  if (!amount) throw new Refusal('没有可撤回的补偿')
  const bill = { uid, orderNo, saleNo, amount, remark: '补偿已撤回' }
  // The debit comes before the change of state, so a failing debit leaves the request completed.
  // endSale is not called again, because the request has already ended.
  sale.revocationBillId = debit(world, { ...bill, kind: 'withdrawal' }).id
  sale.state = AFTERSALE_REVOCATION
  addStep(world, sale, '商家已撤回补偿')
}
