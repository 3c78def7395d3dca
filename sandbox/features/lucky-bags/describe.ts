/*
 * Turns bags and lucky numbers into the shapes that the service returns, with times formatted and
 * prizes described as JSON text. `describeBag` builds the whole detail page for one viewer and
 * uses the smaller functions for owners, numbers and unread results. Nothing here changes the
 * world. Without a `uid`, the viewer's own parts come out empty.
 */
import type { LuckyBagDetail, LuckyBagPrize } from '@/service/blessing-bag'
import { NUMBER_STATE, PAYOUT } from '@/service/blessing-bag/codes'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { neighbour } from '../account/neighbours.ts'
import { describePrize } from '../prizes/prize.ts'
import { NUMBERS_PER_USER, statusOf } from './bags.ts'
import type { Bag } from './bags.ts'
import { numbersIn, numbersOf, payoutTime } from './numbers.ts'
import type { LuckyNumber } from './numbers.ts'

const rules = `<ol><li>活动期间每人可抽取 ${NUMBERS_PER_USER} 个八位红包编号。</li>
  <li>到时自动开奖，结果以弹窗告知。</li><li>实物奖品请在三十天内到「我的礼物」领取。</li></ol>`

/**
 * Numbers without an account have no `uid`, so the lookup fails and a neighbour is chosen by the
 * number's id.
 */
export function describeOwner(world: World, { id, uid }: LuckyNumber) {
  const { userName, userPhoto } = accounts(world).find((one) => one.uid === uid) ?? neighbour(id)
  return { userName, userPhoto }
}

export function describeNumber(world: World, bag: Bag, number: LuckyNumber) {
  const { id, luckyNo, time, prize, isPaid } = number
  // This is the state of a number without a prize. For a winner, `win` is spread last and replaces
  // it; without a prize, `win` is undefined and adds nothing.
  const state = bag.isDrawn ? NUMBER_STATE.LOST : NUMBER_STATE.OPEN
  const win = prize && {
    state: NUMBER_STATE.WON,
    rewardType: prize.type,
    rewardContent: JSON.stringify(describePrize(world, prize)),
    status: isPaid ? PAYOUT.PAID : PAYOUT.PENDING,
    lotteryTime: shopTime(payoutTime(bag, prize)),
  }
  return { id, luckyNo, state, createTime: shopTime(time), ...win } satisfies LuckyBagPrize
}

/**
 * Empty until the bag is drawn, so open numbers are never announced as results.
 */
export const unseenResults = (world: World, bag: Bag, uid?: number) =>
  numbersOf(world, bag, uid).filter(({ isSeen }) => bag.isDrawn && !isSeen)

export function describeBag(world: World, bag: Bag, uid?: number): LuckyBagDetail {
  // Used for the participants. Each account counts once, and each number without an account counts
  // as a person under its negative id, which can't meet a `uid`. Sample bag 4 has 24 numbers: 4
  // accounts and 14 neighbours make 18. After the draw, `barrageUser` keeps only the winners.
  const all = numbersIn(world, bag)
  // In the order of drawing. The page gets them newest first, and `reverse` works on the mapped
  // copy, so the table keeps its order.
  const own = numbersOf(world, bag, uid)
  const describe = (number: LuckyNumber) => describeNumber(world, bag, number)
  return {
    title: bag.title,
    imageUrl: bag.cover && picture(bag.cover),
    status: statusOf(bag, now(world)),
    groupName: bag.groupName,
    joinNum: new Set(all.map((number) => number.uid ?? -number.id)).size,
    content: rules,
    shareDesc: `${bag.title}，快来抽一个好运编号`,
    shareImg: picture('things/packet.webp'),
    startTime: shopTime(bag.startTime),
    endTime: shopTime(bag.endTime),
    lotteryTime: shopTime(bag.lotteryTime),
    barrageUser: all
      .filter(({ prize }) => prize || !bag.isDrawn)
      .map((number) => describeOwner(world, number)),
    luckyBags: own.map(describe).reverse(),
    lotteryRewards: bag.tiers.map(({ name, prizes }, index) => ({
      stepNum: index + 1,
      rewardName: name,
      rewardContent: JSON.stringify(prizes.map((prize) => describePrize(world, prize))),
    })),
    residueLotteryNum: NUMBERS_PER_USER - own.length,
    lotteryPopResults: unseenResults(world, bag, uid).map(describe),
  }
}
