import { SALE_STATUS } from '@/service/product'
import type { ExchangePurchase } from '@/service/product'

/** The cart line that the goods are picked for, as the cart passes it. */
export interface ExchangeLine {
  image?: string
  title?: string
  nums?: number
  price?: number
  status?: number
  multipleNum?: number | null
  singleLimit?: number | null
  promotionActivityVo?: ExchangePurchase
}

/** Why the line can't be ordered as it is. */
export function settleRefusal({ status, multipleNum, ...line }: ExchangeLine) {
  const nums = Number(line.nums) || 0
  const singleLimit = Number(line.singleLimit)
  if (status === SALE_STATUS.UPCOMING) return '该商品未开售'
  if (nums % (Number(multipleNum) || 1)) return `该商品 ${multipleNum}倍起卖。请返回购物车修改数量`
  if (singleLimit && nums > singleLimit)
    return `该商品单次限购${singleLimit}个，请返回购物车修改数量`
}
