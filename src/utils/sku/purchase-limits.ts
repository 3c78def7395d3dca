import { LIMIT_NUM_TYPE } from '@/service/product/codes'
import type { PurchaseProduct } from './chosen-sku'

/**
 * The reason why this quantity cannot be bought directly, if any. The cart accepts any quantity.
 */
export function quantityRefusal(product: PurchaseProduct, nums: number): string | undefined {
  const { purchaseLimit = 0, buyNum = 0, limitNum = 1, limitNumType, multipleNum } = product
  if (purchaseLimit > 0 && Number(buyNum) + nums > purchaseLimit) {
    return `您已超过最大限购数${purchaseLimit}件`
  }
  if (nums < limitNum) {
    const scope = limitNumType === LIMIT_NUM_TYPE.ALL_SKUS ? '任意规格' : '同一规格'
    return `${scope}${limitNum}件起购，支持购物车凑单购买！`
  }
  if (nums % (multipleNum || 1)) return `${multipleNum}倍起卖，支持购物车凑单购买！`
}
