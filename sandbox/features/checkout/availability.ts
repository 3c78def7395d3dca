/*
 * Finds the first reason why an item can't be bought and returns it as the message for the
 * shopper; undefined means that it can be bought. `findBlocker` joins its checks with `??`, so
 * their order decides which message wins when several apply. A replenishment leaves early, after
 * the overseas rule and with stock as its one other check.
 */
import { LIMIT_NUM_TYPE, SALE_STATUS } from '@/service/product/codes'
import type { Call } from '../../gateway/call.ts'
import { saleStatus } from '../catalogue/products.ts'
import { traitFields } from '../catalogue/rows.ts'
import type { Destination } from './destination.ts'
import { partsOf, piecesOf } from './items.ts'
import type { Item } from './items.ts'
import { buyerBlocker, limitBlocker } from './purchase-checks.ts'

function saleBlocker({ now, account }: Call<unknown>, { product, points, cartId }: Item) {
  const status = saleStatus(product, now)
  if (status === SALE_STATUS.OFF_SALE) return '商品已下架'
  if (status === SALE_STATUS.UPCOMING) return '商品还未开售'
  if (points && cartId) return '积分商品请单独兑换'
  return traitFields(product).invisibleTip ?? buyerBlocker(account, product)
}

function quantityBlocker({ product, qty }: Item, pieces: number) {
  const { singleLimit, limitNum = 1, limitNumType, multipleNum = 1 } = traitFields(product)
  if (singleLimit && pieces > singleLimit) return `单次限购${singleLimit}件`
  // With `EACH_SKU` the minimum holds for this item alone, otherwise for the product's pieces
  // together. With a minimum of 3, two SKUs of 2 pieces pass together (4) but fail one by one (2).
  if ((limitNumType === LIMIT_NUM_TYPE.EACH_SKU ? qty : pieces) < limitNum) {
    return `${limitNum}件起购`
  }
  if (pieces % multipleNum) return `${multipleNum}倍起卖`
}

function stockBlocker({ world }: Call<unknown>, item: Item) {
  // An item can consist of several parts, and the scarcest one decides.
  const stock = Math.min(...partsOf(world, item).map(({ sku }) => sku.stock))
  if (stock < item.qty) return stock > 0 ? `库存不足，仅剩${stock}件` : '商品已售罄'
}

/** Why an item of a purchase can't be bought. Quantity rules count all SKUs of its product. */
export function findBlocker(call: Call<unknown>, item: Item, items: Item[], to?: Destination) {
  const { product } = item
  if (to?.isOverseas && traitFields(product).isHaitao) return '跨境商品不支持海外集运'
  // A replenishment repeats a purchase that has passed the other checks, even if the sale is over.
  if (item.saleNo) return stockBlocker(call, item)
  const pieces = piecesOf(items.filter((one) => one.product.id === product.id))
  return (
    saleBlocker(call, item) ??
    stockBlocker(call, item) ??
    limitBlocker(call, product, pieces) ??
    quantityBlocker(item, pieces)
  )
}
