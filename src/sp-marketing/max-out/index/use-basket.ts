import { reactive, shallowRef } from 'vue'
import { comouteAmount } from '@/service/full-discount'
import type { BuySkuInfo, FullDiscountAmount } from '@/service/full-discount'
import { newestRun } from '@/utils/newest-run'

/** One entry for each SKU. The id of a SKU from a query is a string. */
function withSku(skus: BuySkuInfo[], added: BuySkuInfo): BuySkuInfo[] {
  const same = skus.find(({ skuId }) => String(skuId) === String(added.skuId))
  if (!same) return [...skus, added]
  return skus.map((sku) => (sku === same ? { ...sku, num: sku.num + added.num } : sku))
}

/** The SKUs added on the page and the one that the user came with, and what they cost together. */
export function useBasket(fullDiscountId: number | undefined, entry?: BuySkuInfo) {
  const amount = shallowRef<FullDiscountAmount>({})
  let added: BuySkuInfo[] = []

  const skus = () => (entry ? withSku(added, entry) : added)

  async function compute() {
    const isNewest = newestRun(amount, 'compute')
    const answer = await comouteAmount({ buySkuInfos: skus(), fullDiscountId }).catch(() => null)
    if (answer && isNewest()) amount.value = answer
  }

  function add(sku: BuySkuInfo) {
    added = withSku(added, sku)
    return compute()
  }

  return reactive({ amount, skus, compute, add })
}
