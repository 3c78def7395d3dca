/*
 * Checks parcels from shipping to the answers the app receives, changing them through the book and
 * reading them through the gateway.
 */
import { expect, it } from 'vitest'
import type { OrderAnswer, TransportTraces } from '@/service/order'
import { startShopping } from '../../gateway/test-shopper.ts'
import { findOrder } from '../orders/book.ts'
import { deliver, moveOn, parcelsOf, ship } from './book.ts'

const app = 'GET /pym-order-app/api/auth'

it('ships a paid order once, and moves each parcel on its own', () => {
  const { send, world } = startShopping()
  const orderNo = 'Q60228999'
  const order = findOrder(world, orderNo)!
  ship(world, order, 3)
  // Must have no effect: a second shipping that worked would leave one parcel instead of three.
  ship(world, order, 1)
  moveOn(world, parcelsOf(world, order)[1]!)
  deliver(world, parcelsOf(world, order)[2]!)

  const detail = send(`${app}/order/detail`, { orderNo }).data as OrderAnswer
  expect(detail.state).toBe(20)
  // The first parcel still has its initial event, the second moved one step and the third went to
  // the end.
  expect(detail.orderTransportInfoList!.map(({ action }) => action)).toEqual(['10', '1', '3'])
  const { traces } = send(`${app}/transport/query_traces`, { orderNo }).data as TransportTraces
  // The route has two neighbouring events with action 2, which must share one stage.
  expect(
    traces![2]!.tracesList!.find(({ action }) => action === '2')!.tracesDetailList,
  ).toHaveLength(2)
})

it('tells nobody about another user’s parcels', () => {
  const { send } = startShopping()
  // The refusal reads the same as for an order that doesn't exist.
  expect(send(`${app}/transport/query_traces`, { orderNo: 'Q60239000' }).msg).toBe('订单不存在')
})
