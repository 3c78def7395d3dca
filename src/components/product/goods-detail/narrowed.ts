import type { PriceRange, ProductSku, SkuInfo } from '@/service/product'

/** What is left of a product when its page shows only one value of the main attribute. */
export function narrow({ attrList, skuList }: SkuInfo, valueId: number) {
  const selectedAttr = attrList.find(({ mainAttr }) => mainAttr === 1)
  const value = selectedAttr?.values.find(({ id }) => id === valueId)
  const skus = skuList.filter(({ attributes }) => attributes?.some(({ id }) => id === valueId))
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

/** Amounts that are kept back say nothing. */
function rangeOf(
  amounts: (number | undefined)[],
  describe: (lowest: number, highest: number) => PriceRange,
) {
  const known = amounts.filter((amount) => amount !== undefined)
  return known.length ? describe(Math.min(...known), Math.max(...known)) : {}
}

/** One SKU for each picture. */
export const differentPictures = (skus: ProductSku[]) =>
  skus.filter(({ thumb }, index) => skus.findIndex((sku) => sku.thumb === thumb) === index)
