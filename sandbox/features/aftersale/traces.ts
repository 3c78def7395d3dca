/*
 * Answers where an after-sale parcel is, without storing any tracking events. The stages are
 * worked out on each call from the parcel's sending time and the world's clock. The type in the
 * call picks the return parcel, the new one or its onward transfer, and a parcel that does not
 * exist gives an empty list.
 */
import { AFTERSALE_PAY_SELLER } from '@/constants/order'
import type { getAftersaleTransport } from '@/service/aftersale'
import type { ParcelTrace } from '@/service/order'
import { hour } from '../../durations.ts'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { shopTime } from '../../shop-time.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { findOrder } from '../orders/book.ts'
import { requireSale } from './book.ts'
import type { SaleCall } from './book.ts'
import type { Parcel, Sale } from './sale.ts'

const TIME_TO_ARRIVE = 48 * hour

/** The `type` of the buyer's return parcel, the merchant's new one and its transfer. */
const [RETURNED, SENT_AGAIN, TRANSFERRED] = [0, 1, 2]

/** The transfer warehouse passes new goods on under a number of its own, once they have arrived. */
export function transferParcelOf(world: World, sale: Sale): Parcel | undefined {
  if (!sale.newParcel || !findOrder(world, sale.orderNo)!.options.isTransfer) return
  // The onward parcel starts at the moment the first one arrives, 48 hours after sending; until
  // then there is none.
  const time = sale.newParcel.time + TIME_TO_ARRIVE
  if (time > now(world)) return
  const trackingNo = `YF5520${sale.saleNo.slice(1)}`
  return { carrierCode: 'YF', carrierName: '云帆物流', trackingNo, time }
}

const stages = [
  { action: '1', after: 0, text: '快递员已收取快件' },
  { action: '2', after: 6 * hour, text: '快件已离开转运中心，正在运往目的地' },
  { action: '3', after: TIME_TO_ARRIVE, text: '快件已签收' },
]

/** A parcel moves by the clock, except that a return arrives only when the merchant says so. */
function traceOf(parcel: Parcel, time: number, hasArrived?: boolean): ParcelTrace {
  // hasArrived has three cases: true shows every stage at once, false holds back the final one
  // however late it is, and undefined leaves all to the clock.
  const isReached = ({ action, after }: (typeof stages)[number]) =>
    hasArrived || (parcel.time + after <= time && (action !== '3' || hasArrived === undefined))
  // Times are capped at the given moment. If a return ended 5 hours after sending, its 6-hour and
  // 48-hour stages both show the 5-hour mark.
  return {
    transportName: parcel.carrierName,
    transportNo: parcel.trackingNo,
    tracesList: stages.filter(isReached).map(({ action, after, text }) => ({
      action,
      tracesDetailList: [
        { acceptTime: shopTime(Math.min(parcel.time + after, time)), acceptStation: text },
      ],
    })),
  }
}

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/transport/after_sale/traces'(
    call: SaleCall<{ type: string }>,
  ): Answer<typeof getAftersaleTransport> {
    const sale = requireSale(call)
    const { returnParcel, newParcel, state, endTime } = sale
    const transferParcel = transferParcelOf(call.world, sale)
    const type = Number(call.fields.type)
    const time = now(call.world)
    if (type === SENT_AGAIN && newParcel) return { traces: [traceOf(newParcel, time)] }
    if (type === TRANSFERRED && transferParcel) return { traces: [traceOf(transferParcel, time)] }
    if (type !== RETURNED || !returnParcel) return { traces: [] }
    // An ended request uses its end time, so the trace of its return stops moving with the clock.
    return { traces: [traceOf(returnParcel, endTime ?? time, state !== AFTERSALE_PAY_SELLER)] }
  },
}
