import { reactive, shallowRef } from 'vue'
import { preselectSkus } from '@/components/cart/preselection'
import { usePage } from '@/kit/pages/own-page'
import { relaunch, topPage } from '@/kit/pages/stack'
import { sleep } from '@/kit/timers'
import { addToCart } from '@/service/cart'
import { comouteAmount } from '@/service/full-discount'
import type { BuySkuInfo, FullDiscountAmount } from '@/service/full-discount'
import { login } from '@/service/user/app'
import { newestRun } from '@/utils/newest-run'

/** Time to read why the entry SKU could not be added. */
const REFUSAL_MS = 600

/** One entry for each SKU. The id of a SKU from a query is a string. */
function withSku(skus: BuySkuInfo[], added: BuySkuInfo): BuySkuInfo[] {
  const same = skus.find(({ skuId }) => String(skuId) === String(added.skuId))
  if (!same) return [...skus, added]
  return skus.map((sku) => (sku === same ? { ...sku, num: sku.num + added.num } : sku))
}

/** The SKUs added on the page and the one that the user came with, and what they cost together. */
export function useBasket(fullDiscountId: number | undefined, entry?: BuySkuInfo) {
  const amount = shallowRef<FullDiscountAmount>({})
  const page = usePage()!
  let added: BuySkuInfo[] = []
  let isEntryInCart = false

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

  /** The other SKUs are in the cart already. */
  async function addEntry() {
    if (!entry || isEntryInCart) return
    try {
      await addToCart({ skuId: Number(entry.skuId), nums: entry.num })
      isEntryInCart = true
    } catch {
      await sleep(REFUSAL_MS)
    }
  }

  async function openCart() {
    await login()
    await addEntry()
    if (page !== topPage()) return
    preselectSkus(skus().map(({ skuId }) => skuId))
    await relaunch('/pages/index/index?whichPage=cartRef')
  }

  return reactive({ amount, skus, compute, add, openCart })
}
