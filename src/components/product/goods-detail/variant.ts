/*
 * Narrows a product's SKU data to one value of its main attribute and picks one SKU per picture
 * for the chips. The narrowed prices are recomputed from the remaining SKUs.
 */
import type { PriceRange, ProductSku, SkuInfo } from '@/service/product'
import { readAmount } from '@/utils/amount'
import type { RawAmount } from '@/utils/amount'
import { firstInStock } from '@/utils/sku'

/** The title, prices and SKUs of one value of the main attribute. */
export function variantOf({ attrList, skuList }: SkuInfo, valueId: number) {
  const selectedAttr = attrList.find(({ mainAttr }) => mainAttr === 1)
  const value = selectedAttr?.values.find(({ id }) => id === valueId)
  const skus = skuList.filter(({ attributes }) => attributes?.some(({ id }) => id === valueId))
  // An unknown value, or one without SKUs, gives `undefined`, and the loader falls back to the
  // whole product.
  if (!value || !skus.length) return
  return {
    product: {
      title: value.value,
      ...priceRange(skus),
      selectedAttrId: valueId,
      selectedAttr,
    },
    skuInfo: { attrList, skuList: skus },
  }
}

const priceRange = (skus: ProductSku[]): PriceRange => ({
  ...rangeOf(
    skus.map(({ price }) => price),
    (price, maxPrice) => ({ price, maxPrice }),
  ),
  ...rangeOf(
    skus.map(({ marketPrice }) => marketPrice),
    (marketPrice, maxMarketPrice) => ({ marketPrice, maxMarketPrice }),
  ),
})

/** Hidden prices are skipped; when all are hidden, the product's own range stays. */
function rangeOf(amounts: RawAmount[], toRange: (lowest: number, highest: number) => PriceRange) {
  // Prices of 30, hidden and 10 give 10 as the lowest and 30 as the highest.
  const known = amounts.map(readAmount).filter((amount) => amount !== undefined)
  return known.length ? toRange(Math.min(...known), Math.max(...known)) : {}
}

/**
 * Pictures keep the order of their first appearance. Each comes from the list itself, so its group
 * is never empty.
 */
export const distinctByThumb = (skus: ProductSku[]) =>
  [...new Set(skus.map(({ thumb }) => thumb))].map((picture) =>
    firstInStock(skus.filter(({ thumb }) => thumb === picture))!,
  )
