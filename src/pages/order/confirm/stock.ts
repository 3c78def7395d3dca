import { $toast } from '@/framework/utils/common'
import { queryStock } from '@/service/cart'
import { wasLost } from '@/utils/offer-records'
import type { Checkout } from './use-checkout'

/** Resolves with whether the stock suffices; otherwise it has told the user what is short. */
export async function checkStock({ pricing }: Checkout): Promise<boolean> {
  const { first, second } = pricing
  // The order may exist and have taken the last pieces. The back end knows by its token.
  if (wasLost(first)) return true
  const skus = first.goodsList.flatMap((goods) => goods.skus)
  const copies = second.goodsList.length ? 2 : 1
  const buySkus = skus.map(({ skuId, qty }) => ({ skuId, num: qty * copies }))

  const answer = await queryStock({ buySkus })
  if (answer?.allStockEnough) return true

  const shortIds = answer?.skuList?.map(({ skuId }) => skuId) ?? []
  if (skus.length === 1 && !first.info?.disabledGoods?.length && shortIds.length) {
    for (const sku of [...skus, ...second.goodsList.flatMap((goods) => goods.skus)]) {
      sku.isLowStock = shortIds.includes(sku.skuId)
    }
    void $toast('商品库存不足')
  } else {
    void $toast('部分商品库存不足，请确认信息后重新提交订单')
    pricing.reloadBoth()
  }
  return false
}
