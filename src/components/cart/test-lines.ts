/*
 * Builds sample cart lines, a promotion pick and grouped carts, where goods and SKU ids follow
 * from a line's id.
 */
import type { CartGroup, CartLine } from '@/service/cart'
import type { PromotionPick } from '@/service/product'

export const line = (id: number, rest: Partial<CartLine> = {}): CartLine => ({
  id,
  goodsId: 10 * id,
  skuId: 100 * id,
  title: `商品${id}`,
  price: 100,
  nums: 1,
  totalAmt: 100,
  status: 30,
  startTime: 0,
  endTime: 0,
  ...rest,
})

/** Something taken along with a line. */
export const pick: PromotionPick = {
  goodsId: 90,
  skuId: 91,
  title: '草帽',
  price: 9.9,
  nums: 2,
  stock: 5,
  properties: '1',
  propertiesName: '小号',
}

/**
 * Names only two groups; a third would have an undefined `classification`. Lines are copied, so
 * the ones passed in stay unchanged.
 */
export const cartOf = (...groups: CartLine[][]): CartGroup[] =>
  groups.map((lines, index) => ({
    classification: '甲乙'[index]!,
    classificationType: index + 1,
    cartDetailList: lines.map((one) => ({ ...one, _groupIdx: index })),
  }))
