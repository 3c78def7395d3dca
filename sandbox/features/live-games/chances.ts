/*
 * Works out how many spins a viewer has at the wheel. Earned chances are not stored but counted
 * again from deeds and watch time, while the player's record keeps what was gifted, spent and
 * announced. On each progress event the new total is compared with the announced one, and the
 * viewer is told of the difference.
 */
import type { LotteryCondition } from '@/service/live'
import { JOIN_CONDITION, WHEEL_STATUS } from '@/service/live/game-codes'
import type { World } from '../../world.ts'
import { pushEventTo } from '../live/chat/push.ts'
import { gamesIn } from './book.ts'
import { deedsFor, FRIENDS_TO_INVITE, progressed, REQUIRED_COMMENT, scopeOf } from './deeds.ts'
import type { ChanceSource, Wheel } from './game.ts'
import { secondsWatched } from './watch-time.ts'

const minutesPerChance = 1
const chancesForEntering = 2

/**
 * Creates the record on first use, so even a mere read leaves an entry in `wheel.players`.
 */
export const playerAt = (wheel: Wheel, uid: number) =>
  (wheel.players[uid] ??= { announced: 0, gifted: 0, spent: 0 })

/**
 * A missing wheel counts as closed, and the type guard lets callers use the wheel without another
 * check.
 */
export const isOpen = (wheel?: Wheel): wheel is Wheel =>
  wheel?.status === WHEEL_STATUS.PREHEAT || wheel?.status === WHEEL_STATUS.RUNNING

/**
 * `earned` is the raw amount, possibly a fraction or above the maximum. Rounding and capping are
 * left to `conditionsOf`.
 */
function termsOf(world: World, wheel: Wheel, uid: number, source: ChanceSource) {
  const count = (kind: number) => deedsFor(world, wheel, uid, kind).length
  switch (source) {
    case 'enter':
      return { earned: chancesForEntering, maxChance: chancesForEntering }
    case 'watch_live': {
      const seconds = secondsWatched(world, wheel, uid)
      return {
        earned: seconds / 60 / minutesPerChance,
        maxChance: 3,
        watchedDuration: minutesPerChance,
        accumulatedViewTime: seconds,
        accumulatedMinutes: seconds < 60 ? '' : `${Math.floor(seconds / 60)}分钟`,
      }
    }
    case 'like':
      return { earned: count(JOIN_CONDITION.LIKE), maxChance: 1, awardChance: 1 }
    case 'send_comment':
      return { earned: count(JOIN_CONDITION.COMMENT), maxChance: 3, comments: [REQUIRED_COMMENT] }
    case 'invite': {
      const earned = count(JOIN_CONDITION.INVITE) / FRIENDS_TO_INVITE
      return { earned, maxChance: 5, invitedCount: FRIENDS_TO_INVITE }
    }
    case 'pay_order': {
      const goods = { orderGoodsScope: scopeOf(wheel), orderGoodsIds: wheel.goodsIds }
      // Orders have no upper limit; the undefined maximum becomes Infinity in `conditionsOf`.
      return { earned: count(JOIN_CONDITION.ORDER), maxChance: undefined, ...goods }
    }
  }
}

export const conditionsOf = (world: World, wheel: Wheel, uid: number) =>
  wheel.sources.map((conditionType): LotteryCondition => {
    const { earned, ...terms } = termsOf(world, wheel, uid, conditionType)
    // 150 seconds watched earn 2.5, which counts as 2 chances. 300 seconds earn 5 and are capped
    // at 3.
    const totalChance = Math.min(Math.floor(earned), terms.maxChance ?? Infinity)
    return { conditionType, totalChance, ...terms }
  })

const sumOf = (conditions: LotteryCondition[]) =>
  conditions.reduce((sum, { totalChance = 0 }) => sum + totalChance, 0)

export function usableChances(world: World, wheel: Wheel, uid: number) {
  const { gifted, spent } = playerAt(wheel, uid)
  // Two chances for entering and one for a comment, less one spent, leave 2. The floor of 0
  // matters when a cancelled order takes back a chance that was already spent.
  return Math.max(0, sumOf(conditionsOf(world, wheel, uid)) + gifted - spent)
}

/** The chances for entering are not announced: the wheel would open over every new viewer. */
progressed.on((world, room, uid) => {
  const { wheel } = gamesIn(world, room.id)
  if (!isOpen(wheel)) return
  const player = playerAt(wheel, uid)
  const conditions = conditionsOf(world, wheel, uid)
  // Leaving out "enter" here does not take those chances away, as `usableChances` still counts
  // them.
  const earned = sumOf(conditions.filter(({ conditionType }) => conditionType !== 'enter'))
  const addChance = earned - player.announced
  // Stores the total and not the increase, so an event that earns nothing, such as a second like,
  // gives a difference of 0 and no push.
  player.announced = earned
  if (addChance > 0) pushEventTo(world, room, uid, 'lottery_add_chance', { addChance })
})
