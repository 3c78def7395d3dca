/*
 * Runs the red packet rain, which is announced, started and ended by state changes on one
 * `Giveaway`. Meeting the condition only makes a viewer qualified; they enter by tapping during
 * the rain, through the join endpoint. `endRain` settles the entrants and sets the final state.
 * Viewers learn their own standing by private events, while the room gets the common summary.
 */
import type {
  getRedBagActivity,
  getRedBagDetail,
  joinRedbagActivity,
  RedPacketRain,
} from '@/service/live'
import { RAIN_STATE } from '@/service/live/game-codes'
import { day } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { requireRoom } from '../live/book.ts'
import { pushEvent, pushEventTo } from '../live/chat/push.ts'
import { gamesIn, requireGame } from './book.ts'
import { joinTermsOf, progressed, qualifies } from './deeds.ts'
import { settleDraw } from './draws.ts'
import type { Giveaway } from './game.ts'
import { showPrize } from './prizes.ts'
import { viewersIn } from './watch-time.ts'

/**
 * A missing rain counts as not coming, so callers can pass what they find in the room and use the
 * rain once this holds.
 */
export const isComing = (rain?: Giveaway): rain is Giveaway =>
  rain?.state === RAIN_STATE.PENDING || rain?.state === RAIN_STATE.RUNNING

const summaryOf = ({ id, state, condition, title, prize, startTime, endTime }: Giveaway) => ({
  id,
  state,
  condition,
  title,
  type: prize.type as RedPacketRain['type'],
  startTime: shopTime(startTime),
  endTime: shopTime(endTime),
})

/**
 * The two are independent: a viewer can be qualified for a while before they join.
 */
const standingOf = (world: World, rain: Giveaway, uid: number) => ({
  isQualification: qualifies(world, rain, uid),
  isJoin: rain.entrants.includes(uid),
})

function tellStanding(world: World, rain: Giveaway, uid: number) {
  const room = requireRoom(world, rain.liveId)
  pushEventTo(world, room, uid, 'red_packet_rain', standingOf(world, rain, uid))
}

/**
 * The state has to change before the room's event, whose summary contains it.
 */
export function setRainState(world: World, rain: Giveaway, state: number) {
  const room = requireRoom(world, rain.liveId)
  rain.state = state
  for (const uid of viewersIn(world, room)) tellStanding(world, rain, uid)
  pushEvent(world, room, 'red_packet_rain', { ...summaryOf(rain), redPacketRainId: rain.id })
}

/** Everybody who has tapped wins, unless `isMiss`. */
export function endRain(world: World, rain: Giveaway, isMiss = false) {
  // A copy, so that the winners don't share a list with the entrants. Entrants are not tested
  // again here, because joining has already done so.
  rain.winners = isMiss ? [] : [...rain.entrants]
  for (const uid of rain.entrants) settleDraw(world, rain, uid, isMiss ? undefined : rain.prize)
  // Comes last, so that the winners are known when viewers react to the end.
  setRainState(world, rain, RAIN_STATE.ENDED)
}

function winningsOf(world: World, { prize, endTime }: Giveaway): Partial<RedPacketRain> {
  if (prize.type !== 'coupon') return { points: prize.num, ...showPrize(world, prize) }
  // Amounts are kept in hundredths: a `value` of 1500 is shown as 15. `useThreshold` is 1 when
  // there is no minimum spend; with a minimum of 9900 it is 0 and `conditionPrice` is 99.
  const { name, value, minimumSpend = 0, days } = prize.coupon
  const coupon = {
    awardName: name,
    discountPrice: value / 100,
    useThreshold: Number(!minimumSpend),
    conditionPrice: minimumSpend / 100,
    startTime: shopTime(endTime),
    endTime: shopTime(endTime + days * day),
  }
  // A coupon prize without a number counts as one.
  return { coupon, awardNum: prize.num ?? 1 }
}

function showRain(world: World, rain: Giveaway, uid: number): RedPacketRain {
  const isWin = rain.winners.includes(uid)
  // Winnings are added only for a winner. A coupon keeps its own start and end inside `coupon`, so
  // they don't clash with the times of the rain in the summary.
  return {
    ...(isWin && winningsOf(world, rain)),
    ...summaryOf(rain),
    ...joinTermsOf(world, rain, uid),
    ...standingOf(world, rain, uid),
    isWin,
  }
}

// Progress does not enter anybody here, as it does for a bag. It only tells the viewer whether
// they may tap, which is of use before the rain starts too.
progressed.on((world, room, uid) => {
  const { rain } = gamesIn(world, room.id)
  if (isComing(rain)) tellStanding(world, rain, uid)
})

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/live/red_packet_rain/get_running_packet_rain'({
    world,
    account,
    fields,
  }: Call<{ liveId: string }>): Answer<typeof getRedBagActivity> {
    const { rain } = gamesIn(world, fields.liveId)
    return isComing(rain) ? showRain(world, rain, account.uid) : null
  },

  'POST /pym-live/api/auth/live/red_packet_rain/get_packet_rain_detail': ({
    world,
    account,
    fields,
  }: Call): Answer<typeof getRedBagDetail> =>
    showRain(world, requireGame(world, 'rain', fields.redPacketRainId), account.uid),

  'POST /pym-live/api/auth/live/red_packet_rain/join_packet_rain'({
    world,
    account: { uid },
    fields,
  }: Call): Answer<typeof joinRedbagActivity> {
    const rain = requireGame(world, 'rain', fields.redPacketRainId)
    if (rain.state !== RAIN_STATE.RUNNING) throw new Refusal('红包雨不在进行中')
    if (!qualifies(world, rain, uid)) throw new Refusal('还没有满足参与条件')
    // Repeated taps leave one entry, since `endRain` pays once per entry.
    if (!rain.entrants.includes(uid)) rain.entrants.push(uid)
    tellStanding(world, rain, uid)
  },
}
