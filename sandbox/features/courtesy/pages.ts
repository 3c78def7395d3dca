/*
 * Serves the campaign's pages: the open rounds of a product, the rounds of an order, one round by
 * id, and the published result. The lists pick rounds first and then describe them all the same
 * way. The result is worked out from the orders on each call instead of being read from storage,
 * and is refused until the round has ended.
 */
import type {
  CourtesyListQuery,
  IsShowCourtesy,
  queryCourtesy,
  requestCourtesyList,
  selectPromulgate,
  showCourtesyById,
} from '@/service/courtesy'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cursorPage, pageOf } from '../../gateway/paging.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { wornFrame } from '../account/frames.ts'
import { personOf } from '../account/neighbours.ts'
import { countsGoods } from '../campaigns/purchases.ts'
import { periodOf, phaseOf, requireCampaign } from '../campaigns/schedule.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { ordersOf } from '../orders/book.ts'
import { awardOf, describeGift, describeRound } from './describe.ts'
import { rounds } from './rounds.ts'
import { entriesOf, placesOf, rivalsOf } from './winners.ts'

/**
 * Upcoming rounds count as open too; only ended ones are left out.
 */
function openRounds(call: ProductCall) {
  const product = requireProduct(call)
  return rounds.filter(
    (round) => phaseOf(call.world, round) !== 'ENDED' && countsGoods(round, product),
  )
}

/**
 * The search covers the caller's own orders, so the number of another account's order is refused
 * like one that doesn't exist.
 */
function roundsOfOrder({ world, account, fields }: Call<CourtesyListQuery>) {
  const order = ordersOf(world, account.uid).find(({ orderNo }) => orderNo === fields.orderNo)
  if (!order) throw new Refusal('订单不存在')
  // An order names a round in its `freebies` only once the round has settled, or when the sample
  // data says so. The entries add the rounds that are still running. Unlike in `openRounds`, ended
  // rounds stay in the list.
  return rounds.filter(
    (round) =>
      order.offers?.freebies?.some(({ id }) => id === round.id) ||
      entriesOf(world, round).some((entry) => entry.order === order),
  )
}

const buyer = (world: World, uid: number) => ({ ...personOf(world, uid), ...wornFrame(world, uid) })

export const endpoints: Endpoints = {
  'GET /pym-order-mgr/api/order/goods_freebie': (call: ProductCall): Answer<typeof queryCourtesy> =>
    openRounds(call).map((round) => describeRound(call.world, round)),

  'GET /pym-order-mgr/api/order/freebie/product_check': (
    call: ProductCall,
  ): Answer<typeof IsShowCourtesy> => openRounds(call).length > 0,

  'GET /pym-order-mgr/api/auth/order/freebie/list'(
    call: ProductCall & Call<CourtesyListQuery>,
  ): Answer<typeof requestCourtesyList> {
    // An order number takes precedence; without one, the call must identify a product.
    const listed = call.fields.orderNo ? roundsOfOrder(call) : openRounds(call)
    return cursorPage(
      listed.map((round) => describeRound(call.world, round)),
      call.fields.pk,
    )
  },

  'GET /pym-order-mgr/api/auth/order/freebie/getById': ({
    world,
    fields,
  }: Call): Answer<typeof showCourtesyById> =>
    describeRound(world, requireCampaign(rounds, fields.freebieId)),

  'GET /pym-order-mgr/api/auth/order/freebie/promulgate'({
    world,
    account,
    fields,
  }: Call): Answer<typeof selectPromulgate> {
    const round = requireCampaign(rounds, fields.freebieId)
    if (phaseOf(world, round) !== 'ENDED') throw new Refusal('活动结束后公示结果')
    const won = entriesOf(world, round).filter(({ prizes }) => prizes.length)
    // Rivals come first because `entriesOf` starts counting places after them. An account appears
    // once for each of its winning orders. The payment times stay numbers here and become text
    // only in the page below.
    const winners = [
      ...rivalsOf(world, round),
      ...won.map(({ order }) => ({ ...buyer(world, order.uid), payTime: order.payTime! })),
    ]
    // Without an order number, the prizes of all the account's winning orders are put together.
    const prizes = won
      .filter(
        ({ order }) =>
          order.uid === account.uid && (!fields.orderNo || order.orderNo === fields.orderNo),
      )
      .flatMap((entry) => entry.prizes.map((prize) => describeGift(world, prize)))
    // One order can take several places when pieces count. With 28 rivals and an order of two
    // pieces, 30 places are gone but only 29 winners are listed, so the count alone doesn't show
    // it. A later order without a prize does.
    const isFull = winners.length >= placesOf(round) || won.length < entriesOf(world, round).length
    // When the places ran out, the end time is the last winner's payment; otherwise it is the end
    // of the period.
    return {
      ...pageOf(
        winners.map((winner) => ({ ...winner, payTime: shopTime(winner.payTime) })),
        fields,
      ),
      userAward: {
        ...awardOf(world, round),
        haveAward: Number(prizes.length > 0),
        awardInfo: '<p>赠品已发放，实物请在“我的礼物”中领取。</p>',
        endTime: shopTime(isFull ? winners.at(-1)!.payTime : periodOf(world, round).end),
        freebieStepAwardList: prizes.map((prize) => ({ ...prize, rewardQuantity: prize.num })),
      },
    }
  },
}
