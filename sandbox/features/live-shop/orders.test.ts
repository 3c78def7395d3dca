/*
 * Checks that paying for goods on a room's list tells the room's chat and raises the sales figure,
 * and that goods from elsewhere do neither. Each case puts a fake session into room 9002, places
 * an order and then pays it, because nothing may be pushed or counted before payment.
 */
import { expect, it } from 'vitest'
import { startShopping } from '../../gateway/test-shopper.ts'
import { findProduct } from '../catalogue/products.ts'
import { requireRoom, salesOf } from '../live/book.ts'
import { sessions } from '../live/chat/sessions.ts'
import { groupOf } from '../live/room.ts'
import { markPaid } from '../orders/book.ts'

const candle = 1417

it.each([
  ['on its list', [1001, candle], ['buy_goods', 'hot_sales'], 1],
  ['from elsewhere', [1001], [], 0],
])('tells a room of paid goods %s', (_case, goodsIds, events, sold) => {
  const { world, request, order } = startShopping()
  const room = Object.assign(requireRoom(world, 9002), { goodsIds })
  const received: string[] = []
  // A bare `write` is enough, as emitTo uses nothing else of a stream.
  const stream = { write: (text: string) => received.push(text) } as never
  sessions(world).set('s', { userID: '6021', nick: '', avatar: '', groupID: groupOf(room), stream })
  const sales = () => salesOf(world, findProduct(world, candle)!)
  const before = sales()

  const [created] = order({
    ...request(141701),
    totalAmt: 206,
    liveRoomId: 9002,
    liveSource: 'qovlive',
  })
  expect(created!.options).toMatchObject({ liveRoomId: '9002', liveSource: 'qovlive' })
  expect([received, sales()]).toEqual([[], before])

  markPaid(world, created!)
  // Pins the order and the number of pushes too: the buyer first, then the sales; an empty list
  // demands silence.
  expect(received).toEqual(events.map((event) => expect.stringContaining(event)))
  expect(sales() - before).toBe(sold)
})
