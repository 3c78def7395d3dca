import { computed, reactive, ref } from 'vue'
import { sleep } from '@/kit/timers'
import { FREIGHT_TYPE } from '@/service/cart'
import type { ConfirmGoods, ConfirmInfo } from '@/service/cart'
import { refreshFields, startChoices } from './goods-choices'
import type { GoodsField } from './goods-choices'
import { useLatestLoad } from './use-latest-load'

/** The discounts that depend on the coupons and the transfer warehouse. */
export const DISCOUNT_FIELDS: GoodsField[] = [
  'reducePriceId',
  'reducePriceAmt',
  'allReducePriceActivityDetails',
  'freeShippingId',
  'freeShippingAmt',
]

interface Inputs {
  /** Asks for the price, given the goods with their current choices. */
  request(goodsList: ConfirmGoods[]): Promise<ConfirmInfo>
  onAnswer?(answer: ConfirmInfo): void
  /** What `refreshDiscounts` takes from its answer. */
  refreshedFields?: GoodsField[]
  /** Whether insurance and transfer warehouse stay chosen over a `reload`. */
  keepsOptions?: boolean
}

const isUndeliverable = (goods: ConfirmGoods) =>
  !goods.buyTransfer &&
  [goods, ...(goods.freightDetail ?? [])].some(
    ({ freightType }) => freightType === FREIGHT_TYPE.NOT_DELIVERED,
  )

export type Confirmation = ReturnType<typeof useConfirmation>

/** The priced order of one consignee, with the user's choices on its goods. */
export function useConfirmation(inputs: Inputs) {
  const { request, onAnswer, refreshedFields = DISCOUNT_FIELDS, keepsOptions = true } = inputs
  const load = useLatestLoad()
  const info = ref<ConfirmInfo>()
  const goodsList = computed(() => info.value?.goodsList ?? [])
  /** Stays set until an answer is applied: the successor of a replaced or failed reload is full. */
  const needsReload = ref(false)

  function apply(answer: ConfirmInfo) {
    if (info.value && !needsReload.value) refreshFields(info.value, answer, refreshedFields)
    else info.value = startChoices(answer, keepsOptions ? info.value : undefined)
    needsReload.value = false
    onAnswer?.(answer)
  }

  const price = (delay = 0) =>
    load.run(
      async (isNewest) => {
        if (delay) await sleep(delay)
        return isNewest() ? request(goodsList.value) : undefined
      },
      (answer) => apply(answer!),
    )

  return reactive({
    info,
    goodsList,
    isPricing: computed(() => load.isRunning),
    isReloading: computed(() => needsReload.value && !load.hasFailed),
    /** The price and token are not those of the current choices, and must not be ordered. */
    isStale: computed(() => load.hasFailed),
    isUndeliverable: computed(() => !load.hasFailed && goodsList.value.some(isUndeliverable)),
    whenPriced: load.whenIdle,

    /** Prices everything anew. A `delay` makes one request of a burst of changes. */
    reload(delay?: number) {
      needsReload.value = true
      return price(delay)
    },

    /** After a coupon or transfer choice; also repeats a pricing that has failed. */
    refreshDiscounts: () => price(),

    clear() {
      load.cancel()
      info.value = undefined
      needsReload.value = false
    },
  })
}
