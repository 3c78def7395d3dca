/*
 * Reacts to a paid order that names a live room. Pieces of goods on the room's list are added to
 * soldInRooms; then the chat gets one buyer message and a sales update for each matching line.
 * Counting comes first, because announceSales reads the total back through salesOf.
 */
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { findProduct } from '../catalogue/products.ts'
import { offerOf } from '../catalogue/rows.ts'
import { findRoom, salesOf, soldInRooms } from '../live/book.ts'
import { pushEvent } from '../live/chat/push.ts'
import type { Room } from '../live/room.ts'
import type { Order } from '../orders/order.ts'
import { orderPaid } from '../orders/order-events.ts'

function announceSales(world: World, room: Room, goodsId: number) {
  const product = findProduct(world, goodsId)!
  const { stock } = offerOf(product, now(world))
  pushEvent(world, room, 'hot_sales', { goodsId, sales: salesOf(world, product), stock })
}

function announceBuyer(world: World, room: Room, { uid }: Order, goodsId: number) {
  const { userName, userPhoto } = accounts(world).find((account) => account.uid === uid)!
  // Positions are shown from 1, so the goods at index 0 become number 1.
  const text = `下单了${room.goodsIds.indexOf(goodsId) + 1}号商品`
  pushEvent(world, room, 'buy_goods', { userId: uid, userName, userAvatar: userPhoto, text })
}

orderPaid.on((world, order) => {
  const room = findRoom(world, order.options.liveRoomId ?? '')
  // The app goes on naming the last room that it has seen, also for goods from elsewhere.
  const lines = order.lines.filter(({ goodsId }) => room?.goodsIds.includes(goodsId))
  // Without a room the filter keeps no line either; testing `room` also narrows its type for the
  // calls below.
  if (!room || !lines.length) return

  const sold = soldInRooms(world)
  for (const { goodsId, qty } of lines) sold[goodsId] = (sold[goodsId] ?? 0) + qty
  // Names only the first matching line, however many the order holds.
  announceBuyer(world, room, order, lines[0]!.goodsId)
  for (const { goodsId } of lines) announceSales(world, room, goodsId)
})
