import type { OrderDetail, OrderLine } from '@/service/order'
import { getProductDetail, getProductSkuInfo } from '@/service/product'
import { readAmount } from '@/utils/amount'

/** Returns a look-up of the lines' market prices. A failed request only leaves the price unknown. */
export function marketPrices({ productId }: OrderDetail) {
  const ofOrder = productId
    ? getProductDetail(productId)
        .then(({ goodsId }) => getProductSkuInfo(goodsId))
        .catch(() => undefined)
    : undefined

  return async (line: OrderLine) => {
    const info = await (ofOrder ?? getProductSkuInfo(line.productId).catch(() => undefined))
    return readAmount(info?.skuList?.find(({ skuId }) => skuId === line.skuId)?.marketPrice)
  }
}
