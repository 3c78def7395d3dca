import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { findProduct } from './products.ts'

/** Some endpoints name the same id `goodsId`, others `productId`. */
export type ProductCall = Call<{ goodsId: string; productId?: string }>

export function requireProduct({ world, fields }: ProductCall) {
  const product = findProduct(world, Number(fields.goodsId ?? fields.productId))
  if (!product) throw new Refusal('商品不存在')
  return product
}

/** A product's campaigns are among its traits. */
export const isPartOf = (call: ProductCall, campaign: string) =>
  requireProduct(call).traits.includes(campaign)
