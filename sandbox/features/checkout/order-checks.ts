/*
 * Checks a new order before it is placed and throws a `Refusal` at the first thing that doesn't
 * hold. `checkGoods` compares the request with the quote, `checkParticulars` looks at what the
 * kind of purchase demands, and `checkSupplies` works on finished drafts, so it also serves orders
 * made without a quote. None of them changes anything.
 */
import type { NewOrderLine, ReplenishmentLine } from '@/service/cart'
import { ORDER_ENGINE } from '@/service/cart/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { sum } from '../../money.ts'
import { findProductOfSku } from '../catalogue/products.ts'
import { checkAllowance } from '../exchanges/allowance.ts'
import { checkSubGroup } from '../group-buy/joining.ts'
import { checkRelay } from '../group-relay/relays.ts'
import type { OrderDraft } from '../orders/book.ts'
import { paidOrdersOf } from '../orders/bought.ts'
import type { OrderLine } from '../orders/order.ts'
import { pointsOf } from '../points/book.ts'
import { priceChanged } from './charges.ts'
import type { OrderCall } from './charges.ts'
import { customsChannelOf } from './cross-border.ts'
import { isSet } from './items.ts'
import type { Item } from './items.ts'
import { roundPoints } from './points-deduction.ts'
import { limitBlocker } from './purchase-checks.ts'
import { groupOf, orderDiscountOf } from './purchase.ts'
import type { Quote } from './quote.ts'

/**
 * Must build the same strings as `itemKey`, since the two are compared as text. A line from the
 * cart goes by its cart id alone, any other by SKU and quantity, such as `100101×2`.
 */
const lineKey = (line: NewOrderLine) =>
  'skuId' in line ? `${line.skuId}×${line.qty}` : 'cartId' in line && `cart ${line.cartId}`

const itemKey = ({ cartId, sku, qty }: Item) => (cartId ? `cart ${cartId}` : `${sku.skuId}×${qty}`)

/**
 * The tests run from the most specific purchase to the plainest, so an order discount or a group
 * decides the engine even when the goods include a set.
 */
function enginesOf({ purchase, goods }: Quote): string[] {
  if (orderDiscountOf(purchase)) return [ORDER_ENGINE.PROMOTION]
  if (groupOf(purchase)) return [ORDER_ENGINE.GROUP_BUY]
  if (!goods.some(({ items }) => items.some(isSet))) return [ORDER_ENGINE.ORDINARY]
  if (purchase.kind === 'cart') return [ORDER_ENGINE.MERGED_GOODS]
  // For a set that is bought directly, the confirm page names the first and a live room the second.
  return [ORDER_ENGINE.ORDINARY, ORDER_ENGINE.MERGED_GOODS]
}

/** The request must name the very goods that its token was issued for, and all must be available. */
export function checkGoods({ fields }: OrderCall, quote: Quote) {
  const ordered = fields.products.map(lineKey)
  // Checked before the comparison below, so that the buyer learns which product is lost and why
  // instead of only that something changed.
  const lost = quote.unavailable.find(({ item }) => ordered.includes(itemKey(item)))
  if (lost) throw new Refusal(`${lost.item.product.title}：${lost.reason}`)
  // A set is compared by its parts: one piece of 141301 bought directly has to be ordered as
  // `141001×1` and `141002×1`.
  const priced = quote.goods.flatMap(({ parts }) => parts.map(itemKey))
  if (!priced.length) throw new Refusal('没有可购买的商品')
  // Sorting makes the order of the lines irrelevant, while duplicates still count.
  if (String(ordered.toSorted()) !== String(priced.toSorted())) throw priceChanged()
  if (!enginesOf(quote).includes(fields.engine)) throw new Refusal('订单类型不正确')
}

/** What some kinds of purchase need besides their goods. */
export function checkParticulars(
  { fields, world, account }: OrderCall,
  { purchase, goods }: Quote,
) {
  const products = goods.map(({ product }) => product)
  if (products.some(customsChannelOf) && !(fields.realName && fields.idNo)) {
    throw new Refusal('跨境商品须填写身份信息')
  }
  if (fields.groupRelayId) checkRelay(world, fields.groupRelayId, products[0]!)
  const groupId = groupOf(purchase)
  if (groupId) checkSubGroup(world, groupId, fields.subGroupIndex)
  if (purchase.kind !== 'replenishment') return
  const original = paidOrdersOf(world, account.uid).find(
    ({ orderNo }) => orderNo === fields.supplementOrderNo,
  )
  // A replenishment may ask for fewer pieces than the original line had, but not more. If no paid
  // order of this account has the given number, no line matches.
  const wasOrdered = ({ skuId, nums }: ReplenishmentLine) =>
    original?.lines.some((line) => line.skuId === Number(skuId) && line.qty >= nums)
  if (!purchase.lines.every(wasOrdered)) throw new Refusal('补单商品与原订单不符')
}

/** Stock, purchase limits, allowances and points have to suffice for all consignees together. */
export function checkSupplies(call: Call<unknown>, drafts: OrderDraft[]) {
  const { world, account } = call
  // Lines of all drafts are pooled first. Two consignees with 2 pieces each need a stock of 4,
  // though either alone would pass with 3.
  const lines = drafts.flatMap((draft) => draft.lines)
  const isReplenishment = drafts.some(({ options }) => options.supplementOrderNo)
  const pieces = (matches: (line: OrderLine) => boolean) =>
    sum(lines.filter(matches), ({ qty }) => qty)
  for (const { skuId, goodsId } of lines) {
    const product = findProductOfSku(world, skuId)!
    const { stock } = product.skuList.find((sku) => sku.skuId === skuId)!
    if (stock < pieces((line) => line.skuId === skuId))
      throw new Refusal(`${product.title}库存不足`)
    // Stock is counted per SKU, but the purchase limit per product, across its SKUs.
    // Replenishments skip the limit and still need the stock.
    const blocker = limitBlocker(
      call,
      product,
      pieces((line) => line.goodsId === goodsId),
    )
    if (blocker && !isReplenishment) throw new Refusal(blocker)
  }
  // Read from the first draft only, so `drafts` must not be empty and all must share the same
  // discount.
  const { fullDiscountId } = drafts[0]!.options
  if (fullDiscountId)
    checkAllowance(
      world,
      account.uid,
      fullDiscountId,
      sum(lines, ({ qty }) => qty),
    )
  // Rounded after adding up the drafts, not one by one. An account without a points balance counts
  // as having 0.
  const points = roundPoints(sum(drafts, (draft) => draft.points ?? 0))
  if (points > (pointsOf(world, account.uid).bonusPoints ?? 0)) throw new Refusal('积分不足')
}
