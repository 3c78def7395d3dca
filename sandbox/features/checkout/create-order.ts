/*
 * Turns confirmed purchases into orders, one for each consignee, with child orders for exchange
 * goods. `prepareOrders` pairs tokens with addresses and quotes every purchase again, and
 * `createOrder` then checks all the drafts together. After that it changes the shop: it places the
 * orders, uses up tokens and coupons, empties cart lines and, if no money is due, marks the orders
 * as paid. Gifts go to `claimGift` instead and skip all of this.
 */
import type { CreateOrderResult, requestOrderCreation } from '@/service/cart'
import { ORDER_FROM, POINTS_SETTLED } from '@/service/cart/codes'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { cents, sum } from '../../money.ts'
import { removeLines } from '../cart/cart-lines.ts'
import { useCoupon } from '../coupons/book.ts'
import { claimGift } from '../gifts/claim.ts'
import { markPaid, placeOrders } from '../orders/book.ts'
import { priceChanged } from './charges.ts'
import type { OrderCall } from './charges.ts'
import { requireDestination } from './destination.ts'
import { checkDistinct, listCoupons } from './goods-coupons.ts'
import { checkGoods, checkParticulars, checkSupplies } from './order-checks.ts'
import { draftOrder } from './order-draft.ts'
import { describeNewOrder } from './order-kinds.ts'
import { pointsPriceOf, quoteFor } from './quote.ts'
import { requireConfirmation } from './tokens.ts'

/** The `pointsSubmitState` of a points order whose confirmation follows later. */
const POINTS_QUEUED = 1

function remarkOf({ fields }: OrderCall, isSecond: boolean) {
  // The second consignee's remark has a field of its own. Equal remarks of several lines are kept
  // once, and undefined stands for no remark.
  const remarks = fields.products.map((line) => (isSecond ? line.remarks : line.remark))
  return [...new Set(remarks.filter(Boolean))].join('；') || undefined
}

/** Prices each consignee's purchase afresh; nothing that the request says of prices is trusted. */
function prepareOrders(call: OrderCall) {
  const tokens = String(call.fields.token).split(',')
  const addressIds = String(call.fields.addressId).split(',')
  // Tokens and addresses belong together by position. If there are fewer tokens than addresses,
  // undefined is passed on to `requireConfirmation`.
  return addressIds.map((addressId, index) => {
    const to = requireDestination(call, addressId)
    const confirmation = requireConfirmation(call, tokens[index], to.consignee.addressId)
    const quote = quoteFor(call, confirmation.purchase, to)
    checkGoods(call, quote)
    checkParticulars(call, quote)
    return { confirmation, quote, ...draftOrder(call, quote, to, remarkOf(call, index > 0)) }
  })
}

/** Every check comes before the first change, so a refused order leaves no trace. */
function createOrder(call: OrderCall): CreateOrderResult {
  const { world, fields } = call
  const prepared = prepareOrders(call)
  const drafts = prepared.map(({ order }) => order)
  // Child orders have totals of their own, so they count here too: 47800 for a main order and 4250
  // for its child make 52050.
  const withChildren = drafts.flatMap((draft) => [draft, ...(draft.children ?? [])])
  const { goods } = prepared[0]!.quote
  const total = sum(withChildren, (draft) => draft.total)
  // Each consignee was quoted alone, so conflicts between them show up just here: two orders of 3
  // pieces pass one by one but break a limit of 5 together.
  checkDistinct(prepared.flatMap(({ coupons }) => coupons))
  checkSupplies(call, withChildren)
  if (cents(fields.totalAmt) !== total) throw priceChanged()
  if (Number(fields.totalPoints ?? 0) !== sum(goods, pointsPriceOf)) throw priceChanged()

  // Without the child orders, the positions match `prepared` again, which the coupons below depend
  // on.
  const orders = placeOrders(world, drafts).filter(({ parentOrderNo }) => !parentOrderNo)
  prepared.forEach(({ confirmation, coupons }, index) => {
    // Set after the orders are placed, so a request refused by a check can be sent again with the
    // same token.
    confirmation.isUsed = true
    for (const coupon of listCoupons(coupons)) useCoupon(world, coupon, orders[index]!.orderNo)
  })
  // Items bought directly have no `cartId` and drop out through the empty array.
  const cartIds = goods.flatMap(({ items }) => items.flatMap(({ cartId }) => cartId ?? []))
  removeLines(call, cartIds)
  // An order number would narrow the payment to the first of several orders.
  const orderNo = prepared.length > 1 ? undefined : orders[0]!.orderNo
  // Whatever costs money ends here and waits for payment. `billOf` leaves at least a cent of any
  // price, so a total of 0 means that points alone pay.
  if (total) return { ...describeNewOrder(orders[0]!), orderNo }

  for (const order of orders) markPaid(world, order)
  const isQueued = goods.some(({ product }) => product.traits.includes('queued'))
  return {
    ...describeNewOrder(orders[0]!),
    pointsSubmitState: isQueued ? POINTS_QUEUED : POINTS_SETTLED,
  }
}

export const endpoints: Endpoints = {
  'POST /pym-order-engine/api/auth/order/trade/create': (
    call: OrderCall,
  ): Answer<typeof requestOrderCreation> =>
    call.fields.from === ORDER_FROM.GIFT ? claimGift(call) : createOrder(call),
}
