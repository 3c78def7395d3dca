import { reactive } from 'vue'
import { comouteAmount } from '@/service/cart'
import type { CartDiscountSummary, CartLine } from '@/service/cart'
import { newestRun } from '@/utils/newest-run'

interface DiscountOptions {
  selectedLines: () => CartLine[]
  /** No summary is requested for quantities that the back end may still refuse. */
  isSaving: () => boolean
}

/** The full-reduction summary of the selected lines. A failed request keeps the previous one. */
export function useDiscount({ selectedLines, isSaving }: DiscountOptions) {
  const discount = reactive({ summary: {} as CartDiscountSummary, onDiscountDetail })

  async function onDiscountDetail(): Promise<void> {
    if (isSaving()) return
    const isNewest = newestRun(discount, 'summary')
    const buySkuInfos = selectedLines().map(({ nums: num, goodsId, skuId, totalAmt }) => {
      return { num, goodsId, skuId, totalAmt }
    })
    const summary = buySkuInfos.length
      ? await comouteAmount({ buySkuInfos }).catch(() => discount.summary)
      : {}
    if (isNewest()) discount.summary = summary ?? {}
  }

  return discount
}
