/*
 * Answers the service's lucky bag requests by joining the bags, their numbers and the
 * descriptions. Handlers under `auth` work for the logged-in `account`; the others take an
 * optional `visitor` or no user at all. Only two handlers write: `lottery` adds a number, and
 * `pop_callback` marks a result as seen. Drawing and paying are left to the clock listener in
 * `numbers.ts`.
 */
import type {
  BagPageRequest,
  getDetail,
  lotteryLuckyBag,
  queryLotteryList,
  queryPrizePop,
  requestMyPrize,
  requestPrizeRanking,
} from '@/service/blessing-bag'
import { BAG_STATUS } from '@/service/blessing-bag/codes'
import type { getLuckyBagPopup } from '@/service/home'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import { shopTime } from '../../shop-time.ts'
import { describePrize } from '../prizes/prize.ts'
import { bags, NUMBERS_PER_USER, requireBag, statusOf } from './bags.ts'
import { describeBag, describeNumber, describeOwner, unseenResults } from './describe.ts'
import { drawNumber, numbersIn, numbersOf } from './numbers.ts'

export const endpoints: Endpoints = {
  'POST /pym-activity/api/transform/lucky_bag_lottery/detail': ({
    world,
    fields,
    visitor,
  }: Call): Answer<typeof getDetail> =>
    describeBag(world, requireBag(world, fields.id), visitor?.uid),

  'POST /pym-activity/api/auth/lucky_bag_lottery/lottery'({
    world,
    fields,
    account,
    now,
  }: Call): Answer<typeof lotteryLuckyBag> {
    const bag = requireBag(world, fields.id)
    // Checked before the limit, so a bag that has ended gives this refusal even to a user who has
    // used up all numbers.
    if (statusOf(bag, now) !== BAG_STATUS.RUNNING) throw new Refusal('不在活动时间内')
    if (numbersOf(world, bag, account.uid).length >= NUMBERS_PER_USER) {
      throw new Refusal('抽号机会已用完')
    }
    return drawNumber(world, bag, account.uid)
  },

  'POST /pym-activity/api/auth/lucky_bag_lottery/pop_callback'({
    world,
    fields,
    account,
  }: Call): Answer<typeof queryPrizePop> {
    // Searching only the account's own unread results keeps a user from acknowledging someone
    // else's. An unknown or already seen id changes nothing.
    const results = unseenResults(world, requireBag(world, fields.id), account.uid)
    const result = results.find(({ id }) => id === Number(fields.resultId))
    if (result) result.isSeen = true
  },

  'POST /pym-activity/api/auth/lucky_bag_lottery/index/lottery'({
    world,
    account,
  }: Call): Answer<typeof getLuckyBagPopup> {
    // Shows one result at a time, by order of the bags and then of the numbers. Once it is
    // acknowledged, the next request finds the following one.
    const [result] = bags(world).flatMap((bag) => unseenResults(world, bag, account.uid))
    return result ? { lotteryId: result.bagId, luckyNo: result.luckyNo } : null
  },

  'POST /pym-activity/api/transform/lucky_bag_lottery/list'({
    world,
    fields,
    visitor,
    now,
  }: Call): Answer<typeof queryLotteryList> {
    // A bag without a group gives an empty list; otherwise all ungrouped bags would count as one
    // series. `filter` makes a new array, so `sort` leaves the table's order alone.
    const { groupName } = requireBag(world, fields.id)
    return bags(world)
      .filter((bag) => groupName && bag.groupName === groupName)
      .sort((one, other) => other.startTime - one.startTime)
      .map((bag) => {
        // Empty for a visitor who isn't logged in, which makes both `join` and `lottery` false.
        const own = numbersOf(world, bag, visitor?.uid)
        return {
          id: bag.id,
          title: bag.title,
          status: statusOf(bag, now),
          join: own.length > 0,
          lottery: own.some(({ prize }) => prize),
          startTime: shopTime(bag.startTime),
          endTime: shopTime(bag.endTime),
        }
      })
  },

  'POST /pym-activity/api/auth/lucky_bag_lottery/my_prize'({
    world,
    fields,
    account,
  }: Call<BagPageRequest>): Answer<typeof requestMyPrize> {
    const bag = requireBag(world, fields.id)
    // The state exists only after `describeNumber`, so the filter has to follow it. A missing or
    // zero `state` in the request lets every row through.
    const rows = numbersOf(world, bag, account.uid)
      .map((number) => describeNumber(world, bag, number))
      .filter(({ state }) => !fields.state || state === fields.state)
    return pageOf(rows, fields)
  },

  'POST /pym-activity/api/transform/lucky_bag_lottery/ranking'({
    world,
    fields,
  }: Call<BagPageRequest>): Answer<typeof requestPrizeRanking> {
    // Prizes are set by the draw, so the list is empty before it. Sample bag 4 has 11 winners, one
    // for each entry of its pool.
    const winners = numbersIn(world, requireBag(world, fields.id))
      .filter(({ prize }) => prize)
      .map((number) => ({
        ...describeOwner(world, number),
        luckyNo: number.luckyNo,
        rewardContent: JSON.stringify([describePrize(world, number.prize!)]),
      }))
    return pageOf(winners, fields)
  },
}
