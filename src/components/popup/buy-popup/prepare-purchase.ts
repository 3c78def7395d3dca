import { markRaw } from 'vue'
import { getProductDetail } from '@/service/product'
import type { ProductSku } from '@/service/product'
import { loadSkus, SkuTable } from '@/utils/sku'
import type { PurchaseProduct, SkuSelection } from '@/utils/sku'
import type { BuyPopupOptions } from './options'

/** Thousands of SKUs that never change need nobody to watch them. */
const makeTable = (...parts: ConstructorParameters<typeof SkuTable>) =>
  markRaw(new SkuTable(...parts))

export interface Purchase {
  product: PurchaseProduct
  table: ReturnType<typeof makeTable>
  selection: SkuSelection
}

export const goodsIdOf = ({ goodsId, productId }: PurchaseProduct) => goodsId ?? productId!

/** A page that shows one value of an attribute sells only that one. */
export const fixedSelection = ({ selectedAttr, selectedAttrId }: PurchaseProduct): SkuSelection =>
  selectedAttr && selectedAttrId ? { [selectedAttr.id]: selectedAttrId } : {}

export const emptyPurchase = (): Purchase => ({
  product: {},
  table: makeTable([], []),
  selection: {},
})

/** Loads what the options leave open; nothing when the product cannot be offered. */
export async function preparePurchase(options: BuyPopupOptions): Promise<Purchase | undefined> {
  const given = options.product ?? (await getProductDetail(options.productId!))
  const { skuInfo, prices } = options.skuInfo
    ? { skuInfo: options.skuInfo }
    : ((await loadSkus(goodsIdOf(given), options)) ?? {})
  if (!skuInfo) return

  const skus = skuInfo.skuList.filter(hasPrice(options.changeSkuPriceLimit))
  const table = makeTable(skuInfo.attrList, skus)
  const product = { ...given, ...prices }
  return { product, table, selection: firstSelection(table, product, options.properties) }
}

/** The limit is an amount divided by a quantity, and so may miss the price by a hair. */
const hasPrice = (limit?: number) => (sku: ProductSku) =>
  !limit || Math.abs(sku.price - limit) < 1e-6

function firstSelection(table: SkuTable, product: PurchaseProduct, properties?: string) {
  const { openSkuChangeId } = product
  const selection = {
    ...fixedSelection(product),
    ...(properties ? table.selectionOf(properties) : table.firstSelection()),
  }
  return openSkuChangeId ? table.complete(selection, openSkuChangeId) : selection
}
