import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import type { SeckillGoods } from '@/service/product'

/** Grants a reduction or free shipping once the goods bought from its list reach a condition. */
export interface FullDiscountActivity {
  id: number
  activityName?: string
  backgroundImg?: string
  /** A `FULL_DISCOUNT_STATE`. */
  activityState?: number
  startTime?: string
  endTime?: string
  /** A `FULL_DISCOUNT_KIND`. */
  activityType?: number
  /** A `FULL_DISCOUNT_RULE`. */
  discountType?: number
  /** Its steps, separated by "|". */
  discountContent?: string
  /** The key of its rule text. */
  keyName?: string
  shareTitle?: string
  shareDesc?: string
  shareImage?: string
}

export interface FullDiscountAmount {
  totalAmt?: number
  /** HTML that tells the discount reached or still missing. */
  discountAmtContentStr?: string
}

/** The fields are strings where they come from a page's query. */
export interface BuySkuInfo {
  skuId: number | string
  num: number
  goodsId?: number | string
  /** The price of one piece as it was shown; the back end computes with its own. */
  totalAmt?: number | string
}

export const activityDetail = (fullDiscountId?: number) =>
  service.get<FullDiscountActivity>({
    url: '/pym-activity/api/auth/full/discount/activity/detail',
    data: { fullDiscountId },
    isToastError: false,
    needsData: true,
  })

export const getProductList = (data: { pk: number | string; fullDiscountId?: number }) =>
  service.get<PageResult<SeckillGoods>>({
    url: '/pym-activity/api/auth/full/discount/activity/goods/list',
    data,
    isToastError: false,
  })

export const comouteAmount = (data: { buySkuInfos: BuySkuInfo[]; fullDiscountId?: number }) =>
  service.postJson<FullDiscountAmount>({
    url: '/pym-activity/api/auth/full/discount/activity/goods/amount/compute',
    data,
    isToastError: false,
    fallback: {},
  })
