import { timestamp } from '@/framework/utils/timestamp'
import { getProductDetail, SALE_STATUS } from '@/service/product'
import type { ProductSku } from '@/service/product'
import { readAmount } from '@/utils/amount'
import { serverClock } from '@/utils/server-time'
import { loadSkus, SkuTable } from '@/utils/sku'
import type { PurchaseProduct, SkuSelection } from '@/utils/sku'
import type { BuyPopupOptions } from './options'

export interface Purchase {
  product: PurchaseProduct
  table: SkuTable
  selection: SkuSelection
}

export const goodsIdOf = ({ goodsId, productId }: PurchaseProduct) => goodsId ?? productId!

/** A page scoped to a variant sells only that variant. */
export const fixedSelection = ({ selectedAttr, selectedAttrId }: PurchaseProduct): SkuSelection =>
  selectedAttr && selectedAttrId ? { [selectedAttr.id]: selectedAttrId } : {}

/** Loads the product and SKUs that the options lack. `undefined` when there are no SKUs to offer. */
export async function preparePurchase(options: BuyPopupOptions): Promise<Purchase | undefined> {
  const given = options.product ?? (await getProductDetail(options.productId!))
  const { skuInfo, prices } = options.skuInfo
    ? { skuInfo: options.skuInfo }
    : ((await loadSkus(goodsIdOf(given), options)) ?? {})
  if (!skuInfo) return

  const skus = skuInfo.skuList.filter(hasPrice(options.changeSkuPriceLimit))
  const table = new SkuTable(skuInfo.attrList, skus)
  const singleLimit = limitOf(given, options)
  const product = { ...given, ...saleUntil(given, options), ...prices, singleLimit }
  return { product, table, selection: firstSelection(table, product, options.properties) }
}

const limitOf = ({ singleLimit }: PurchaseProduct, { maxNums }: BuyPopupOptions) =>
  maxNums ? Math.min(maxNums, Number(singleLimit) || maxNums) : singleLimit

/** The sale of the sheet ends with the product's or with the campaign, whichever is first. */
function saleUntil({ endTime: saleEnd, status }: PurchaseProduct, options: BuyPopupOptions) {
  const campaignEnd = options.endTime ? timestamp(options.endTime) : NaN
  if (campaignEnd <= serverClock.time) return { status: SALE_STATUS.OFF_SALE }
  return { status, endTime: campaignEnd < (saleEnd || Infinity) ? campaignEnd : saleEnd }
}

/** The limit is an amount divided by a quantity, so it may have a rounding error. */
const hasPrice = (limit?: number) => (sku: ProductSku) =>
  !limit || Math.abs((readAmount(sku.price) ?? NaN) - limit) < 1e-6

function firstSelection(table: SkuTable, product: PurchaseProduct, properties?: string) {
  const { openSkuChangeId } = product
  const selection = {
    ...fixedSelection(product),
    ...(properties ? table.selectionOf(properties) : table.firstSelection()),
  }
  return openSkuChangeId ? table.complete(selection, openSkuChangeId) : selection
}
