import type { LiveId } from '@/service/live'
import { worldEvent } from '../../events.ts'
import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { mixGoods } from '../catalogue/mix.ts'
import { shopGoods } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import type { Comment, Room } from './room.ts'
import { sampleRooms } from './samples.ts'

const goodsPerRoom = 24

export const rooms = table('liveRooms', (world) => {
  const goods = mixGoods(shopGoods(world))
  const isGone = ({ traits, endTime }: Product) =>
    traits.includes('soldOut') || endTime < now(world)

  // A room's list ends with the goods of its categories that are sold out or off sale.
  return sampleRooms(now(world), (categories) => {
    const own = goods.filter(({ category }) => categories.includes(category))
    const gone = own.filter(isGone)
    const offered = own.filter((one) => !isGone(one)).slice(0, goodsPerRoom - gone.length)
    return [...offered, ...gone].map(({ id }) => id)
  })
})

export const findRoom = (world: World, liveId: LiveId) =>
  rooms(world).find(({ id }) => id === Number(liveId))

export function requireRoom(world: World, liveId: LiveId): Room {
  const room = findRoom(world, liveId)
  if (!room) throw new Refusal('直播间不存在')
  return room
}

/** A viewer's connection has joined the room's chat. */
export const joined = worldEvent<[room: Room]>()

/** By goods id: the pieces that have been bought and paid in rooms. */
export const soldInRooms = table('soldInRooms', (): Record<number, number> => ({}))

export const salesOf = (world: World, { id, sold }: Product) => sold + (soldInRooms(world)[id] ?? 0)

/** What the games count. Each is raised after the room has recorded it. */
export const commented = worldEvent<[room: Room, comment: Comment]>()
export const liked = worldEvent<[room: Room, uid: number]>()
export const followed = worldEvent<[anchorId: number, uid: number]>()
export const invited = worldEvent<[room: Room, inviter: number]>()
