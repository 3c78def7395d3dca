/*
 * Rewards viewers for the time they have watched since the gifts were announced. An award goes
 * from pending to ready when a report finds enough time, and from ready to received or gone when
 * it is claimed. Claiming does not measure the time again, so the report has to come first.
 * Progress is kept by uid and award id in the `states` of the game, and the watch time comes from
 * the stretches that reports and open connections leave.
 */
import type { finishWatchGift, watchGiftReceive, watchGiftRunning } from '@/service/live'
import { WATCH_AWARD } from '@/service/live/game-codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { requireRoom } from '../live/book.ts'
import { pushEvent, pushEventTo } from '../live/chat/push.ts'
import { gamesIn, requireGame } from './book.ts'
import { isOpen, playerAt } from './chances.ts'
import { settleDraw } from './draws.ts'
import type { GamePrize, WatchGift } from './game.ts'
import { PRIZES, showPrize } from './prizes.ts'
import { countConnectedTime, secondsWatched } from './watch-time.ts'

/** `duration` is in minutes. Without a prize, an award is a chance at the wheel. */
const awards: { id: number; duration: number; prize?: GamePrize }[] = [
  { id: 1, duration: 1, prize: PRIZES.coupon },
  { id: 2, duration: 3 },
  { id: 3, duration: 10, prize: PRIZES.beautyCoupon },
  { id: 4, duration: 20 },
]

const wheelChance = () => ({ awardName: '转盘抽奖机会', awardImage: picture('things/wheel.webp') })

/**
 * Creates the viewer's record when it is missing and stores it in the game, so that what callers
 * write to the result is kept.
 */
const statesOf = (gift: WatchGift, uid: number) => (gift.states[uid] ??= {})

/**
 * The event carries no data: clients have to ask for the gifts again to learn what changed.
 */
export function setGiftsOver(world: World, gift: WatchGift, isOver: boolean) {
  gift.isOver = isOver
  pushEvent(world, requireRoom(world, gift.liveId), 'watch_gift')
}

/** The room's running gifts, with the viewer's watch time brought up to date. */
function runningGifts(world: World, liveId: string, uid: number) {
  const { watchGift } = gamesIn(world, liveId)
  // Brings the time up to now before callers read it, since a viewer may have been connected for a
  // while without sending a report.
  countConnectedTime(world, requireRoom(world, liveId), uid)
  return watchGift?.isOver ? undefined : watchGift
}

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/live/watch_gift/running'({
    world,
    account: { uid },
    fields,
  }: Call<{ liveId: string }>): Answer<typeof watchGiftRunning> {
    const gift = runningGifts(world, fields.liveId, uid)
    if (!gift) return null
    // An award without an entry in the states is pending. One without a prize is shown as a chance
    // at the wheel.
    return {
      id: gift.id,
      watchDuration: secondsWatched(world, gift, uid),
      remark:
        '累计观看满指定时长即可领取对应奖励，每份奖励限领一次。\n抽奖机会只能在转盘活动期间领取。',
      awards: awards.map(({ id, duration, prize }) => ({
        id,
        duration,
        giftType: prize ? 'coupon' : 'lottery_chance',
        awardState: statesOf(gift, uid)[id] ?? WATCH_AWARD.PENDING,
        ...(prize ? showPrize(world, prize) : wheelChance()),
      })),
    }
  },

  'POST /pym-live/api/auth/live/watch_gift/watch_report'({
    world,
    account: { uid },
    fields,
  }: Call<{ liveId: string; awardId: string }>): Answer<typeof finishWatchGift> {
    const gift = runningGifts(world, fields.liveId, uid)
    const award = awards.find(({ id }) => id === Number(fields.awardId))
    if (!gift || !award) throw new Refusal('活动已结束')
    // Award 2 lasts 3 minutes and so needs 180 seconds; with 179 it stays pending, and the viewer
    // can report again later.
    const isReached = secondsWatched(world, gift, uid) >= 60 * award.duration
    // Set only when there is no state yet. A plain assignment would make a received award ready
    // again, and it could be claimed twice.
    if (isReached) statesOf(gift, uid)[award.id] ??= WATCH_AWARD.READY
    // Sent whether or not the time was reached, to the reporting viewer alone.
    pushEventTo(world, requireRoom(world, gift.liveId), uid, 'watch_gift')
  },

  /** While no wheel is open, no chances are left. */
  'POST /pym-live/api/auth/live/watch_gift/receive_award'({
    world,
    account: { uid },
    fields,
  }: Call): Answer<typeof watchGiftReceive> {
    const gift = requireGame(world, 'watchGift', fields.id)
    const award = awards.find(({ id }) => id === Number(fields.awardId))
    const states = statesOf(gift, uid)
    if (gift.isOver) throw new Refusal('活动已结束')
    // Covers an unknown award as well as one that is still pending or has been claimed already.
    if (!award || states[award.id] !== WATCH_AWARD.READY) throw new Refusal('该奖励现在不能领取')
    const { wheel } = gamesIn(world, gift.liveId)
    // A prize is settled like a won draw. A chance is added to the viewer's account at the open
    // wheel, where it can be spent on a turn.
    if (award.prize) settleDraw(world, gift, uid, award.prize)
    else if (isOpen(wheel)) playerAt(wheel, uid).gifted++
    // A coupon award is always left. A chance claimed while no wheel is open is lost: its state
    // becomes gone, the answer is false and it can't be claimed later.
    const isLeft = Boolean(award.prize) || isOpen(wheel)
    states[award.id] = isLeft ? WATCH_AWARD.RECEIVED : WATCH_AWARD.GONE
    return isLeft
  },
}
