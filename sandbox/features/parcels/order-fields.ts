/*
 * Adds parcel details to the answers about orders by subscribing to two order events, which
 * happens as soon as the module is loaded. Both listeners take the traces of the order's parcels
 * and reduce each to its latest stage.
 */
import type { ParcelTrace } from '@/service/order'
import { orderDescribed, orderDetailed } from '../orders/order-events.ts'
import { logisticsStateNames } from './states.ts'
import { tracesOf } from './traces.ts'

/**
 * Without events the action is 0 and the rest undefined. A locker parcel has no `pickUpCode` here
 * either, since its stage carries `pickInfo` instead.
 */
function latestOf({ tracesList }: ParcelTrace) {
  const stage = tracesList?.at(-1)
  const action = stage?.action ?? '0'
  return {
    action,
    actionName: logisticsStateNames[action],
    pickUpCode: stage?.cnPickInfo?.pickUpCode,
    event: stage?.tracesDetailList?.at(-1),
  }
}

orderDescribed.on((world, order, answer) => {
  answer.orderTransportInfoList = tracesOf(world, order).map((parcel) => {
    const { action, pickUpCode, event } = latestOf(parcel)
    const lastTrace = event?.acceptStation
    return { action, pickUpCode, lastTrace, estimatedDate: parcel.estimatedDate }
  })
})

orderDetailed.on((world, order, answer) => {
  const parcels = tracesOf(world, order)
  if (!parcels[0]) return
  const { actionName, event } = latestOf(parcels[0])
  // Only the first parcel counts here, and the field is undefined while it has no event.
  answer.transportTrade = event && { ...event, actionName }
  answer.transportList = parcels.map((parcel) => ({
    transportName: parcel.transportName,
    transportNo: parcel.transportNo,
    estimatedDate: parcel.estimatedDate,
    actionName: latestOf(parcel).actionName,
  }))
})
