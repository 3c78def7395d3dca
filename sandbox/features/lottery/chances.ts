/*
 * Answers requests about gaining chances: the rules and their progress, qualifying orders and
 * goods, browsing, point exchange and the chance history. Handlers resolve the lottery through
 * requireLottery or playerOf and leave limits and bookings to earning.ts. The exception is check,
 * which starts from an order number and looks for the lottery it led to.
 */
import { STATE_WAIT_RECEIVE, STATE_WAIT_SEND } from '@/constants/order'
import type {
  checkPaylottery,
  getAwardChanceList,
  getAwardChangeByscore,
  getOrderListChance,
  getshopList,
  lotteryPageClick,
  MoreAwardChange,
} from '@/service/lottery'
import { CHANCE_STATE, JOIN_TYPE } from '@/service/lottery/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { shopTime } from '../../shop-time.ts'
import { sampleRewards } from '../after-pay/rewards.ts'
import { shopGoods } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'
import { ordersOf, ordersOfMain } from '../orders/book.ts'
import { spendPoints } from '../points/book.ts'
import { entriesOf } from './book.ts'
import { describeRule } from './describe-rule.ts'
import { canEarn, chancesOfPayment, earn, qualifies } from './earning.ts'
import { playerOf, requireLottery } from './lotteries.ts'
import type { LotteryCall } from './lotteries.ts'
import { ruleOf } from './lottery.ts'

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/lottery/more_chance': (
    call: LotteryCall,
  ): Answer<typeof MoreAwardChange> =>
    requireLottery(call).rules.map((rule) => describeRule(call.world, playerOf(call), rule)),

  'POST /pym-moments/api/auth/lottery/chance/order_list'(
    call: LotteryCall,
  ): Answer<typeof getOrderListChance> {
    const lottery = requireLottery(call)
    // Without a RECEIPT rule the list is empty, as the filter below fails for each order; a rule
    // without a category accepts any goods.
    const rule = ruleOf(lottery, JOIN_TYPE.RECEIPT)
    return ordersOf(call.world, call.account.uid)
      .filter(({ state }) => state === STATE_WAIT_SEND || state === STATE_WAIT_RECEIVE)
      .filter((order) => rule && qualifies(call.world, order, lottery, rule.category))
      .map(({ orderNo }) => ({ orderNo }))
  },

  'GET /pym-moments/api/auth/lottery/page_click'(
    call: LotteryCall<{ viewPageId: string }>,
  ): Answer<typeof lotteryPageClick> {
    const rule = ruleOf(requireLottery(call), JOIN_TYPE.BROWSE)
    // With no BROWSE rule, rule?.id is undefined and differs from any number, so this refuses that
    // case too and leaves rule defined below.
    if (rule?.id !== Number(call.fields.viewPageId)) throw new Refusal('浏览任务不存在')
    // The result is ignored: a repeated visit past the limit succeeds without a further chance.
    earn(call.world, playerOf(call), rule)
  },

  'POST /pym-moments/api/auth/lottery/point_exchange'(
    call: LotteryCall,
  ): Answer<typeof getAwardChangeByscore> {
    const rule = ruleOf(requireLottery(call), JOIN_TYPE.POINTS)
    const player = playerOf(call)
    // Checked before the points are spent, since earn merely returns false at the limit and the
    // points would be gone for nothing.
    if (!rule || !canEarn(call.world, player, rule)) throw new Refusal('兑换次数已用完')
    // Comes before earn, so a throw here leaves no chance booked.
    spendPoints(call.world, player.uid, rule.points, '兑换抽奖机会')
    earn(call.world, player, rule)
  },

  'POST /pym-moments/api/auth/lottery/chance_detail_list'(
    call: LotteryCall<Paging & { chanceState?: number }>,
  ): Answer<typeof getAwardChanceList> {
    // An absent or 0 chanceState lists every state.
    const { chanceState } = call.fields
    const records = entriesOf(call.world, playerOf(call))
      .filter(({ state }) => !chanceState || state === chanceState)
      .map(({ title, orderNo, time, state, num }) => ({
        chanceTitle: title,
        chanceSubTitle: orderNo && `订单号：${orderNo}`,
        chanceLinkId: orderNo,
        createTime: shopTime(time),
        chanceAddType: state === CHANCE_STATE.GAINED ? 1 : 2,
        chanceNum: num,
      }))
    return pageOf(records, call.fields)
  },

  'POST /pym-moments/api/auth/lottery/product_list'(
    call: LotteryCall<Paging & { ruleId?: string }>,
  ): Answer<typeof getshopList> {
    // Only the presence of ruleId matters here; its value is not compared. In lottery 1 it
    // switches the category from 美妆 to 包袋.
    const joinType = call.fields.ruleId ? JOIN_TYPE.RECEIPT : JOIN_TYPE.GOODS
    const category = ruleOf(requireLottery(call), joinType)?.category
    const goods = shopGoods(call.world).filter((product) => product.category === category)
    return pageOf(
      goods.map((product) => goodsRow(product, call.now)),
      call.fields,
    )
  },

  'POST /pym-moments/api/auth/lottery/check'({
    world,
    account,
    fields,
  }: Call<{ orderNo: string }>): Answer<typeof checkPaylottery> {
    // Sample orders marked hasLottery lead to lottery 1 without needing a booked chance.
    if (sampleRewards[fields.orderNo]?.hasLottery) return { lotteryId: 1 }
    // chancesOfPayment gives the oldest first, so an order that earned in lotteries 1 and 2 leads
    // to 1. Matching the uid means that another account's order number yields null.
    const chance = ordersOfMain(world, fields.orderNo)
      .flatMap(({ orderNo }) => chancesOfPayment(world, orderNo))
      .find(({ uid }) => uid === account.uid)
    return chance ? { lotteryId: chance.lotteryId } : null
  },
}
