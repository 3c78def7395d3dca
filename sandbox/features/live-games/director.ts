/*
 * Holds the commands with which the sandbox starts, steers and ends the games of a live room. A
 * start command creates a game, completes it with the fields of its kind, stores it and then sets
 * its first state. An end command looks up the room's current game and does nothing if it is
 * missing or already over. Prize draws and state changes are left to the modules of the single
 * games.
 */
import { BAG_STATE, JOIN_CONDITION, RAIN_STATE, WHEEL_STATUS } from '@/service/live/game-codes'
import { day, hour, minute } from '../../durations.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import type { Room } from '../live/room.ts'
import { gamesIn, newGame, putGame } from './book.ts'
import { isOpen } from './chances.ts'
import type { ChanceSource, GamePrize, Wheel } from './game.ts'
import { drawBag, setBagState } from './lucky-bag.ts'
import { PRIZES } from './prizes.ts'
import { endRain, isComing, setRainState } from './red-packets.ts'
import { setGiftsOver } from './watch-gifts.ts'
import { setWheelStatus } from './wheel.ts'

type Fields = Record<string, string>
type GameCall = (world: World, room: Room, fields: Fields) => void

const rainLength = 15_000
/**
 * Wheels started here share this very array, so it must not be changed in place.
 */
const allSources: ChanceSource[] = [
  'enter',
  'watch_live',
  'like',
  'send_comment',
  'invite',
  'pay_order',
]

/**
 * A room with fewer than three goods lists what it has.
 */
const listedGoods = (room: Room) => room.goodsIds.slice(0, 3)

/** `condition` is the name of a `JOIN_CONDITION`, or "LISTED" for an order of certain goods. */
function giveawayTerms(room: Room, { condition = 'NONE' }: Fields, prize: GamePrize) {
  // "LISTED" is no condition of its own but an order limited to certain goods. Any other name must
  // be a key of `JOIN_CONDITION`, or the condition becomes undefined.
  const terms =
    condition === 'LISTED'
      ? { condition: JOIN_CONDITION.ORDER, goodsIds: listedGoods(room) }
      : { condition: JOIN_CONDITION[condition as keyof typeof JOIN_CONDITION] }
  // Each giveaway needs its own empty lists, or entrants would carry over from one game to the
  // next.
  return { ...terms, prize, entrants: [], winners: [] }
}

export const gameCalls: Record<string, GameCall> = {
  /** `wait` is the warm-up in seconds. */
  'start-wheel'(world, room, fields) {
    const wait = 1000 * Number(fields.wait ?? 0)
    // With a `wait` of 30 the wheel warms up for 30 seconds and then runs a full hour. Without one
    // it is running at once.
    const game = newGame(world, 'lottery', room.id, { wait, length: hour })
    const status = wait ? WHEEL_STATUS.PREHEAT : WHEEL_STATUS.RUNNING
    const goodsIds = listedGoods(room)
    const wheel: Wheel = { ...game, status, sources: allSources, goodsIds, players: {} }
    // Stored before the status is set, so that a lookup made during the change finds this wheel
    // and not the one it replaces.
    putGame(world, 'wheel', wheel)
    setWheelStatus(world, wheel, status)
  },

  'choose-wheel-prize'(world, room, { sector }) {
    const { wheel } = gamesIn(world, room.id)
    if (wheel) wheel.nextSector = Number(sector)
  },

  'end-wheel'(world, room) {
    const { wheel } = gamesIn(world, room.id)
    if (!isOpen(wheel)) return
    // Deeds after the end time earn nothing, so moving it to now stops further chances. The check
    // above keeps a second call from shifting the end.
    wheel.endTime = now(world)
    setWheelStatus(world, wheel, WHEEL_STATUS.ENDED)
  },

  'start-bag'(world, room, fields) {
    const game = newGame(world, 'luckyBag', room.id, { length: 2 * minute })
    const prize = PRIZES[(fields.prize ?? 'gift') as keyof typeof PRIZES]
    const bag = { ...game, ...giveawayTerms(room, fields, prize), state: BAG_STATE.RUNNING }
    putGame(world, 'bag', bag)
    setBagState(world, bag, bag.state)
  },

  /** `outcome` is "win", "miss" or "removed". */
  'end-bag'(world, room, { outcome }) {
    const { bag } = gamesIn(world, room.id)
    if (bag?.state !== BAG_STATE.RUNNING) return
    // A removed bag is closed without a draw. Any outcome other than "removed" or "miss" goes to
    // the draw as a regular one.
    if (outcome === 'removed') setBagState(world, bag, BAG_STATE.REMOVED)
    else drawBag(world, bag, outcome === 'miss')
  },

  'announce-rain'(world, room, fields) {
    const game = newGame(world, 'redPacketRain', room.id, { wait: minute, length: rainLength })
    // The spread makes a copy, so the three coupons do not change the shared prize.
    const prize = fields.prize === 'points' ? PRIZES.points : { ...PRIZES.beautyCoupon, num: 3 }
    const rain = { ...game, ...giveawayTerms(room, fields, prize), state: RAIN_STATE.PENDING }
    putGame(world, 'rain', rain)
    setRainState(world, rain, rain.state)
  },

  'start-rain'(world, room) {
    const { rain } = gamesIn(world, room.id)
    if (rain?.state !== RAIN_STATE.PENDING) return
    // The planned times have to give way to the real ones. Rain announced for 60 to 75 seconds
    // from now but started after 20 runs from 20 to 35.
    Object.assign(rain, { startTime: now(world), endTime: now(world) + rainLength })
    setRainState(world, rain, RAIN_STATE.RUNNING)
  },

  'end-rain'(world, room, { outcome }) {
    const { rain } = gamesIn(world, room.id)
    if (!isComing(rain)) return
    if (outcome === 'removed') setRainState(world, rain, RAIN_STATE.REMOVED)
    else endRain(world, rain, outcome === 'miss')
  },

  'start-watch-gifts'(world, room) {
    const gift = { ...newGame(world, 'watchGift', room.id, { length: day }), states: {} }
    putGame(world, 'watchGift', gift)
    setGiftsOver(world, gift, false)
  },

  'end-watch-gifts'(world, room) {
    const { watchGift } = gamesIn(world, room.id)
    // Without the `isOver` check a repeated command would announce the end again.
    if (watchGift && !watchGift.isOver) setGiftsOver(world, watchGift, true)
  },
}
