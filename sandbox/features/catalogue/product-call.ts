import { findProduct } from './products.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'

/** Some endpoints call the id of the goods that of the product. */
export type ProductCall = Call<{ goodsId: string; productId?: string }>

export function demandProduct({ world, fields }: ProductCall) {
  const product = findProduct(world, Number(fields.goodsId ?? fields.productId))
  if (!product) throw new Refusal('商品不存在')
  return product
}

/** Goods name their campaigns among their terms. */
export const isPartOf = (call: ProductCall, campaign: string) =>
  demandProduct(call).terms.includes(campaign)
