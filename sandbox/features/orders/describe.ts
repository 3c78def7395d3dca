/*
 * Translates stored orders into the answers that the app reads, with amounts in cents turned into
 * yuan and conditions into 1 or 0. describeOrder joins the partial answers of the helpers below,
 * which change nothing on the order. describeRow builds on it and adds the child orders for lists.
 * What the buyer may do is decided by the functions in terms, so that the buttons follow the same
 * rules as the requests that use them.
 */
import {
  ORDER_STATE_MAP,
  STATE_CLOSED,
  STATE_END,
  STATE_GROUP_WAIT,
  STATE_REFUNDING,
  STATE_WAIT_PAYMENT,
  STATE_WAIT_PREPARE,
} from '@/constants/order'
import type { ConsolidationFields, OrderAnswer, OrderLineAnswer } from '@/service/order'
import { TAKE_ALONG_DEPENDENT } from '@/service/order/line-types'
import { sum, yuan } from '../../money.ts'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { fullAddressOf } from '../addresses/book.ts'
import { findProduct } from '../catalogue/products.ts'
import { childrenOf, ordersOfMain, takeAlongsOf } from './book.ts'
import { orderDescribed } from './order-events.ts'
import type { Order, OrderLine } from './order.ts'
import * as terms from './terms.ts'

/**
 * The names below the spread replace those of the shared map, so they must come after it.
 */
const stateNames: Record<number, string> = {
  ...ORDER_STATE_MAP,
  [STATE_WAIT_PAYMENT]: '待付款',
  [STATE_GROUP_WAIT]: '待成团',
  [STATE_CLOSED]: '已关闭',
  [STATE_END]: '已完成',
}

export const stateNameOf = ({ state }: Order) => stateNames[state]!

/**
 * Takes any value, not just booleans: 0, undefined and an empty string give 0, so counts and
 * optional times can be passed directly.
 */
const flag = (condition: unknown) => (condition ? 1 : 0)

/**
 * Stays in cents, so that callers can add several orders before converting.
 */
export const freightOf = ({ costs }: Order) =>
  sum(costs, ({ type, amount }) => (type === 'freight' ? amount : 0))

/**
 * Ids, name and amounts are blanked, so the answer does not give away what is in the parcel.
 */
const describeMystery = (): OrderLineAnswer => ({
  productId: 0,
  skuId: 0,
  skuName: '',
  productImg: picture('things/gift-mystery.webp'),
  productName: '神秘礼包',
  productOrgAmt: 0,
  productTotalAmt: 0,
  qty: 1,
})

export function describeLine(world: World, line: OrderLine): OrderLineAnswer {
  // Comes before the lookup, so nothing of the real product reaches the answer.
  if (line.isMysterious) return describeMystery()
  const { goodsId, skuId, qty, price, paid } = line
  // The picture field is renamed because picture is also the function that builds the path.
  const { title, picture: name, skuList } = findProduct(world, goodsId)!
  const sku = skuList.find((one) => one.skuId === skuId)!
  // The price is per piece and paid is for the whole line. Two pieces at 5000 cents with 9000 paid
  // show 100 as the original and 90 as the total amount.
  return {
    productId: goodsId,
    skuId,
    skuName: sku.propertiesName,
    skuProId: sku.properties,
    productImg: picture(`goods/${name}.webp`),
    productName: title,
    productOrgAmt: yuan(price * qty),
    productTotalAmt: yuan(paid),
    qty,
    isModifySku: flag(line.isSkuChanged),
  }
}

/** A points order has one line, which costs points alone (1) or points and money (2). */
function pointsPrice(order: Order, { goodsId, qty, paid }: OrderLine) {
  // The undefined result spreads to nothing in describeOrder, so other orders get no points
  // fields.
  if (!terms.isPoints(order)) return
  // The order stores points for the whole line, the answer wants them per piece: 600 points for
  // two pieces give 300.
  const points = (order.points ?? 0) / qty
  return { pointsGoodsId: goodsId, pointsDeductionType: paid ? 2 : 1, points }
}

/** Take-along goods cannot be paid before the goods that they came with. */
export function takeAlongState(world: World, { options, mainOrderNo }: Order) {
  // Ordinary orders get undefined, which sets them apart from the 1 of a take-along order that
  // need not wait.
  if (!options.takeAlongBuy) return
  // The first order of the same checkout that is not take-along serves as the main one. Once it
  // has left the waiting state, or if none is found, the goods can be paid.
  const main = ordersOfMain(world, mainOrderNo).find((order) => !order.options.takeAlongBuy)
  return main?.state === STATE_WAIT_PAYMENT ? TAKE_ALONG_DEPENDENT : 1
}

function permissions(world: World, order: Order): Partial<OrderAnswer> {
  const { wishes = {}, offers = {}, state } = order
  // Empty for an order that is itself take-along or a child, so takeAlongBuyCheck below also looks
  // at the order's own option.
  const takeAlongs = takeAlongsOf(world, order)
  // Related orders make the app ask the precheck first, as does a prompt on the order itself.
  const hasRelated = takeAlongs.length || childrenOf(world, order).length
  return {
    isCancel: flag(terms.canCancel(order)),
    cancelPrecheckFlag: flag(offers.cancelPrompt || hasRelated),
    orderActivityList: offers.orderDiscountId ? [{ activityType: 1 }] : [],
    isRefund: flag(state === STATE_WAIT_PREPARE),
    afterSaleFlag: flag(terms.allowsAfterSale(order)),
    showEditSku: flag(terms.canChangeSku(order)),
    showEditAddress: flag(terms.canChangeAddress(order)),
    addressModify: wishes.addressChanges ?? 0,
    takeAlongBuyCheck: flag(order.options.takeAlongBuy || takeAlongs.length),
    showUrgeOrder: flag(terms.awaitsShipment(order)),
    urgeOrderFlag: flag(wishes.hasReminded),
    totalDelayNum: terms.MAX_RECEIPT_DELAYS,
    delayNum: wishes.receiptDelays ?? 0,
  }
}

