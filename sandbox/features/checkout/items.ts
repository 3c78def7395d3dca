import type { ProductSku } from '@/service/product'
import { Refusal } from '../../gateway/call.ts'
import { cents, sum } from '../../money.ts'
import type { World } from '../../world.ts'
import { findProductOfSku } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'

/** Some pieces of one SKU. */
export interface Item {
  product: Product
  sku: ProductSku
  qty: number
  /** Of one piece, in cents and in points. */
  price: number
  points: number
  cartId?: number
  saleNo?: string
  /** A `TAKE_ALONG_TYPE`, and the product that the item is taken along with. */
  takeAlong?: { type: number; mainGoodsId: number }
  /** The exchange goods bought with this item, and for those the SKU of this item. */
  exchanges?: Item[]
  mainSkuId?: number
}

/** The SKUs that a set is packed from, by the set's SKU. They are sold as merged goods. */
const sets: Record<number, number[]> = { 141301: [141001, 141002] }

export function findItem(world: World, skuId: number, qty: number): Item {
  const product = findProductOfSku(world, skuId)
  if (!product) throw new Refusal('商品不存在')
  if (!Number.isInteger(qty) || qty < 1) throw new Refusal('请输入正确的数量')
  const sku = product.skuList.find((one) => one.skuId === skuId)!
  const terms = sku.skuPointsInfo
  if (!terms) return { product, sku, qty, price: cents(sku.price), points: 0 }
  const price = product.traits.includes('pointsAndMoney') ? cents(terms.price!) : 0
  return { product, sku, qty, price, points: terms.discountPoints! }
}

export const isSet = ({ sku }: Item) => sku.skuId in sets

/** The SKUs that are sent: the item itself, or the parts of a set at equal shares of its price. */
export function partsOf(world: World, item: Item): Item[] {
  const skuIds = sets[item.sku.skuId]
  if (!skuIds) return [item]
  const price = item.price / skuIds.length
  return skuIds.map((skuId) => ({
    ...findItem(world, skuId, item.qty),
    price,
    cartId: item.cartId,
  }))
}

export const amountOf = (items: Item[]) => sum(items, ({ price, qty }) => price * qty)

export const piecesOf = (items: Item[]) => sum(items, ({ qty }) => qty)

export function groupByProduct(items: Item[]): Item[][] {
  const ids = new Set(items.map(({ product }) => product.id))
  return [...ids].map((id) => items.filter(({ product }) => product.id === id))
}
