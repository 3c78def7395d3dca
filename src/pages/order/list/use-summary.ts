import { shallowReactive } from 'vue'
import { getTransportState } from '@/service/aftersale'
import type { TransportStateNames } from '@/service/aftersale'
import { getOrderCounts, giftStat } from '@/service/order'
import type { GiftStat, OrderCounts } from '@/service/order'
import { newestRun } from '@/utils/newest-run'

/** A failed request has shown its message, and the list works without its answer. */
const ignore = () => {}

/** What the list shows beside its orders: tab counts, gift packages and logistics state names. */
export function useSummary() {
  const summary = shallowReactive({
    counts: {} as OrderCounts,
    gifts: undefined as GiftStat | undefined,
    stateNames: {} as TransportStateNames,
    loadCounts,
    load,
  })

  function loadCounts() {
    const isNewest = newestRun(summary, 'counts')
    getOrderCounts().then((counts) => isNewest() && (summary.counts = counts ?? {}), ignore)
  }

  /** Asks again for the counts, and for whatever else is still missing. */
  function load(hasTabs: boolean) {
    getTransportState().then((names) => (summary.stateNames = names), ignore)
    if (!hasTabs) return
    loadCounts()
    if (!summary.gifts) giftStat().then((gifts) => (summary.gifts = gifts), ignore)
  }

  return summary
}
