/*
 * Follows a free-order win through offers.freeOrder. An order with nothing set there can be
 * chosen, won makes its receipt pay back the total, and lost rules out both.
 */
import { STATE_WAIT_RECEIVE, STATE_WAIT_SEND } from '@/constants/order'
import { yuan } from '../../money.ts'
import type { World } from '../../world.ts'
import { ordersOf } from '../orders/book.ts'
import { orderReceived, orderRefunded } from '../orders/order-events.ts'
import { creditPrize } from '../prizes/credit.ts'

/** The order that a win would make free: paid in full, and not received yet. */
export const orderToMakeFree = (world: World, uid: number) =>
  ordersOf(world, uid).find(
    ({ state, total, refunded, offers }) =>
      (state === STATE_WAIT_SEND || state === STATE_WAIT_RECEIVE) &&
      total > 0 &&
      !refunded &&
      !offers?.freeOrder,
  )

orderReceived.on((world, { uid, total, offers }) => {
  if (offers?.freeOrder !== 'won') return
  creditPrize(world, uid, { type: 'amount', num: yuan(total) }, '抽奖免单')
})

orderRefunded.on((_world, { offers, completeTime }) => {
  // A refund before completion cancels the win, so a later receipt pays nothing.
  if (offers?.freeOrder === 'won' && !completeTime) offers.freeOrder = 'lost'
})
