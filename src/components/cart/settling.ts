import type { CartSettleQuery } from '@/components/order/confirm-query'
import type { CartLine, ShoppingCartEntry } from '@/service/cart'
import { hasPicks } from './selection'

/** Why these lines cannot become one order, whatever groups they belong to. */
export function settleRefusal(lines: CartLine[]): string | undefined {
  if (!lines.length) return '请先勾选商品'
  if (lines.filter(({ isHaitao }) => isHaitao === 1).length > 1) return '多个跨境商品不可合并付款'
  if (lines.some(({ status }) => status === 20)) return '包含未开售商品无法结算'
}

const describeEntry = ({
  id,
  promotionGoods,
  promotionActivityVo,
}: CartLine): ShoppingCartEntry => ({
  cartId: id,
  ...(promotionGoods && {
    promotionId: promotionActivityVo?.id,
    promotionSkuList: promotionGoods.map(({ nums, skuId }) => ({ nums, skuId })),
  }),
})

/** Nothing when no goods are taken along: the ids of the lines say it all then. */
export const settleEntries = (lines: CartLine[]): ShoppingCartEntry[] =>
  lines.some(hasPicks) ? lines.map(describeEntry) : []

export const settleQuery = (lines: CartLine[]): CartSettleQuery => ({
  cartIds: lines.map(({ id }) => id).join(','),
  goodIds: lines.map(({ goodsId }) => goodsId).join(','),
  skuIds: lines.map(({ skuId }) => skuId).join(','),
  shoppingCartList: JSON.stringify(settleEntries(lines)),
})
