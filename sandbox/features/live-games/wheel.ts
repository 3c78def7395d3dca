/*
 * Shows the wheel to viewers and draws for them. A turn checks the status and the viewer's
 * chances, takes the sector that the director chose or a random one, books the chance as spent and
 * settles the prize. The same sector index picks the prize in `SECTORS` and the award in the
 * answer, so the order of that list ties the two together.
 */
import { randomInt } from 'node:crypto'
import type { doLiveLottery, getLotteryActivity, LotteryAward } from '@/service/live'
import { WHEEL_STATUS } from '@/service/live/game-codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { requireRoom } from '../live/book.ts'
import { pushEvent } from '../live/chat/push.ts'
import { gamesIn, requireGame } from './book.ts'
import { conditionsOf, playerAt, usableChances } from './chances.ts'
import { draws, personOf, settleDraw } from './draws.ts'
import type { Wheel } from './game.ts'
import { PRIZES, showPrize } from './prizes.ts'

const { coupon, gift, points, beautyCoupon, otherGift, morePoints } = PRIZES

/** All are equally likely. */
export const SECTORS = [
  coupon,
  undefined,
  gift,
  points,
  beautyCoupon,
  undefined,
  otherGift,
  morePoints,
]

/**
 * Ids follow the position: sector 3, the 50 points, is award 104. An empty sector is an award too,
 * with the consolation as its name.
 */
const awardAt = (world: World, sector: number): LotteryAward => ({
  id: 101 + sector,
  awardType: SECTORS[sector]?.type ?? 'thank',
  ...showPrize(world, SECTORS[sector]),
})

const summaryOf = ({ id, status, startTime, endTime }: Wheel) => ({
  id,
  status,
  startTime: shopTime(startTime),
  endTime: shopTime(endTime),
})

/**
 * Preheating has an event of its own; the other statuses share one. The status is stored first,
 * because the summary reads it.
 */
export function setWheelStatus(world: World, wheel: Wheel, status: number) {
  wheel.status = status
  const event = status === WHEEL_STATUS.PREHEAT ? 'lottery_preheat' : 'lottery'
  pushEvent(world, requireRoom(world, wheel.liveId), event, summaryOf(wheel))
}

/**
 * The list of draws covers more than this wheel, hence the comparison by game. The id is the
 * draw's position in the whole list, taken before filtering, so it stays unique among the winners.
 * Reversing puts later draws first.
 */
const winnersOf = (world: World, wheel: Wheel) =>
  draws(world)
    .flatMap(({ game, uid, prize }, id) =>
      game.id === wheel.id && prize
        ? [{ id, ...personOf(world, uid), awardName: showPrize(world, prize).awardName }]
        : [],
    )
    .reverse()

export const endpoints: Endpoints = {
  'GET /pym-live/api/auth/live/lottery'({
    world,
    account: { uid },
    fields,
  }: Call<{ liveId: string }>): Answer<typeof getLotteryActivity> {
    const { wheel } = gamesIn(world, fields.liveId)
    // An ended wheel is still answered, so that viewers can see the winners until it is closed.
    if (!wheel || wheel.status === WHEEL_STATUS.CLOSED) return null
    return {
      ...summaryOf(wheel),
      detailDesc:
        '每抽一次用掉一次机会，活动结束后未用的机会作废。\n实物奖品请在「我的礼物」中领取。',
      listShow: 1,
      conditionList: conditionsOf(world, wheel, uid),
      awardList: SECTORS.map((_, sector) => awardAt(world, sector)),
      userChance: { usableChances: usableChances(world, wheel, uid) },
      lotteryList: winnersOf(world, wheel),
    }
  },

  'POST /pym-live/api/auth/live/lottery/turn'({
    world,
    account: { uid },
    fields,
  }: Call): Answer<typeof doLiveLottery> {
    const wheel = requireGame(world, 'wheel', fields.lotteryId)
    if (wheel.status !== WHEEL_STATUS.RUNNING) throw new Refusal('活动不在进行中')
    // Both checks come before the sector is taken, so a refused turn leaves the director's choice
    // for the next draw.
    if (!usableChances(world, wheel, uid)) throw new Refusal('抽奖次数不足')
    // `??` keeps a chosen sector 0. Otherwise the random index runs from 0 to 7, one for each of
    // the eight sectors.
    const sector = wheel.nextSector ?? randomInt(SECTORS.length)
    // The choice holds for a single draw, whoever makes it.
    delete wheel.nextSector
    playerAt(wheel, uid).spent++
    // An empty sector is settled as well, without a prize: it uses up the chance and answers with
    // `success` false.
    settleDraw(world, wheel, uid, SECTORS[sector])
    return { success: Boolean(SECTORS[sector]), award: awardAt(world, sector) }
  },
}
