/*
 * Takes relay 2 through an order's life by way of the endpoints: already acted, cancelled, bought
 * again, and ended by moving the clock.
 */
import { expect, test } from 'vitest'
import { day } from '../../durations.ts'
import { startShopping } from '../../gateway/test-shopper.ts'
import { moveClock } from '../../world.ts'
import { giftsOf } from '../gifts/won-gifts.ts'
import { cancelOrder, ordersOf } from '../orders/book.ts'

test('a paid order allows one action, which goes with the order; the end pays the steps', () => {
  const { world, send, buy } = startShopping()
  const act = () => send('GET /pym-activity/api/auth/solitaire/burn/2')
  const relay = () => send('GET /pym-activity/api/transform/solitaire/detail/2').data
  expect([act().code, act().msg]).toEqual([0, '您已点亮过灯笼'])
  // The relay's 8642 other actions and the one account that has acted.
  expect(relay()).toMatchObject({ solitaireNum: 8643, userBurn: true, discharge: 1 })

  cancelOrder(
    world,
    ordersOf(world, 6022).find(({ lines }) => lines[0]!.skuId === 120201)!,
  )
  expect(relay()).toMatchObject({ solitaireNum: 8642, userBurn: false, discharge: 2 })
  expect(act().msg).toContain('您还没有灯笼')
  // The new order has a number that hasn't been used, so the account can act again.
  buy(120201)
  expect(act().code).toBe(0)

  // Relay 1 ends as well: its 9999 other actions and one buyer make the 10,000 that its third step
  // needs.
  moveClock(world, 31 * day)
  expect(act().msg).toBe('接龙活动已结束')
  // The first relay reaches this prize by the action that is performed for the buyer.
  expect(giftsOf(world, 6022).at(-1)).toMatchObject({ skuId: 132401, qty: 2 })
})
