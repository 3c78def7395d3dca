/*
 * Turns an order's parcels into the traces that the app shows. `tracesOf` builds everything from
 * the number of events in `times` and the fixed route: stages, estimate and map link. The endpoint
 * serves the result to the buyer or a gift's giver, and the order answers use the same function.
 */
import type { getOrderTransport, ParcelTrace, TraceSegment } from '@/service/order'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { settings } from '../../settings.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import type { Order } from '../orders/order.ts'
import { requireFollowedOrder } from '../orders/own-order.ts'
import type { OrderCall } from '../orders/own-order.ts'
import { parcelsOf } from './book.ts'
import type { Parcel } from './parcel.ts'
import { courier, eventsUntil, route } from './route.ts'

function stageExtras(action: string, { carrier, waybill, usesLocker }: Parcel, order: Order) {
  const courierCompany = carrier + order.consignee.regionName
  if (action === '202') {
    return { courierInfo: { ...courier, courierCompany, courierHint: '请保持电话畅通' } }
  }
  // Stages other than 202 and 211 have nothing to add, and spreading undefined adds no fields.
  if (action !== '211') return
  if (usesLocker) {
    return { pickInfo: { pickAddress: '小区东门快递柜', pickHint: '请到 20318 号柜取件' } }
  }
  // The waybill ends in digits of the order number and the parcel's index: for Q60228974 and index
  // 0 it is QN7602289740, which gives 6-2-9740.
  const pickUpCode = `6-2-${waybill.slice(-4)}`
  return { cnPickInfo: { pickUpCode, pickUpStation: '晴溪驿站', pickUpAddress: '晴溪路20号' } }
}

function stagesOf(parcel: Parcel, order: Order): TraceSegment[] {
  const stages: TraceSegment[] = []
  for (const [step, time] of parcel.times.entries()) {
    const { action, describe } = route[step]!
    // Compares with the last stage only, so just neighbouring events are joined. The full route of
    // 8 events makes 7 stages.
    if (stages.at(-1)?.action !== action) {
      stages.push({ action, tracesDetailList: [], ...stageExtras(action, parcel, order) })
    }
    stages.at(-1)!.tracesDetailList!.push({
      acceptTime: shopTime(time),
      acceptStation: describe(order.consignee),
    })
  }
  return stages
}

function estimateOf({ times: { length } }: Parcel) {
  // There is no estimate before collection (fewer than 2 events) or once the parcel can be picked
  // up (more than 6). In between, 2 to 4 events give the later date and 5 or 6 give today.
  if (length < eventsUntil('1') || length > eventsUntil('202')) return
  return length < eventsUntil('205') ? '预计后天送达' : '预计今天18:00前送达'
}

function mapOf({ times: { length } }: Parcel, { consignee }: Order) {
  // A parcel that the courier hasn't collected has no map.
  if (length < eventsUntil('1')) return
  const query = new URLSearchParams({ to: consignee.cityName, events: String(length) })
  return `${settings.VITE_WEB_SITE}/zhuanti/parcel-map/?${query}`
}

/** The first parcel of a transfer order goes to the warehouse, the others leave it. */
function typeOf({ options }: Order, index: number) {
  // The overseas channel takes precedence over a transfer and applies to every parcel of the
  // order, whatever its index.
  if (options.overseaPackageChannel) return 6
  return options.isTransfer && index ? 4 : 1
}

export const tracesOf = (world: World, order: Order): ParcelTrace[] =>
  parcelsOf(world, order).map((parcel, index) => ({
    orderNo: order.orderNo,
    transportType: typeOf(order, index),
    transportName: parcel.carrier,
    transportNo: parcel.waybill,
    estimatedDate: estimateOf(parcel),
    tracesMap: mapOf(parcel, order),
    tracesList: stagesOf(parcel, order),
  }))

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/transport/query_traces'(
    call: OrderCall,
  ): Answer<typeof getOrderTransport> {
    const order = requireFollowedOrder(call)
    // One message serves the whole order, taken from the first parcel with a problem. It
    // disappears once that parcel moves on, unless another has one too.
    const content = parcelsOf(call.world, order).find(({ problem }) => problem)?.problem
    return { traces: tracesOf(call.world, order), wechatMsg: content ? { content } : undefined }
  },
}
