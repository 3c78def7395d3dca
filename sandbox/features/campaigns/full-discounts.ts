/*
 * Serves the page of a full discount: its details, its goods and the amount for the pieces picked
 * so far. The reductions, the free shipping offer and one ended discount are brought into one
 * shape, `FullDiscount`, so the endpoints treat them alike. Each endpoint first looks up the
 * discount by id, then uses its `has`, `saving` and `describe`. Ids must be unique across the
 * three sources.
 */
import type {
  activityDetail,
  BuySkuInfo,
  comouteAmount,
  FullDiscountActivity,
  getProductList,
} from '@/service/full-discount'
import { FULL_DISCOUNT_KIND, FULL_DISCOUNT_RULE, FULL_DISCOUNT_STATE } from '@/service/offer-codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cursorPage } from '../../gateway/paging.ts'
import { cents, yuan } from '../../money.ts'
import { picture } from '../../pictures.ts'
import { mixGoods } from '../catalogue/mix.ts'
import { shopGoods } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'
import { findItem } from '../checkout/items.ts'
import {
  allReductions,
  costOf,
  freeShipping,
  freeShippingOf,
  money,
  reductionsOf,
} from './campaigns.ts'
import type { Reduction } from './campaigns.ts'
import { ended, phaseOf, requireCampaign, running, timeTexts } from './schedule.ts'
import type { Scheduled } from './schedule.ts'

/**
 * `has` decides membership, and `saving` and `describe` expect just the purchases that pass it.
 */
interface FullDiscount extends Scheduled, Pick<Reduction, 'id' | 'saving' | 'describe'> {
  has(product: Product): boolean
  /** `backgroundImg` is the name of a sample picture. */
  fields: Omit<FullDiscountActivity, 'id'>
}

/**
 * Keyed by reduction id. Id 5 belongs to free shipping, which brings its own fields below.
 */
const ownFields: Record<number, FullDiscount['fields']> = {
  1: { activityName: '美妆每满300减40' },
  2: { activityName: '春日轻装两件85折' },
  3: { activityName: '第二件半价' },
  4: { activityName: '包袋每满599减60' },
  6: {
    activityName: '美妆居家满减',
    discountType: FULL_DISCOUNT_RULE.STEPS,
    backgroundImg: 'campaign/cover-discount.webp',
    shareTitle: '美妆满减，多买多省',
    shareDesc: '最高立减九十元',
  },
}

const fullDiscounts: FullDiscount[] = [
  ...allReductions.map((reduction) => ({
    ...reduction,
    ...running,
    // Comparing with the first reduction puts a product in one reduction at most: a bag with the
    // label 满300减40 joins that discount and not the one for bags.
    has: (product: Product) => reductionsOf(product)[0] === reduction,
    fields: { discountContent: reduction.discountContent, ...ownFields[reduction.id] },
  })),
  {
    id: freeShipping.id,
    ...running,
    has: (product) => Boolean(freeShippingOf(product)),
    // Free shipping takes nothing off the goods, so the computed total stays their full cost.
    saving: () => 0,
    describe(purchases) {
      // A cost of 60 is 39 short; exactly 99 already qualifies.
      const missing = freeShipping.threshold - costOf(purchases)
      return missing > 0 ? `再买 ${money(missing)} 可包邮` : '已满足包邮条件'
    },
    fields: {
      activityName: freeShipping.discountContent,
      activityType: FULL_DISCOUNT_KIND.FREE_SHIPPING,
      keyName: 'free_shipping_rule',
    },
  },
  {
    id: 7,
    ...ended,
    has: ({ category }) => category === '鞋履',
    saving: () => 0,
    describe: () => '',
    fields: { activityName: '鞋履焕新满减' },
  },
]

type DiscountCall<Fields = unknown> = Call<{ fullDiscountId: string } & Fields>

/**
 * Refuses an id that matches no discount.
 */
const requireDiscount = ({ fields }: DiscountCall) =>
  requireCampaign(fullDiscounts, fields.fullDiscountId)

export const endpoints: Endpoints = {
  'GET /pym-activity/api/auth/full/discount/activity/detail'(
    call: DiscountCall,
  ): Answer<typeof activityDetail> {
    const discount = requireDiscount(call)
    const cover = discount.fields.backgroundImg && picture(discount.fields.backgroundImg)
    // Two states are told apart: a phase other than ENDED is reported as running.
    const isOver = phaseOf(call.world, discount) === 'ENDED'
    // The order of the spreads matters. The discount's own fields replace the defaults above them,
    // as id 6 does with STEPS, and `backgroundImg` comes after them so that the picture's address
    // replaces its bare name.
    return {
      id: discount.id,
      activityState: isOver ? FULL_DISCOUNT_STATE.ENDED : FULL_DISCOUNT_STATE.RUNNING,
      activityType: FULL_DISCOUNT_KIND.REDUCTION,
      discountType: FULL_DISCOUNT_RULE.SINGLE,
      keyName: 'full_discount_rule',
      ...timeTexts(call.world, discount),
      ...discount.fields,
      backgroundImg: cover,
      shareImage: cover,
    }
  },

  'GET /pym-activity/api/auth/full/discount/activity/goods/list'(
    call: DiscountCall<{ pk?: string }>,
  ): Answer<typeof getProductList> {
    // `has` is passed on without its object, so it must not use `this`.
    const goods = mixGoods(shopGoods(call.world).filter(requireDiscount(call).has))
    return cursorPage(
      goods.map((product) => goodsRow(product, call.now)),
      call.fields.pk,
    )
  },

  /** The prices are the catalogue's, whatever the request says. */
  'POST /pym-activity/api/auth/full/discount/activity/goods/amount/compute'(
    call: DiscountCall<{ buySkuInfos: BuySkuInfo[] }>,
  ): Answer<typeof comouteAmount> {
    const discount = requireDiscount(call)
    const purchases = call.fields.buySkuInfos.map(({ skuId, num }) => {
      const { product, sku } = findItem(call.world, Number(skuId), num)
      return { product, price: sku.price, num }
    })
    // Every purchase counts towards the total, but just the joining ones earn the saving. With
    // discount 1, joining goods of 650 and others of 100 come to 750 less 80, so 670. An empty
    // selection gives 0 and the text for the first step.
    const joining = purchases.filter(({ product }) => discount.has(product))
    return {
      totalAmt: yuan(cents(costOf(purchases)) - cents(discount.saving(joining))),
      discountAmtContentStr: discount.describe(joining),
    }
  },
}
