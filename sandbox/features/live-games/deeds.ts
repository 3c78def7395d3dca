/*
 * Keeps a log of what viewers do in live rooms and decides from it whether they meet a game's
 * terms. Room and order events are turned into deeds, and each new deed is passed on through
 * `progressed`. Games store no progress of their own here: `deedsFor` filters the log by room,
 * viewer, kind, time and goods whenever somebody asks. Removing a deed therefore takes back what
 * it counted for.
 */
import type { JoinTerms } from '@/service/live'
import { JOIN_CONDITION, LISTED_GOODS_ONLY } from '@/service/live/game-codes'
import { worldEvent } from '../../events.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { commented, findRoom, invited, liked } from '../live/book.ts'
import type { Room } from '../live/room.ts'
import { orderCancelled, orderPaid } from '../orders/order-events.ts'
import type { Game, Giveaway } from './game.ts'

export const REQUIRED_COMMENT = '好运连连看'
export const FRIENDS_TO_INVITE = 1

/** Something that a viewer has done which a game may ask for. */
interface Deed {
  liveId: number
  uid: number
  /** A `JOIN_CONDITION`. */
  kind: number
  time: number
  /**
   * Set for order deeds alone, so that a cancellation can find them.
   */
  orderNo?: string
  /**
   * Likes, comments and invitations have no goods, and `deedsFor` lets them pass a game's goods
   * list. An order needs at least one listed product.
   */
  goodsIds?: number[]
}

const deeds = table('liveDeeds', () => ({ list: [] as Deed[] }))

/** A viewer has done something, or watched on. */
export const progressed = worldEvent<[room: Room, uid: number]>()

function record(world: World, room: Room, uid: number, deed: Partial<Deed> & { kind: number }) {
  // The deed must be in the list before the event goes out, because listeners count the list
  // again. The spread comes first so that a deed cannot override the room, viewer or time.
  deeds(world).list.push({ ...deed, liveId: room.id, uid, time: now(world) })
  progressed.emit(world, room, uid)
}

commented.on((world, room, { uid, text }) => {
  // The whole comment has to be the phrase, apart from spaces around it. A longer comment that
  // contains it does not count.
  if (text.trim() === REQUIRED_COMMENT) record(world, room, uid, { kind: JOIN_CONDITION.COMMENT })
})

liked.on((world, room, uid) => record(world, room, uid, { kind: JOIN_CONDITION.LIKE }))

invited.on((world, room, uid) => record(world, room, uid, { kind: JOIN_CONDITION.INVITE }))

orderPaid.on((world, { uid, orderNo, lines, options }) => {
  // An order placed outside a live room, or in one that cannot be found, leaves no deed.
  const room = options.liveRoomId && findRoom(world, options.liveRoomId)
  const goodsIds = lines.map(({ goodsId }) => goodsId)
  if (room) record(world, room, uid, { kind: JOIN_CONDITION.ORDER, orderNo, goodsIds })
})

orderCancelled.on((world, { orderNo }) => {
  // Deeds without an order number differ from any real one and stay. No progress event is sent, so
  // listeners notice the loss when they next count.
  deeds(world).list = deeds(world).list.filter((deed) => deed.orderNo !== orderNo)
})

/** The viewer's deeds of one kind that count for the game. */
export const deedsFor = (world: World, game: Game, uid: number, kind: number) =>
  deeds(world).list.filter(
    (deed) =>
      deed.liveId === game.liveId &&
      deed.uid === uid &&
      deed.kind === kind &&
      deed.time >= game.announcedAt &&
      deed.time <= game.endTime &&
      (!game.goodsIds || !deed.goodsIds || deed.goodsIds.some((id) => game.goodsIds!.includes(id))),
  )

/** The viewers that an account has invited to any room during a period. */
export const viewersInvited = (world: World, uid: number, period: { start: number; end: number }) =>
  deeds(world).list.filter(
    (deed) =>
      deed.uid === uid &&
      deed.kind === JOIN_CONDITION.INVITE &&
      deed.time >= period.start &&
      deed.time < period.end,
  ).length

export function qualifies(world: World, game: Giveaway, uid: number) {
  const needed = game.condition === JOIN_CONDITION.INVITE ? FRIENDS_TO_INVITE : 1
  const done = deedsFor(world, game, uid, game.condition).length
  // A game without a condition admits everybody, although no deed of that kind is ever recorded in
  // this log.
  return game.condition === JOIN_CONDITION.NONE || done >= needed
}

export const scopeOf = ({ goodsIds }: Game) => (goodsIds ? LISTED_GOODS_ONLY : 0)

export const joinTermsOf = (world: World, game: Giveaway, uid: number): JoinTerms => ({
  condition: game.condition,
  specifiedComment: REQUIRED_COMMENT,
  invitationNumber: FRIENDS_TO_INVITE,
  invitedNumber: deedsFor(world, game, uid, JOIN_CONDITION.INVITE).length,
  orderGoodsScope: scopeOf(game),
  goodsIds: game.goodsIds,
})
