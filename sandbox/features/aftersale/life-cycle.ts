/*
 * Moves a request from one state to the next and keeps the order's state in step. `openSale` files
 * it; `acceptSale` sends it on to wait for the goods, or straight to `AFTERSALE_CHECK` if nothing
 * comes back; `markSentBack` records the parcel. `endSale` finishes a request and releases the
 * order when no other is open. Steps go on the trail, and `saleAccepted` and `saleEnded` tell
 * other features once the state is set.
 */
import {
  AFTERSALE_CANCEL,
  AFTERSALE_CHECK,
  AFTERSALE_CLOSED,
  AFTERSALE_INIT,
  AFTERSALE_PAY_PLATFORM,
  AFTERSALE_PAY_SELLER,
  STATE_AFTERSALING,
  STATE_CLOSED,
  STATE_FINISH,
  STATE_WAIT_PREPARE,
  STATE_WAIT_RECEIVE,
} from '@/constants/order'
import { isReturningType } from '@/service/aftersale/kinds'
import { clockTick } from '../../events.ts'
import { Refusal } from '../../gateway/call.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { findOrder } from '../orders/book.ts'
import type { Order } from '../orders/order.ts'
import { addStep, openPieces, piecesIn, sales, salesOfOrder } from './book.ts'
import { saleAccepted, saleEnded } from './sale-events.ts'
import { endsInRefund, isOpen, RETURN_ADDRESS, TIME_TO_SEND_BACK } from './sale.ts'
import type { Application, Parcel, Sale, SaleLine } from './sale.ts'

export function requireState(sale: Sale, ...states: number[]) {
  if (!states.includes(sale.state)) throw new Refusal('售后单状态已变更，请刷新后重试')
}

/**
 * Throws before anything is changed, so callers must run it ahead of their writes. Pass `edited`
 * when a request replaces its own lines.
 */
function checkLines(world: World, order: Order, lines: SaleLine[], edited?: Sale) {
  if (!lines.length) throw new Refusal('请选择售后商品')
  for (const { skuId, qty } of lines) {
    const line = order.lines.find((one) => one.skuId === skuId)
    // Quantities are checked row by row, so two rows of 1 for a line with a single open piece
    // would each pass. Refusing repeats closes that gap.
    const isRepeated = lines.filter((one) => one.skuId === skuId).length > 1
    if (!line || isRepeated) throw new Refusal('售后商品与订单不符')
    if (!Number.isInteger(qty) || qty < 1) throw new Refusal('请选择售后数量')
    // With 3 pieces bought and 2 held by another request, 1 is open, so asking for 2 is refused.
    if (qty > openPieces(world, order, line, edited)) throw new Refusal('超过可申请的售后数量')
  }
}

/** Checks the pieces; the caller has checked that the order allows this type and reason. */
export function openSale(world: World, order: Order, application: Application): Sale {
  checkLines(world, order, application.lines)
  // The number comes from the length of the list: with 5 requests on file the next is S80000006.
  // Numbers stay distinct only as long as requests are not removed from the list.
  const sale: Sale = {
    ...application,
    saleNo: `S${80_000_001 + sales(world).length}`,
    orderNo: order.orderNo,
    uid: order.uid,
    state: AFTERSALE_INIT,
    createTime: now(world),
    trail: [],
    messages: [],
    additions: [],
  }
  // Added at the front, because other code takes the first match as the newest request.
  sales(world).unshift(sale)
  order.state = STATE_AFTERSALING
  addStep(world, sale, '您的售后申请已提交，等待商家处理', sale.proof)
  return sale
}

export function editSale(world: World, sale: Sale, application: Application) {
  requireState(sale, AFTERSALE_INIT)
  // Passing the request itself makes its own pieces open again; otherwise an unchanged quantity
  // could be refused.
  checkLines(world, findOrder(world, sale.orderNo)!, application.lines, sale)
  // The two optional fields are cleared first, so an application that leaves them out does not
  // keep the old values.
  Object.assign(sale, { rejectExtendType: undefined, refuseType: undefined }, application)
  addStep(world, sale, '您修改了售后申请，等待商家处理', sale.proof)
}

