/*
 * Answers the calls of the relay page: details, goods, rolling messages and the action itself, and
 * tells a product which running relays it belongs to. The calls about one relay find it by `id`
 * through `relayOf`. The burn call hands over to `act`, which records an order number, and the
 * next detail call counts it through `totalOf` and `actorsOf`.
 */
import { AWARD_RULE, CAMPAIGN_STATUS } from '@/service/campaign-codes'
import type {
  burnActive,
  getActiveProductList,
  getBulletList,
  requestJielongInfo,
} from '@/service/jielong'
import type { getGoodsActive } from '@/service/product'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import { sum } from '../../money.ts'
import { picture } from '../../pictures.ts'
import { accounts } from '../account/accounts.ts'
import { neighbour } from '../account/neighbours.ts'
import { countsGoods, goodsOf } from '../campaigns/purchases.ts'
import { phaseOf, requireCampaign, timeTexts } from '../campaigns/schedule.ts'
import { mixGoods } from '../catalogue/mix.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { describePrize } from '../prizes/prize.ts'
import { relays } from './relays.ts'
import type { Relay } from './relays.ts'
import { act, actorsOf, dischargeOf, totalOf } from './taking-part.ts'

/**
 * Limits the shoppers without an account in the rolling messages; accounts that have acted come on
 * top of it.
 */
const BULLETS = 20

const relayOf = ({ fields }: Call) => requireCampaign(relays, fields.id)

/**
 * The second rule depends on `upgrades`, the same flag that decides the payout in taking-part.ts,
 * so the text and the prizes agree.
 */
const rulesOf = ({ topic: { topicClap, topicName }, upgrades }: Relay) =>
  `<p>1. 购买活动商品即可获得${topicName}，每人可${topicClap}一次，退款后失效。</p>` +
  `<p>2. 活动结束时，按平台达到的${upgrades ? '最高一档' : '各个档位'}发放奖励。</p>`

export const endpoints: Endpoints = {
  'GET /pym-activity/api/transform/solitaire/detail/:id'(
    call: Call,
  ): Answer<typeof requestJielongInfo> {
    const { world, visitor } = call
    const relay = relayOf(call)
    const { id, title, topic, animation, background } = relay
    // Without a visitor, no actor and no order matches the undefined uid, so `userBurn` is false
    // and `discharge` is `NONE`. Step ids are made from the relay's id and the index: relay 2 has
    // 200 to 203, which stay distinct from other relays' ids up to 100 steps.
    return {
      id,
      title,
      ...topic,
      state: CAMPAIGN_STATUS[phaseOf(world, relay)],
      ...timeTexts(world, relay),
      solitaireNum: totalOf(world, relay),
      userBurn: actorsOf(world, relay).some((uid) => uid === visitor?.uid),
      discharge: dischargeOf(world, relay, visitor?.uid),
      awardRule: relay.upgrades ? AWARD_RULE.UPGRADE : AWARD_RULE.EVERY_STEP,
      stepRewardList: relay.steps.map(({ total, prize }, index) => ({
        id: id * 100 + index,
        reachCondition: total,
        rewardContent: describePrize(world, prize),
      })),
      barrageEnable: true,
      topicClapGifImage: animation && picture(animation),
      topicGroundImage: background && picture(background),
      content: rulesOf(relay),
    }
  },

  /** The cursor is a query in Base64, with the page size `ps` and the page `pn` from 0. */
  'GET /pym-activity/api/transform/solitaire/goods_list/:id'(
    call: Call,
  ): Answer<typeof getActiveProductList> {
    const cursor = new URLSearchParams(Buffer.from(call.fields.pk ?? '', 'base64').toString())
    // The cursor's `pn` is the number of pages already served. Without a cursor both values are
    // missing, which gives page 1 of 10 rows; the answer then carries `pn=1`, which the next call
    // turns into page 2. With 24 goods, `have` is true after page 2 (24 > 20) and false after page
    // 3.
    const [pageSize, pageNum] = [Number(cursor.get('ps')) || 10, Number(cursor.get('pn')) + 1]
    const { list, total } = pageOf(mixGoods(goodsOf(call.world, relayOf(call))), {
      pageNum,
      pageSize,
    })
    // A product with several SKUs is one row, with its lowest price and the stock of all its SKUs
    // together.
    return {
      list: list.map(({ id, title, picture: name, skuList }) => ({
        id,
        title,
        thumb: picture(`goods/${name}.webp`),
        marketPrice: Math.min(...skuList.map(({ price }) => price)),
        stockCache: sum(skuList, ({ stock }) => stock),
      })),
      have: total > pageNum * pageSize,
      pk: btoa(`have=1&ps=${pageSize}&pn=${pageNum}`),
    }
  },

  'GET /pym-activity/api/solitaire/rolling/:id'(call: Call): Answer<typeof getBulletList> {
    const relay = relayOf(call)
    // Filtering the accounts by uid shows each one once, even if several of its orders have acted.
    // They come before the neighbours, of which 9999 other actions give 20 and 0 give none.
    const actors = actorsOf(call.world, relay)
    const { topicClap, topicName } = relay.topic
    return [
      ...accounts(call.world).filter(({ uid }) => actors.includes(uid)),
      ...Array.from({ length: Math.min(relay.otherActions, BULLETS) }, (_, index) =>
        neighbour(index),
      ),
    ].map(({ userName, userPhoto }) => ({
      userPhoto,
      rollingTitle: `${userName} ${topicClap}了${topicName}`,
    }))
  },

  'GET /pym-activity/api/auth/solitaire/burn/:id': (call: Call): Answer<typeof burnActive> =>
    act(call.world, relayOf(call), call.account.uid),

  'GET /pym-activity/api/goods/activity/:goodsId'(
    call: ProductCall,
  ): Answer<typeof getGoodsActive> {
    const product = requireProduct(call)
    // The list is empty if no running relay counts the product. Upcoming and ended relays are left
    // out even when they do.
    return {
      solitaireList: relays
        .filter((relay) => phaseOf(call.world, relay) === 'RUNNING' && countsGoods(relay, product))
        .map(({ id, title, topic }) => ({ id, title, ...topic })),
    }
  },
}
