import { EVENT_ORDER_UPDATE } from '@/constants/order'
import { bus } from '@/kit/bus'
import type { OrderUpdateSubject, OrderUpdateTag } from '@/service/order'

/** A shared parcel changes several requests, so everything is told to reload. */
export function announceParcel(
  { saleNo, orderNo }: OrderUpdateSubject,
  tag: OrderUpdateTag,
  isShared: boolean,
) {
  if (isShared) bus.emit(EVENT_ORDER_UPDATE)
  else bus.emit(EVENT_ORDER_UPDATE, { saleNo, orderNo }, tag)
}
