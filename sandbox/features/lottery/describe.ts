/*
 * Shapes lotteries and draws into service replies without changing them. describeLottery gives the
 * grid together with the player's balance, describeResult covers one draw, and describeRecord
 * extends that result for the history. Of the award itself a draw stores only the id, so awardOf
 * looks up the title, picture and type in the lottery each time.
 */
import type { GridLottery, LotteryDrawResult, LotteryRecord } from '@/service/lottery'
import { AWARD_TYPE, DRAW_OUTCOME, JOIN_TYPE } from '@/service/lottery/codes'
import { topicLink } from '../../links.ts'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { describePrize } from '../prizes/prize.ts'
import { chancesLeft } from './book.ts'
import type { Draw } from './draws.ts'
import { findLottery } from './lotteries.ts'
import { ruleOf, statusOf } from './lottery.ts'
import type { Award, Lottery } from './lottery.ts'

const awardTypes = {
  points: AWARD_TYPE.POINTS,
  coupon: AWARD_TYPE.COUPON,
  gift: AWARD_TYPE.GIFT,
  lottery: AWARD_TYPE.CHANCE,
  avatarFrame: AWARD_TYPE.AVATAR_FRAME,
  other: AWARD_TYPE.OTHER,
  freeOrder: AWARD_TYPE.FREE_ORDER,
}

/**
 * Two prize types have fixed pictures here; the rest take theirs from describePrize.
 */
function imageOf(world: World, { prize }: Award) {
  switch (prize.type) {
    case 'other':
      return picture('scenes/rose-tulips.webp')
    case 'freeOrder':
      return picture('things/packet.webp')
    default:
      return describePrize(world, prize).img
  }
}

const describeAward = (world: World, award: Award) => ({
  awardTitle: award.title,
  awardImage: imageOf(world, award),
  awardType: awardTypes[award.prize.type],
})

/**
 * A lottery has no separate end for gaining chances, so ruleEndTime repeats endTime. isAllProduct
 * is true when the GOODS rule has no category, and also when there is no GOODS rule at all, as in
 * lottery 3.
 */
export const describeLottery = (world: World, lottery: Lottery, uid: number): GridLottery => ({
  id: lottery.id,
  title: lottery.title,
  status: statusOf(lottery, now(world)),
  bgColor: String(lottery.theme),
  awardList: lottery.awards.map((award) => ({ id: award.id, ...describeAward(world, award) })),
  unlessInfo: [{ prizelessTitle: '谢谢参与' }],
  userLotteryCount: chancesLeft(world, { uid, lotteryId: lottery.id }),
  startTime: shopTime(lottery.startTime),
  endTime: shopTime(lottery.endTime),
  ruleStartTime: shopTime(lottery.ruleStartTime),
  ruleEndTime: shopTime(lottery.endTime),
  ruleTimeShow: Number(lottery.theme === 1),
  description: '<p>每次抽奖消耗一次机会。实物奖品请在三十天内到「我的礼物」领取。</p>',
  showList: Number(!lottery.hidesWinners),
  isAllProduct: !ruleOf(lottery, JOIN_TYPE.GOODS)?.category,
})

/**
 * Gives undefined for a miss, because award ids start at 1 and MISS is 0. The draw's lottery
 * itself must exist.
 */
export const awardOf = (world: World, { lotteryId, awardId }: Draw) =>
  findLottery(world, lotteryId)!.awards.find(({ id }) => id === awardId)

export function describeResult(world: World, draw: Draw): LotteryDrawResult {
  const award = awardOf(world, draw)
  if (!award) {
    const { consolation } = findLottery(world, draw.lotteryId)!
    // Stays undefined when the lottery names no consolation, and spreading undefined below adds no
    // fields.
    const offer = consolation && { jump: topicLink(consolation), prizelessMsg: '美妆专场正在满减' }
    return { isAward: DRAW_OUTCOME.MISSED, ...offer }
  }
  // makeDraw never sets isExpired, so a fresh win is reported as WON; the expired case comes from
  // the sample draw in lottery 7.
  return {
    ...describeAward(world, award),
    isAward: draw.isExpired ? DRAW_OUTCOME.EXPIRED : DRAW_OUTCOME.WON,
    awardId: award.id,
    freeOrderNo: draw.freeOrderNo,
    partakeMsg: award.prize.type === 'other' ? '客服将在三个工作日内与您联系' : undefined,
  }
}

export function describeRecord(world: World, draw: Draw): LotteryRecord {
  // For an award of chances, prize.id is the lottery they belong to, not the one drawn: winning
  // award 6 in lottery 1 gives awardLotteryId 2.
  const prize = awardOf(world, draw)?.prize
  return {
    ...describeResult(world, draw),
    awardLotteryId: prize?.type === 'lottery' ? prize.id : undefined,
    freeOrderDesc: draw.freeOrderNo && '确认收货后，实付金额将退回钱包',
    liveName: draw.liveName,
    lotteryTypeName: '九宫格抽奖',
    lotteryTitle: findLottery(world, draw.lotteryId)!.title,
    lotteryTime: shopTime(draw.time),
  }
}
