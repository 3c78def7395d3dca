import { readConfirmQuery } from '@/components/order/confirm-query'
import type { PageQuery } from '@/kit/pages/address'
import type { ReplenishmentLine, ShoppingCartEntry } from '@/service/cart'
import { POINTS_DEDUCTION_TYPE } from '@/service/product'
import { readAmount } from '@/utils/amount'
import { readQuantity } from '@/utils/quantity'

function readList<Entry>(json?: string): Entry[] {
  try {
    const list: unknown = JSON.parse(json || '[]')
    return Array.isArray(list) ? list : []
  } catch {
    return []
  }
}

function readKind({ giftNo, integralId, skuId, cartIds, nums, isReplenishmentFlag }: PageQuery) {
  if (giftNo) return 'gift'
  if (integralId) return 'pointsStore'
  if (skuId) return readQuantity(nums) ? 'goods' : 'badQuantity'
  if (cartIds) return 'goods'
  return isReplenishmentFlag ? 'replenishment' : 'nothing'
}

export type Purchase = ReturnType<typeof readPurchase>

/** What the page's query says is being bought. Fields that are only passed on stay in `query`. */
export function readPurchase(encoded: PageQuery) {
  const query = readConfirmQuery(encoded)
  return {
    query,
    kind: readKind(query),
    cartIds: query.cartIds?.split(',') ?? [],
    shoppingCartList: readList<ShoppingCartEntry>(query.shoppingCartList),
    /** With the quantities that may be ordered again at most. */
    replenishedLines: readList<ReplenishmentLine>(query.skuInfoList),
    materialId: readAmount(query.materialId),
    groupBuyActId: readAmount(query.groupBuyActId),
    subGroupIndex: readAmount(query.subGroupIndex),
    isPointsOnly: Number(query.pointsDeductionType) === POINTS_DEDUCTION_TYPE.POINTS_ONLY,
    /** The order is paid on this page instead of at the cashier. */
    isDirect: query.isDirect === '1',
    isNewProduct: query.zaksource === 'newProduct',
  } as const
}
