import type { Order } from '../orders/order.ts'

export interface Parcel {
  carrier: string
  waybill: string
  /** When each event of the route has happened so far. */
  times: number[]
  /** It ends in a locker, whose code the shop is not told, and not at a pickup station. */
  usesLocker?: boolean
  problem?: string
}

const carriers = [
  ['青鸟速运', 'QN'],
  ['远山快递', 'YS'],
  ['白鹭物流', 'BL'],
] as const

export function newParcel({ orderNo }: Order, index: number, times: number[]): Parcel {
  const [carrier, prefix] = carriers[index % carriers.length]!
  const waybill = `${prefix}7${orderNo.slice(1)}${index}`
  return { carrier, waybill, times, usesLocker: index === 2 }
}