/** A parcel that never arrived cannot be sent back. */
export const mustSendBack = ({ type, rejectExtendType }: Application) =>
  isReturningType(type) && rejectExtendType !== 1

export const awaitsReturn = (sale: Sale) => sale.state === AFTERSALE_PAY_PLATFORM

export function returnAddressText() {
  const { provinceName, cityName, regionName, address } = RETURN_ADDRESS
  return provinceName + cityName + regionName + address
}

export function acceptSale(world: World, sale: Sale) {
  requireState(sale, AFTERSALE_INIT)
  if (mustSendBack(sale)) awaitReturn(world, sale, '商家已同意申请，请在 7 天内寄回商品')
  else {
    sale.state = AFTERSALE_CHECK
    addStep(world, sale, '商家已同意申请，正在为您处理')
  }
  // Comes after the state change, so listeners see where the request now stands.
  saleAccepted.emit(world, sale)
}

/** Also for a pickup that was cancelled or has failed: the goods are with the buyer again. */
export function awaitReturn(world: World, sale: Sale, step: string) {
  // Starts a fresh period for sending back and drops any earlier parcel, without checking the
  // current state.
  sale.state = AFTERSALE_PAY_PLATFORM
  sale.sendBackBy = now(world) + TIME_TO_SEND_BACK
  sale.returnParcel = undefined
  addStep(world, sale, step)
}

/**
 * The buyer has reported or corrected a parcel, or booked a courier. A pickup has no parcel until
 * the courier has come; then this is called again.
 */
export function markSentBack(
  world: World,
  sale: Sale,
  step: string,
  parcel?: Omit<Parcel, 'time'>,
) {
  // `AFTERSALE_PAY_SELLER` is allowed as well, since a correction or the courier's visit finds the
  // request already in that state.
  requireState(sale, AFTERSALE_PAY_PLATFORM, AFTERSALE_PAY_SELLER)
  sale.state = AFTERSALE_PAY_SELLER
  // Without a parcel this clears the old one, and the merchant is not offered the receiving step
  // until there is one.
  sale.returnParcel = parcel && { ...parcel, time: now(world) }
  addStep(world, sale, step)
}

/** The state that an order returns to when its last open request has ended. */
function stateAfterSales(order: Order, requests: Sale[]) {
  // Compares with undefined, so a refund of zero still counts as refunded.
  const refunds = requests.filter((sale) => endsInRefund(sale) && sale.refunded !== undefined)
  // The order closes only if every piece of every line is refunded. With 1 of 2 pieces refunded,
  // it goes back to finished, awaiting receipt or awaiting shipment, depending on its times.
  if (order.lines.every(({ skuId, qty }) => piecesIn(refunds, skuId) >= qty)) return STATE_CLOSED
  if (order.completeTime) return STATE_FINISH
  return order.sendTime ? STATE_WAIT_RECEIVE : STATE_WAIT_PREPARE
}

export function endSale(world: World, sale: Sale, state: number, step: string) {
  // Stops a request from ending twice, which would overwrite its end time and emit `saleEnded`
  // again.
  if (!isOpen(sale)) throw new Refusal('售后单已结束')
  // Set before the search for open requests below, or this one would still count and hold the
  // order back.
  sale.state = state
  sale.endTime = now(world)
  addStep(world, sale, step)

  const order = findOrder(world, sale.orderNo)!
  const requests = salesOfOrder(world, sale.orderNo)
  if (order.state === STATE_AFTERSALING && !requests.some(isOpen))
    order.state = stateAfterSales(order, requests)
  saleEnded.emit(world, sale)
}

export function cancelSale(world: World, sale: Sale) {
  // Once the goods are on their way back, the buyer can no longer cancel.
  requireState(sale, AFTERSALE_INIT, AFTERSALE_PAY_PLATFORM)
  endSale(world, sale, AFTERSALE_CANCEL, '您已取消售后申请')
}

clockTick.on((world, time) => {
  for (const sale of sales(world)) {
    // `sendBackBy` is present because `awaitReturn` sets it together with this state. A deadline
    // equal to the current time has already passed.
    if (awaitsReturn(sale) && sale.sendBackBy! <= time)
      endSale(world, sale, AFTERSALE_CLOSED, '超时未寄回商品，售后已自动关闭')
  }
})
