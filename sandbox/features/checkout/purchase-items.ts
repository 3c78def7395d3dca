/*
 * Turns a purchase request into priced items, or throws a `Refusal` when the request doesn't match
 * the offers, the cart or earlier orders. Each kind of purchase has its own builder, which looks
 * the SKUs up and adds the marks, such as `mainSkuId` or `saleNo`, that pricing later reads. Goods
 * to take along come last, since they are checked against the main items.
 */
import type { ShoppingCartEntry } from '@/service/cart'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { cents } from '../../money.ts'
import { requireRunning } from '../campaigns/schedule.ts'
import { cartLines } from '../cart/cart-lines.ts'
import { exchangeOf, requireCartExchange } from '../exchanges/cart-exchanges.ts'
import { exchangePrice } from '../exchanges/exchange-offer.ts'
import type { ExchangeOffer } from '../exchanges/exchange-offer.ts'
import { requireOrderDiscount } from '../exchanges/order-discounts.ts'
import { paidOrdersOf } from '../orders/bought.ts'
import { amountOf, findItem, piecesOf } from './items.ts'
import type { Item } from './items.ts'
import type { Purchase } from './purchase.ts'
import { takeAlongItem } from './take-along.ts'

type Kind<Name> = Extract<Purchase, { kind: Name }>

/**
 * An order discount replaces the price of the one item; without its id the item keeps the price it
 * was found with.
 */
function directItem({ world }: Call<unknown>, purchase: Kind<'direct'>): Item {
  const { skuId, nums, orderDiscountId } = purchase
  const item = findItem(world, skuId, nums)
  return orderDiscountId ? atExchangePrice(requireOrderDiscount(orderDiscountId), item) : item
}

/**
 * Copies the item with the offer's price in cents, and refuses products outside the offer.
 */
function atExchangePrice(offer: ExchangeOffer, item: Item): Item {
  if (!offer.goodsIds.includes(item.product.id)) throw new Refusal('该商品不在换购范围内')
  return { ...item, price: cents(exchangePrice(offer, item.sku)) }
}

/**
 * The goods chosen with one cart line. The exchange must belong to that line's product and be
 * running, and that line alone has to reach `payAmount`: other lines of the cart don't count
 * towards it.
 */
function exchangeItems({ world }: Call<unknown>, main: Item, entry: ShoppingCartEntry): Item[] {
  if (!entry.promotionSkuList?.length) return []
  const exchange = requireCartExchange(entry.promotionId)
  const { id, payAmount, cap } = exchange
  if (exchangeOf(main.product)?.id !== id) throw new Refusal('该商品未参加换购')
  requireRunning(world, exchange, '换购')
  if (amountOf([main]) < cents(payAmount)) throw new Refusal(`满${payAmount}元才能换购`)
  const items = entry.promotionSkuList.map(({ skuId, nums }) => ({
    ...atExchangePrice(exchange, findItem(world, Number(skuId), Number(nums))),
    mainSkuId: main.sku.skuId,
  }))
  // The cap counts pieces over all chosen SKUs, so two SKUs with 2 pieces each break a cap of 3.
  if (piecesOf(items) > cap) throw new Refusal(`最多只能换购${cap}件商品`)
  return items
}

/**
 * SKU and quantity come from the stored cart line, not from the request, which only selects lines
 * and names their exchange goods.
 */
function cartItems(call: Call<unknown>, { entries }: Kind<'cart'>): Item[] {
  const cartIds = entries.map(({ cartId }) => Number(cartId))
  const lines = cartLines(call).filter(({ id }) => cartIds.includes(id))
  // A selected line that has left the cart makes the list shorter. So does an id sent twice, since
  // it matches a single line.
  if (lines.length < cartIds.length) throw new Refusal('购物车有变化，请刷新后重试')
  return lines.map(({ id, skuId, nums }) => {
    const item = { ...findItem(call.world, skuId, nums), cartId: id }
    // Lines come in the cart's order, so the request's entry is looked up by id and not by
    // position.
    return { ...item, exchanges: exchangeItems(call, item, entries[cartIds.indexOf(id)]!) }
  })
}

/** Goods are ordered again at the price that was paid for them. */
function replenishedItems({ world, account }: Call<unknown>, { lines }: Kind<'replenishment'>) {
  // Lines that nothing was paid for are dropped, as they give no price to repeat.
  const bought = paidOrdersOf(world, account.uid)
    .flatMap((order) => order.lines)
    .filter(({ paid }) => paid > 0)
  return lines.map(({ skuId, nums, saleNo }): Item => {
    const item = findItem(world, Number(skuId), Number(nums))
    // One earlier line has to cover the quantity by itself: two lines of 2 pieces don't allow 3.
    const line = bought.find((one) => one.skuId === item.sku.skuId && one.qty >= item.qty)
    if (!line) throw new Refusal('补单数量不能超过原订单')
    // The piece price is rounded to a whole cent: 1000 cents paid for 3 pieces give 333.
    return { ...item, price: Math.round(line.paid / line.qty), points: 0, saleNo }
  })
}

function mainItems(call: Call<unknown>, purchase: Purchase): Item[] {
  if (purchase.kind === 'direct') return [directItem(call, purchase)]
  return purchase.kind === 'cart' ? cartItems(call, purchase) : replenishedItems(call, purchase)
}

export function itemsOf(call: Call<unknown>, purchase: Purchase): Item[] {
  const items = mainItems(call, purchase)
  if (!items.length) throw new Refusal('请选择商品')
  // Picks are checked against the main items only, so one pick can't bring in another.
  const takenAlong = (purchase.takeAlong ?? []).map((pick) =>
    takeAlongItem(call.world, items, pick),
  )
  return [...items, ...takenAlong]
}
