import { STATE_DELETED2 } from '@/constants/order'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { findOrder } from './book.ts'
import type { Order } from './order.ts'

export type OrderCall<Fields = unknown> = Call<Fields & { orderNo: string }>

/** The caller's order that the request names. */
export function requireOrder(call: OrderCall, orderNo = call.fields.orderNo): Order {
  const { uid } = call.account
  const order = findOrder(call.world, orderNo)
  if (order?.uid !== uid || order.state === STATE_DELETED2) throw new Refusal('订单不存在')
  return order
}

/** The same for following the parcels, which the giver of a gift may do too. */
export function requireFollowedOrder(call: OrderCall): Order {
  const order = findOrder(call.world, call.fields.orderNo)
  return order?.options.giverUid === call.account.uid ? order : requireOrder(call)
}
