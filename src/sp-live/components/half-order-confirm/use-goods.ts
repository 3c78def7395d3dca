import { ref } from 'vue'
import type { BuyPopupOptions } from '@/components/popup/buy-popup/options'
import { preparePurchase } from '@/components/popup/buy-popup/prepare-purchase'
import { useSkuSelection } from '@/components/popup/buy-popup/use-sku-selection'
import { logFailure } from '@/utils/debug-log'

/** Loads the product, and holds the choice of its SKU and quantity. */
export function useGoods(options: BuyPopupOptions) {
  const choice = useSkuSelection()
  const hasFailed = ref(false)

  async function load() {
    hasFailed.value = false
    const purchase = await preparePurchase(options).catch(
      (failure) => void logFailure('half-screen purchase: the product did not load', failure),
    )
    if (!purchase) return void (hasFailed.value = true)
    const { table } = purchase
    const selection = table.selectionOf(options.properties || (table.firstSku?.properties ?? ''))
    // With one SKU in the order, a minimum for all SKUs together is that SKU's minimum.
    const product = { ...purchase.product, limitNumType: undefined }
    choice.reset({ product, table, selection }, options.nums)
  }

  void load()
  return { choice, hasFailed, load }
}
