/*
 * Holds the state of one pickup booking and keeps its parts in step. `load` fetches the addresses,
 * and from then on a change of sender, channel or merged requests renews the estimate. `parcel`
 * gathers the current values for the estimate, the time ranges and the final body, so that all of
 * them describe the same parcel.
 */
import { reactive, ref } from 'vue'
import type { PickupBookingQuery } from '@/components/aftersale/urls'
import type { ReceivedQuery } from '@/kit/pages/address'
import {
  getTimeRange,
  mergeableSaleList,
  mergeOrderInfo,
  queryAddress,
  queryOrder,
} from '@/service/pickup'
import type {
  BookingBody,
  MergeableSale,
  PickupAddress,
  PickupSaleItem,
  PickupTimeRanges,
  PickupWindow,
} from '@/service/pickup'
import { logFailure } from '@/utils/debug-log'
import { newestRun } from '@/utils/newest-run'
import { useEstimate } from './use-estimate'

export type BookingQuery = ReceivedQuery<PickupBookingQuery & { isOversea?: number }>

const report = (failure: unknown) => logFailure('pickup booking: loading failed', failure)

/** What is being booked: addresses, window, goods and their estimate. */
export function useBooking(query: () => BookingQuery) {
  const sender = ref<PickupAddress>()
  const receiver = ref<PickupAddress>()
  const senderRisk = ref<string>()
  const ranges = ref<PickupTimeRanges>()
  const isLoadingRanges = ref(false)
  const timeWindow = ref<PickupWindow>()
  const servingChannel = ref<string>()
  const parcelGoods = ref<PickupSaleItem[]>()
  const mergeable = ref<MergeableSale[]>([])
  const selected = ref<string[]>([])

  // The channel named with the time ranges replaces the query's. Even an empty one does, since
  // `??` passes over only null and undefined.
  const channel = () => servingChannel.value ?? query().pickChannel ?? ''

  function numbers() {
    const { orderNo = '', saleNo = '', pickNo = '' } = query()
    return { orderNo, saleNo, pickNo }
  }

  const parcel = () => ({
    ...numbers(),
    sender: sender.value,
    receiver: receiver.value,
    pickChannel: channel(),
    mergeAfterSaleNoList: selected.value,
  })

  // Gets the function, not its result, so that the parcel can be read afresh when it is needed.
  const estimate = useEstimate(parcel)

  async function loadRanges() {
    // Sender changes can overlap. An answer that is no longer the newest must neither fill in
    // windows for an old address nor end the loading state of a later request.
    const isNewest = newestRun(ranges, 'load')
    const { sender, receiver, orderNo, saleNo, pickChannel } = parcel()
    const request = { sender, receiver, orderNo, saleNo, pickChannel }
    isLoadingRanges.value = true
    const answer = await getTimeRange(request).finally(
      () => isNewest() && (isLoadingRanges.value = false),
    )
    if (!isNewest()) return
    ranges.value = answer
    servingChannel.value = answer.pickChannel ?? ''
    // `pickChannel` is the channel from before the request. If the answer has changed it, the
    // running estimate was made for the wrong one.
    if (channel() !== pickChannel) estimate.restart()
  }

  function setSender(address?: PickupAddress, risk?: string) {
    sender.value = address
    senderRisk.value = risk
    // The old windows were offered for the previous address, so the chosen one goes with them.
    ranges.value = timeWindow.value = undefined
    estimate.restart()
    loadRanges().catch(report)
  }

  function select(saleNos: string[]) {
    selected.value = saleNos
    // Before the addresses are there, an estimate would be pointless. The selection is not lost:
    // `setSender` starts one later that includes it.
    if (receiver.value) estimate.changeGoods()
  }

  async function loadMergeable() {
    const { orderNo, saleNo } = numbers()
    mergeable.value = await mergeableSaleList({ orderNo, saleNo, pickChannel: channel() })
    // All mergeable requests start out selected; an empty list leaves the selection alone.
    if (mergeable.value.length) select(mergeable.value.map((sale) => sale.saleNo))
  }

  async function loadParcelGoods() {
    const { saleNo, pickNo } = numbers()
    const info = await mergeOrderInfo({ saleNo, pickNo, type: query().isEdit ? 1 : 0 })
    parcelGoods.value = info.afterSaleDetail
  }

  /** Fails only without the addresses; a parcel can be booked without the two lists. */
  async function load() {
    const { orderNo, saleNo, pickNo } = numbers()
    // Not awaited, so this list may arrive before or after the addresses.
    loadMergeable().catch(report)
    if (query().isMerge) loadParcelGoods().catch(report)
    const ends = await (query().isEdit ? queryOrder(pickNo, saleNo) : queryAddress(orderNo, saleNo))
    // Must come before `setSender`, which starts the estimate and the time ranges, and both read
    // the receiver. The empty object marks the addresses as loaded even if the receiver is
    // missing.
    receiver.value = ends.receiver ?? {}
    setSender(ends.sender, ends.sender?.riskArea)
  }

  // Without insurance both amounts are sent as null. An insured parcel whose estimate has no
  // premium sends null for the premium alone.
  function body({ startTime, endTime }: PickupWindow): BookingBody {
    const { pickNo, saleNo, sender, receiver, pickChannel, mergeAfterSaleNoList } = parcel()
    return {
      pickNo,
      saleNo,
      sender,
      receiver,
      pickChannel,
      mergeAfterSaleNoList,
      startDate: startTime,
      endDate: endTime,
      insureAmount: estimate.isInsured ? Number(estimate.declaredValue) : null,
      premiumFee: estimate.isInsured ? (estimate.fee?.premiumFee ?? null) : null,
    }
  }

  // `reactive` unwraps the refs, so users of the booking read and set `timeWindow` and the others
  // without `.value`, while the functions above see the same state.
  return reactive({
    sender,
    receiver,
    senderRisk,
    ranges,
    isLoadingRanges,
    timeWindow,
    parcelGoods,
    mergeable,
    selected,
    estimate,
    channel,
    numbers,
    load,
    loadRanges,
    setSender,
    select,
    body,
  })
}
