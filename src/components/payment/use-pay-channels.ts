import { computed, reactive, ref, shallowRef } from 'vue'
import { getPayChannelsDiscount, isShort } from '@/service/pay'
import type { ChannelDiscount, PayChannel, PayChannelQuery } from '@/service/pay'
import { getPayChannels } from '@/service/payment/app'
import { logFailure } from '@/utils/debug-log'
import { newestRun } from '@/utils/newest-run'

type DiscountQuery = Parameters<typeof getPayChannelsDiscount>[0]

export type PayChannels = ReturnType<typeof usePayChannels>

const sourcesWithoutDiscount = ['give_gifts', 'coupon', 'integral']

/** By all that a payment sends of it: two channels may differ only in the `tradeType`. */
export const channelKey = ({ appId, channelType, tradeType, outputType }: PayChannel) =>
  [appId, channelType, tradeType, outputType].join('/')

/**
 * The channels on offer with their discounts, and the user's choice. `arrange` adds or drops some.
 * A new list starts at its first channel. With `keepsChoice` it starts at the user's choice, or else
 * at the first that covers the amount.
 */
export function usePayChannels(
  arrange = (loaded: PayChannel[]) => loaded,
  { keepsChoice = false } = {},
) {
  const loaded = shallowRef<PayChannel[]>([])
  const discounts = shallowRef<Record<string, ChannelDiscount>>({})
  const isLoading = ref(false)
  const isLoadingDiscounts = ref(false)
  /** The last load failed or brought no channel. */
  const isEmpty = ref(false)
  /** Not an index, so that the choice stays when a channel above it is dropped. */
  const chosenKey = ref('')
  const totalAmt = ref<PayChannelQuery['totalAmt']>(0)

  const list = computed(() =>
    arrange(loaded.value).map((channel): PayChannel => ({
      ...channel,
      discount: discounts.value[channel.channelType],
    })),
  )
  const chosen = computed<PayChannel | undefined>(
    () =>
      list.value.find((channel) => channelKey(channel) === chosenKey.value) ??
      list.value.find((channel) => !keepsChoice || !isShort({ totalAmt: totalAmt.value }, channel)),
  )
  const payKey = computed(
    () => loaded.value.find(({ appId }) => appId === 'wallet')?.timestamp ?? '',
  )

  async function load(query: PayChannelQuery, discountQuery: DiscountQuery = query) {
    const isNewest = newestRun(loaded, 'load')
    isLoading.value = true
    const channels = await getPayChannels(query)
    if (!isNewest()) return
    if (!keepsChoice) chosenKey.value = ''
    totalAmt.value = query.totalAmt
    loaded.value = channels
    discounts.value = {}
    isLoading.value = false
    isEmpty.value = !channels.length
    isLoadingDiscounts.value = !sourcesWithoutDiscount.includes(query.busSource ?? '')
    if (!isLoadingDiscounts.value) return

    const found = await getPayChannelsDiscount(discountQuery).catch((failure) =>
      logFailure('the channel discounts did not load', failure),
    )
    if (!isNewest()) return
    discounts.value = found || {}
    isLoadingDiscounts.value = false
  }

  const choose = (channel: PayChannel) => void (chosenKey.value = channelKey(channel))

  return reactive({ list, chosen, payKey, isLoading, isLoadingDiscounts, isEmpty, load, choose })
}
