import { reactive } from 'vue'
import { $back, $setPrePageData } from '@/framework/utils/common'
import { pageBelow } from '@/kit/pages/stack'
import type { ProductSku } from '@/service/product'
import type { DetailParams } from './options'

/** Who receives the SKU in choose-SKU mode: the page below, or the half-screen host. */
export interface SkuReceiver {
  choose(sku: ProductSku, close: boolean): void
  tick(): void
}

export const pageBelowReceiver: SkuReceiver = {
  choose(sku, close) {
    const below = pageBelow()
    if (!below) return console.error('there is no page to take the SKU')
    void below.call('confirmChangeSku', sku)
    if (close) void $back()
  },
  tick: () => $setPrePageData('onSelectSku'),
}

interface Inputs {
  params: DetailParams
  skus: () => ProductSku[]
  receiver: () => SkuReceiver
}

/** The SKU picked on the page. It is written to `params.skuId`, which a host may also set. */
export function useSkuChoice({ params, skus, receiver }: Inputs) {
  const choice = reactive({
    /** Only a SKU that the user has picked joins the banner. */
    bannerSku: undefined as ProductSku | undefined,
    choose,
    tick: () => receiver().tick(),
  })

  function choose(skuId: number, close = false) {
    const sku = skus().find((one) => one.skuId === skuId)
    if (!sku) return
    params.skuId = skuId
    choice.bannerSku = { ...sku } // a new object: the banner also returns to the same SKU
    if (params.isChooseSku) receiver().choose(sku, close)
  }

  return choice
}
