import { computed, reactive, ref } from 'vue'
import { $toast } from '@/framework/utils/common'
import { takeAlongBuy } from '@/service/cart'
import type { TakeAlongGoods, TakeAlongPick } from '@/service/cart'
import type { ProductSku } from '@/service/product'
import { logFailure } from '@/utils/debug-log'

interface Inputs {
  hasAddress: () => boolean
  /** Prices the order again, with the current `picks`. */
  reload: () => unknown
}

export type TakeAlong = ReturnType<typeof useTakeAlong>

/** The goods that are offered beside an order. One is shown, and can be ticked into the order. */
export function useTakeAlong({ hasAddress, reload }: Inputs) {
  const offers = ref<TakeAlongGoods[]>([])
  const current = ref<TakeAlongGoods>()
  const isChecked = ref(false)

  const picks = computed((): TakeAlongPick[] => {
    if (!current.value || !isChecked.value) return []
    const { type, skuId, takeAlongBuyMainGoodsId } = current.value
    return [{ nums: 1, qty: 1, souce: type, skuId, takeAlongBuyMainGoodsId }]
  })

  return reactive({
    offers,
    current,
    isChecked,
    picks,

    /** Both arguments are comma-separated ids of what is being bought. False after a failure. */
    async load(goodIds: string, skuIds: string) {
      try {
        offers.value = (await takeAlongBuy(goodIds, skuIds)) ?? []
        current.value = offers.value[0]
        return true
      } catch (failure) {
        logFailure('take-along: loading failed', failure)
        return false
      }
    },

    showNext() {
      const index = offers.value.findIndex(({ goodsId }) => goodsId === current.value?.goodsId)
      current.value = offers.value[(index + 1) % offers.value.length]
      if (!isChecked.value) return
      isChecked.value = false
      reload()
    },

    /** The host prices a ticked offer again with `tick(true)`. */
    setSku({ thumb, propertiesName: skuName, properties, skuId, price }: ProductSku) {
      if (!current.value) return
      current.value = { ...current.value, thumb, skuName, properties, skuId, price }
    },

    /** Toggles the tick, or sets it with `force`. Returns false when that is refused. */
    tick(force = false) {
      if (!hasAddress()) {
        void $toast('请先选择地址')
        return false
      }
      isChecked.value = force || !isChecked.value
      reload()
      return true
    },
  })
}