function delivery(order: Order): Partial<OrderAnswer> {
  const { hasPriority, deliveryDay } = order.wishes ?? {}
  // Without a chosen day the text invites the buyer to pick one. It is sent only if delayed
  // delivery is offered.
  const delayNotice = deliveryDay
    ? `将于 ${deliveryDay} 安排发货`
    : '暂时不方便收货？可以选择发货日期'
  return {
    userOrderPush: flag(hasPriority),
    userOrderPushMsg: terms.isOffered(order, 'priorityDelivery') ? '今天 18:00' : undefined,
    delayPushMessage: terms.isOffered(order, 'delayedDelivery') ? delayNotice : undefined,
    latestDeliveryTime:
      terms.awaitsShipment(order) && !deliveryDay ? '付款后 48 小时内发货' : undefined,
    transState: flag(order.options.isTransfer),
  }
}

/**
 * The keys are the values of offers.freeOrder, which campaigns uses to pick the fields.
 */
const freeOrders = {
  won: { isFreeOrder: 1, freeOrderDesc: '恭喜抽中免单，确认收货后实付金额将退回钱包' },
  lost: { isFreeOrder: 2, freeOrderDesc: '订单发生过退款，免单资格已失效' },
}

/**
 * The nested defaults let an order without offers through. The result then has zero flags, an
 * empty list and no free-order fields.
 */
function campaigns({ offers: { freebies = [], freeOrder } = {} }: Order): Partial<OrderAnswer> {
  return {
    showFreebieResult: flag(freebies.length),
    freebieDto: freebies.map(({ id, title }) => ({ id, title })),
    joinFreebie: flag(freebies.some(({ isWon }) => isWon)),
    ...(freeOrder && freeOrders[freeOrder]),
  }
}

export function consolidationFields({
  options,
  consolidation,
  payTime,
}: Order): ConsolidationFields {
  const channel = options.overseaPackageChannel
  if (!channel) return {}
  // Without a consolidation record the state follows from payment alone: 1 once paid, 0 before.
  const { state, isUnbound, isVerifying } = consolidation ?? { state: flag(payTime) }
  return {
    overseaPackageChannel: channel,
    overseaPackageState: state,
    overseaPackageVerify: flag(isVerifying),
    overseaPackageUserUnbind: flag(isUnbound),
    overseaPackageUserUnbindHint: isUnbound ? '请先绑定集运仓账号，以免包裹无法入库' : undefined,
    overseaPackageJump: `https://${channel.toLowerCase()}.example/bind`,
  }
}

function refundNote({ state, refunded }: Order) {
  // A refund in progress takes precedence over the amount already refunded.
  if (state === STATE_REFUNDING) return '退款处理中，预计 1 至 3 个工作日原路退回'
  // Nothing refunded gives no note; 5000 cents give 50.00.
  return refunded ? `已退款 ￥${yuan(refunded).toFixed(2)}` : undefined
}

/** What the lists and the detail both tell of an order. The amounts are its own alone. */
export function describeOrder(world: World, order: Order): OrderAnswer {
  const { orderNo, mainOrderNo, state, fromType, consignee } = order
  // Worked out once, since the order and each of its lines carry the same value.
  const takeAlongBuy = takeAlongState(world, order)
  const answer: OrderAnswer = {
    orderNo,
    mainOrderNo,
    state,
    stateName: stateNameOf(order),
    fromType,
    createTime: order.createTime,
    autoCancelTime: order.autoCancelTime,
    autoReceiveTime: order.autoReceiveTime,
    totalAmt: yuan(order.total),
    freightAmt: yuan(freightOf(order)),
    totatPoints: order.points,
    payState: flag(order.payTime),
    wxFriendPay: flag(!terms.isPoints(order)),
    refundMsg: refundNote(order),
    takeAlongBuy,
    products: order.lines.map((line) => ({
      ...describeLine(world, line),
      ...pointsPrice(order, line),
      takeAlongBuy,
    })),
    addressId: consignee.addressId,
    receiver: consignee.name,
    receiverMobile: consignee.cellphone,
    addressDetailFull: fullAddressOf(consignee),
    ...permissions(world, order),
    ...delivery(order),
    ...campaigns(order),
    ...consolidationFields(order),
  }
  // Emitted last, when all fields above are set, and before describeRow copies them into a row.
  orderDescribed.emit(world, order, answer)
  return answer
}

/** The list row of a promotion order stands for its child orders too. */
export function describeRow(world: World, order: Order): OrderAnswer {
  const row = describeOrder(world, order)
  const children = childrenOf(world, order)
  // An order without children keeps its plain row, without the gather fields.
  if (!children.length) return row
  // The order counts in the sums but not in proProducts, as its own lines are already in products.
  // With 21900 cents of its own and a child of 3000, the row shows 249.
  const all = [order, ...children]
  // The summed amounts follow the spread, so they replace the order's own. Adding cents first and
  // converting once avoids rounding errors from adding fractions.
  return {
    ...row,
    gatherState: row.state,
    gatherStateName: row.stateName,
    totalAmt: yuan(sum(all, ({ total }) => total)),
    freightAmt: yuan(sum(all, freightOf)),
    proProducts: children.flatMap(({ lines }) => lines.map((line) => describeLine(world, line))),
  }
}
