/*
 * Places orders for a single SKU whose total is already settled, with no freight added. The
 * delivery check uses the ordinary freight rules but only asks whether direct sending is possible,
 * ignoring the fee. An order runs through address, region and supplies in turn, and is placed only
 * when all of them pass.
 */
import { FREIGHT_TYPE } from '@/service/cart/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { markPaid, placeOrders } from '../orders/book.ts'
import type { OrderDraft } from '../orders/book.ts'
import type { Order } from '../orders/order.ts'
import { requireDestination } from './destination.ts'
import { freightPrice, freightRules } from './freight.ts'
import { findItem } from './items.ts'
import { checkSupplies } from './order-checks.ts'

interface FixedOrder extends Pick<OrderDraft, 'fromType' | 'total' | 'points' | 'options'> {
  addressId: number | string
  skuId: number
  qty: number
}

/** Gifts and goods of the points store travel free, wherever they can be sent directly. */
export function freeDeliveryType(call: Call<unknown>, skuId: number, addressId?: number | string) {
  // Without an address, `freightRules` assumes its default province, so the answer is provisional
  // until an address is chosen.
  const to = addressId ? requireDestination(call, addressId) : undefined
  const rules = freightRules(findItem(call.world, skuId, 1).product, [skuId], to)
  const isDelivered = freightPrice(rules, 'direct') !== undefined
  return isDelivered ? FREIGHT_TYPE.FREE : FREIGHT_TYPE.NOT_DELIVERED
}

/** Orders one SKU at a fixed total, without a confirmation. An order that costs nothing is paid. */
export function orderWithFreeDelivery(call: Call<unknown>, fixed: FixedOrder): Order {
  const { addressId, skuId, qty, ...terms } = fixed
  const { consignee } = requireDestination(call, addressId)
  if (freeDeliveryType(call, skuId, addressId) === FREIGHT_TYPE.NOT_DELIVERED) {
    throw new Refusal('该地区不发货')
  }
  const goodsId = findItem(call.world, skuId, qty).product.id
  // `price` is rounded per piece but `paid` keeps the exact total: 1000 cents for 3 pieces give a
  // price of 333 and 1000 paid.
  const draft: OrderDraft = {
    ...terms,
    uid: call.account.uid,
    consignee,
    lines: [{ goodsId, skuId, qty, price: Math.round(terms.total / qty), paid: terms.total }],
    costs: [{ type: 'goods', name: '商品金额', amount: terms.total }],
  }
  // Has to come before `placeOrders`, so that a refusal leaves no order behind.
  checkSupplies(call, [draft])
  const order = placeOrders(call.world, [draft])[0]!
  if (!order.total) markPaid(call.world, order)
  return order
}
