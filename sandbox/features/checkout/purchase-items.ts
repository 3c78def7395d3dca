import type { ShoppingCartEntry } from '@/service/cart'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { cents } from '../../money.ts'
import { exchangeOf } from '../campaigns/campaigns.ts'
import { exchangeOffers, exchangePrice, orderDiscountOffers } from '../campaigns/exchange-prices.ts'
import { cartLines } from '../cart/cart-lines.ts'
import { paidOrdersOf } from '../orders/bought.ts'
import { amountOf, findItem } from './items.ts'
import type { Item } from './items.ts'
import type { Purchase } from './purchase.ts'
import { takeAlongItem } from './take-along.ts'

type Kind<Name> = Extract<Purchase, { kind: Name }>

function directItem({ world }: Call<unknown>, purchase: Kind<'direct'>): Item {
  const { skuId, nums, groupBuyActId, orderDiscountId } = purchase
  const item = findItem(world, skuId, nums)
  if (groupBuyActId && !item.product.traits.includes('groupBuy')) {
    throw new Refusal('该商品未参加拼团')
  }
  if (!orderDiscountId) return item
  const price = exchangePrice(orderDiscountOffers[orderDiscountId], item.product, item.sku)
  if (price === undefined) throw new Refusal('该商品不在换购范围内')
  return { ...item, price: cents(price) }
}

function exchangeItems({ world }: Call<unknown>, main: Item, entry: ShoppingCartEntry): Item[] {
  const promotion = exchangeOf(main.product)
  return (entry.promotionSkuList ?? []).map(({ skuId, nums }) => {
    if (promotion?.id !== Number(entry.promotionId)) throw new Refusal('换购活动已结束')
    const { id, payAmount = 0 } = promotion
    if (amountOf([main]) < cents(payAmount)) throw new Refusal(`满${payAmount}元才能换购`)
    const item = findItem(world, Number(skuId), Number(nums))
    const price = exchangePrice(exchangeOffers[id], item.product, item.sku)
    if (price === undefined) throw new Refusal('该商品不在换购范围内')
    return { ...item, price: cents(price), mainSkuId: main.sku.skuId }
  })
}

function cartItems(call: Call<unknown>, { entries }: Kind<'cart'>): Item[] {
  const cartIds = entries.map(({ cartId }) => Number(cartId))
  const lines = cartLines(call).filter(({ id }) => cartIds.includes(id))
  if (lines.length < cartIds.length) throw new Refusal('购物车有变化，请刷新后重试')
  return lines.map(({ id, skuId, nums }) => {
    const item = { ...findItem(call.world, skuId, nums), cartId: id }
    return { ...item, exchanges: exchangeItems(call, item, entries[cartIds.indexOf(id)]!) }
  })
}

/** Goods are ordered again at the price that was paid for them. */
function replenishedItems({ world, account }: Call<unknown>, { lines }: Kind<'replenishment'>) {
  const bought = paidOrdersOf(world, account.uid)
    .flatMap((order) => order.lines)
    .filter(({ paid }) => paid > 0)
  return lines.map(({ skuId, nums, saleNo }): Item => {
    const item = findItem(world, Number(skuId), Number(nums))
    const line = bought.find((one) => one.skuId === item.sku.skuId && one.qty >= item.qty)
    if (!line) throw new Refusal('补单数量不能超过原订单')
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
  const takenAlong = (purchase.takeAlong ?? []).map((pick) =>
    takeAlongItem(call.world, items, pick),
  )
  return [...items, ...takenAlong]
}
