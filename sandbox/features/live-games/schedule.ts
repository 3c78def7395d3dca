/*
 * Moves the games of all rooms through their states as the clock passes their times. `stepsOf`
 * finds the next step of each game from its current state, and `advanceGames` runs the due ones,
 * earliest first, or sets an alarm for the next.
 */
import { BAG_STATE, RAIN_STATE, WHEEL_STATUS } from '@/service/live/game-codes'
import { hour, minute } from '../../durations.ts'
import { clockTick } from '../../events.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { games } from './book.ts'
import type { RoomGames } from './game.ts'
import { drawBag } from './lucky-bag.ts'
import { endRain, setRainState } from './red-packets.ts'
import { setGiftsOver } from './watch-gifts.ts'
import { setWheelStatus } from './wheel.ts'

type Step = [time: number, run: () => void]

/** An ended wheel can still be looked at for this long. */
const wheelAfterlife = 5 * minute

const alarms = new WeakMap<World, NodeJS.Timeout>()

/**
 * Yields at most one step per game. A step must change the state it was chosen by, or
 * `advanceGames` would run it without end.
 */
function* stepsOf(world: World, { wheel, bag, rain, watchGift }: RoomGames): Generator<Step> {
  const { PREHEAT, RUNNING, ENDED, CLOSED } = WHEEL_STATUS
  const toStatus = (status: number) => () => setWheelStatus(world, wheel!, status)
  if (wheel?.status === PREHEAT) yield [wheel.startTime, toStatus(RUNNING)]
  if (wheel?.status === RUNNING) yield [wheel.endTime, toStatus(ENDED)]
  if (wheel?.status === ENDED) yield [wheel.endTime + wheelAfterlife, toStatus(CLOSED)]
  if (bag?.state === BAG_STATE.RUNNING) yield [bag.endTime, () => drawBag(world, bag)]
  if (rain?.state === RAIN_STATE.PENDING) {
    yield [rain.startTime, () => setRainState(world, rain, RAIN_STATE.RUNNING)]
  }
  if (rain?.state === RAIN_STATE.RUNNING) yield [rain.endTime, () => endRain(world, rain)]
  if (watchGift && !watchGift.isOver) {
    yield [watchGift.endTime, () => setGiftsOver(world, watchGift, true)]
  }
}

/** Takes the steps that are due. An alarm takes the next, because no request may come by then. */
export function advanceGames(world: World) {
  clearTimeout(alarms.get(world))
  const steps = Object.values(games(world)).flatMap((room) => [...stepsOf(world, room)])
  const [next] = steps.sort(([one], [other]) => one - other)
  if (!next) return
  const [time, run] = next
  const wait = time - now(world)
  // A step further off gets no alarm; a later call sets one when it is near.
  if (wait > hour) return
  // `unref` lets the process exit while an alarm is waiting.
  if (wait > 0) return void alarms.set(world, setTimeout(advanceGames, wait, world).unref())
  run()
  // The steps are worked out anew after each run: a preheated wheel whose end has passed first
  // runs, then ends.
  advanceGames(world)
}

clockTick.on(advanceGames)
