/*
 * Prices a purchase product by product. `quoteFor` collects the items, sets aside those that can't
 * be bought, groups the rest by product and prices each group, then adds the reductions that
 * several products may share. Coupons and free shipping aren't part of the quote:
 * `freeShippingFor` works on finished goods, after the reductions have been filled in.
 */
import type { Insurance } from '@/service/cart'
import type { Call } from '../../gateway/call.ts'
import { cents, sum } from '../../money.ts'
import { freeShippingOf } from '../campaigns/campaigns.ts'
import type { Product } from '../catalogue/products.ts'
import { findBlocker } from './availability.ts'
import type { Destination } from './destination.ts'
import { freightPrice, freightRules } from './freight.ts'
import type { SkuFreight } from './freight.ts'
import { insuranceOf } from './insurance.ts'
import { amountOf, groupByProduct, partsOf, piecesOf } from './items.ts'
import type { Item } from './items.ts'
import { itemsOf } from './purchase-items.ts'
import { groupOf, orderDiscountOf, purchasePriced } from './purchase.ts'
import type { Purchase } from './purchase.ts'
import { applyReductions } from './reductions.ts'
import type { AppliedReduction } from './reductions.ts'

/** One product of a purchase, priced before the buyer's choices. Amounts are in cents. */
export interface Goods {
  product: Product
  items: Item[]
  /** The items as they are sent; only for a set do the two differ. */
  parts: Item[]
  /** Goods at a special price take no coupons, points or other discounts. */
  isDiscountable: boolean
  /**
   * For all pieces together, like the instant discount.
   */
  subsidy: number
  instantDiscount: number
  /** The price of the items, less the two above. */
  amount: number
  /**
   * Stays unset, with a saving of 0, until `addReductions` finds an offer for these goods.
   */
  reduction?: AppliedReduction
  reductionSaving: number
  /**
   * Has rules for the SKUs of `parts`, not of `items`.
   */
  freight: SkuFreight[]
  insurance?: Insurance
  exchanges: Goods[]
}

export interface Quote {
  purchase: Purchase
  to?: Destination
  goods: Goods[]
  unavailable: { item: Item; reason: string }[]
}

export const SUBSIDY_PER_PIECE = cents(30)
export const INSTANT_DISCOUNT_PER_PIECE = cents(20)

/**
 * The items must be of one product and at least one, because the first one's marks decide for the
 * whole group. An order discount belongs to the purchase, so it rules out other discounts for
 * goods taken along too.
 */
function priceGoods(
  call: Call<unknown>,
  purchase: Purchase,
  items: Item[],
  to?: Destination,
): Goods {
  const { product, points, saleNo, mainSkuId } = items[0]!
  const isDiscountable = !points && !saleNo && !mainSkuId && !orderDiscountOf(purchase)
  // Counts pieces, not items: two items of 2 and 1 pieces with the subsidy trait save 3 × 30 = 90
  // cents.
  const discount = (trait: string, perPiece: number) =>
    isDiscountable && product.traits.includes(trait) ? perPiece * piecesOf(items) : 0
  const subsidy = discount('subsidy', SUBSIDY_PER_PIECE)
  const instantDiscount = discount('instantDiscount', INSTANT_DISCOUNT_PER_PIECE)
  const parts = items.flatMap((item) => partsOf(call.world, item))
  const skuIds = parts.map(({ sku }) => sku.skuId)
  // Exchange goods are grouped across all items of the product and priced as goods of their own.
  // Their `mainSkuId` keeps them from being discountable.
  const exchanges = groupByProduct(items.flatMap((item) => item.exchanges ?? []))
  return {
    product,
    items,
    parts,
    isDiscountable,
    subsidy,
    instantDiscount,
    amount: amountOf(items) - subsidy - instantDiscount,
    reductionSaving: 0,
    freight: freightRules(product, skuIds, to, Boolean(groupOf(purchase))),
    insurance: insuranceOf(product),
    exchanges: exchanges.map((own) => priceGoods(call, purchase, own, to)),
  }
}

/**
 * Runs after all goods are priced, since one reduction may be divided over several products. Goods
 * taken along neither count towards it nor get a share.
 */
function addReductions(goods: Goods[]) {
  const joining = goods.filter((one) => one.isDiscountable && !one.items[0]!.takeAlong)
  for (const reduction of applyReductions(joining.map(({ items }) => items))) {
    for (const { items, saving } of reduction.shares) {
      // Matched by identity, so `applyReductions` has to hand back the very arrays it was given.
      const own = joining.find((one) => one.items === items)!
      Object.assign(own, { reduction, reductionSaving: saving })
    }
  }
}

/** Prices a purchase for one consignee, or for none while the user has no address. */
export function quoteFor(call: Call<unknown>, purchase: Purchase, to?: Destination): Quote {
  // Filled as a side effect of `keepAvailable`.
  const unavailable: Quote['unavailable'] = []
  const keepAvailable = (items: Item[]): Item[] =>
    items.flatMap((item) => {
      // Exchange goods are checked in a call of their own, with only their fellow exchange goods
      // as the list.
      const reason = findBlocker(call, item, items, to)
      if (reason) unavailable.push({ item, reason })
      // An unavailable main item drops out with its exchange goods, which then aren't reported
      // separately.
      return reason ? [] : { ...item, exchanges: keepAvailable(item.exchanges ?? []) }
    })

  const items = keepAvailable(itemsOf(call, purchase))
  // Comes after the lookup, so an invalid purchase is refused before campaigns check it.
  purchasePriced.emit(call.world, call.account, purchase)
  const goods = groupByProduct(items).map((own) => priceGoods(call, purchase, own, to))
  addReductions(goods)
  return { purchase, to, goods, unavailable }
}

export const pointsPriceOf = ({ items }: Goods) => sum(items, ({ points, qty }) => points * qty)

/** The freight that the free-shipping offer saves. Its threshold counts after all discounts. */
export function freeShippingFor(goods: Goods, couponValue: number, isTransfer: boolean) {
  // Goods at a special price never qualify, and without freight to save there is no offer either.
  const offer = goods.isDiscountable ? freeShippingOf(goods.product) : undefined
  const saving = freightPrice(goods.freight, isTransfer ? 'transfer' : 'direct')
  // Goods of 10000 cents with a reduction of 1000 and a coupon of 500 count as 8500, which meets a
  // threshold of 85 yuan but not one of 90.
  const spent = goods.amount - goods.reductionSaving - couponValue
  return offer && saving && spent >= cents(offer.threshold) ? { id: offer.id, saving } : undefined
}
