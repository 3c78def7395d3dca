/*
 * Defines the exchanges offered beside a cart line and answers the requests about them. A campaign
 * refers to goods in two ways: `trait` marks the goods whose lines qualify, and `goodsIds` lists
 * what may then be picked at the reduced price. `exchangeOf` follows the first link, from product
 * to campaign, and the SKU request follows the second. The threshold and the cap are only reported
 * here; no cart is compared with them.
 */
import { EXCHANGE_STATE } from '@/service/offer-codes'
import type { ExchangePurchase, getPromotion, requestPromotionSkus } from '@/service/product'
import type { getDetail, getGoods, PromotionGoods } from '@/service/promotion'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import {
  ended,
  phaseOf,
  requireCampaign,
  requireRunning,
  running,
  timeTexts,
  upcoming,
} from '../campaigns/schedule.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { products } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { offerOf } from '../catalogue/rows.ts'
import { exchangePrice, lowestPrice, productsOf, qualifyingRow } from './exchange-offer.ts'
import type { ExchangeOffer } from './exchange-offer.ts'

/** What can be bought together with a cart line that reaches `payAmount`. */
interface CartExchange extends ExchangeOffer {
  /**
   * In yuan, like the exchange prices.
   */
  payAmount: number
  /** The most pieces for one line. */
  cap: number
  /** The trait of the goods whose lines take part. */
  trait?: string
}

/** No goods is in two of these: its exchange prices are asked for without the campaign's id. */
const cartExchanges: CartExchange[] = [
  {
    id: 1,
    name: '满999元半价换购',
    ...running,
    trait: 'exchange',
    payAmount: 999,
    cap: 2,
    goodsIds: [1024, 1116, 1329, 1417],
    rate: 0.5,
  },
  {
    id: 2,
    name: '满299元六折换购',
    ...running,
    trait: 'smallExchange',
    payAmount: 299,
    cap: 3,
    goodsIds: [1127, 1327, 1408],
    rate: 0.6,
  },
  {
    id: 3,
    name: '夏日配饰换购',
    ...upcoming,
    payAmount: 399,
    cap: 1,
    goodsIds: [1115, 1117],
    rate: 0.6,
  },
  {
    id: 4,
    name: '新年礼盒换购',
    ...ended,
    payAmount: 599,
    cap: 1,
    goodsIds: [1403, 1409],
    rate: 0.5,
  },
]

export const requireCartExchange = (id: unknown) => requireCampaign(cartExchanges, id)

export function exchangeOf({ traits }: Product): ExchangePurchase | undefined {
  // The upcoming and ended campaigns have no `trait`, so they are never found here and no check of
  // the schedule follows. Giving one of them a trait would make its goods advertise it early or
  // late. With several matching traits, the first campaign in the list wins.
  const exchange = cartExchanges.find(({ trait }) => trait && traits.includes(trait))
  return exchange && { id: exchange.id, name: exchange.name, payAmount: exchange.payAmount }
}

const offeredGoods = (world: World, exchange: CartExchange): PromotionGoods[] =>
  productsOf(world, exchange.goodsIds).map((product) => {
    // `price` is what the product sells for at the world's present time, while the promotion price
    // is the cheapest SKU after the rate is applied.
    const { title, thumb, price } = offerOf(product, now(world))
    return {
      goodsId: product.id,
      title,
      thumb,
      price,
      minSkuPromotionPrice: lowestPrice(exchange, product),
    }
  })

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/promotion_activity/goods_detail/:goodsId': (
    call: ProductCall,
  ): Answer<typeof getPromotion> => exchangeOf(requireProduct(call)) ?? null,

  'GET /pym-marketing/api/promotion_activity/detail/:id'({
    world,
    fields,
  }: Call): Answer<typeof getDetail> {
    // Answers for a campaign in whatever phase and reports that phase as `state`, so the page can
    // also show upcoming and ended ones.
    const exchange = requireCartExchange(fields.id)
    const { id, name, payAmount, cap } = exchange
    // The first of these goods also supplies the share image, so a campaign needs at least one
    // entry in `goodsIds`.
    const goods = offeredGoods(world, exchange)
    // The qualifying goods are found through `exchangeOf`, so this list is empty for a campaign
    // without a trait. Their rows carry the product's id as `goodsId`, with `id` blanked.
    return {
      state: EXCHANGE_STATE[phaseOf(world, exchange)],
      ...timeTexts(world, exchange),
      promotionGoodsList: goods,
      activityGoodsList: products(world)
        .filter((product) => exchangeOf(product)?.id === id)
        .map((product) => ({
          ...qualifyingRow(world, product),
          id: undefined,
          goodsId: product.id,
        })),
      description: `<p>购物车里的活动商品满${payAmount}元，即可在该商品下方挑选换购商品，最多${cap}件。</p><p>换购商品不使用优惠券和积分；取消主商品时一并取消。</p>`,
      shareTitle: name,
      shareImage: goods[0]!.thumb,
    }
  },

  'GET /pym-marketing/api/auth/shopping_cart/goods_promotion_list/:id'({
    world,
    fields,
  }: Call): Answer<typeof getGoods> {
    const exchange = requireCartExchange(fields.id)
    // Unlike the detail request, picking goods requires a running campaign.
    requireRunning(world, exchange, '换购')
    return { promotionQuantity: exchange.cap, promotionGoodsList: offeredGoods(world, exchange) }
  },

  'GET /pym-marketing/api/transform/promotion_goods/sku_list'(
    call: ProductCall,
  ): Answer<typeof requestPromotionSkus> {
    const { id, attrList, skuList } = requireProduct(call)
    // The request names only a product, so the campaign is found through the goods on offer.
    // Listing a product in two campaigns would always give the price of the first.
    const exchange = cartExchanges.find(({ goodsIds }) => goodsIds.includes(id))
    if (!exchange) throw new Refusal('该商品不在换购范围内')
    // Each SKU is copied with its exchange price added, which leaves the catalogue's own SKUs
    // unchanged. At a rate of 0.6, a price of 219 gives 131.4 and is rounded to 131.
    return {
      attrList,
      skuList: skuList.map((sku) => ({
        ...sku,
        promotionActivityPrice: exchangePrice(exchange, sku),
      })),
    }
  },
}
