import type { CartSettleQuery } from '@/components/order/confirm-query'
import type { CartLine, ShoppingCartEntry } from '@/service/cart'
import { SALE_STATUS } from '@/service/product'
import { hasPicks } from './selection'

/** Why the lines cannot be ordered together, apart from their groups. */
export function settleRefusal(lines: CartLine[]): string | undefined {
  if (!lines.length) return '请先勾选商品'
  if (lines.filter(({ isHaitao }) => isHaitao).length > 1) return '多个跨境商品不可合并付款'
  if (lines.some(({ status }) => status === SALE_STATUS.UPCOMING)) return '包含未开售商品无法结算'
}

const toEntry = ({ id, promotionGoods, promotionActivityVo }: CartLine): ShoppingCartEntry => ({
  cartId: id,
  ...(promotionGoods && {
    promotionId: promotionActivityVo?.id,
    promotionSkuList: promotionGoods.map(({ nums, skuId }) => ({ nums, skuId })),
  }),
})

/** Empty when no line has picks: the back end then needs only the line ids. */
export const settleEntries = (lines: CartLine[]): ShoppingCartEntry[] =>
  lines.some(hasPicks) ? lines.map(toEntry) : []

export const settleQuery = (lines: CartLine[]): CartSettleQuery => ({
  cartIds: lines.map(({ id }) => id).join(','),
  goodIds: lines.map(({ goodsId }) => goodsId).join(','),
  skuIds: lines.map(({ skuId }) => skuId).join(','),
  shoppingCartList: JSON.stringify(settleEntries(lines)),
})
