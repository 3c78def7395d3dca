/*
 * Asks which promotions a product takes part in, one request for each kind, and hands the answers
 * on without reshaping them. Every answer may be null, so a caller needs a case for a product
 * without that promotion. The first three requests switch off the error toast through
 * isToastError; the later ones leave that option unset.
 */
import { service } from '@/framework'
import { pathSegment } from '@/utils/path-segment'
import type { ProductId } from './records'

/**
 * Merges one event into the bus's own interface, for type checking only. The id may be a number or
 * a text, so a listener should convert both sides before comparing: 12 === "12" is false.
 */
declare module '@/kit/bus' {
  interface BusEvents {
    /** The user has set a reminder for the start of this product's sale. */
    remind: [goodsId: number | string]
  }
}

/** An add-on promotion: spend an amount, and buy other goods at a lower price. */
export interface ExchangePurchase {
  id: number
  name?: string
  payAmount?: number
}

/**
 * Shares id, name and payAmount with the add-on promotion. The activityType has to be read first,
 * as type 3 sets a quantity to reach and not an amount.
 */
export interface OrderDiscount extends ExchangePurchase {
  /** An `ORDER_DISCOUNT_TYPE`. */
  activityType?: number
  productQty?: number
}

export interface FullReduction {
  id: number
  discountContent: string
}

export interface RelayActivity {
  id: number
  title: string
  topicClap?: string
  topicName?: string
}

export interface PointsActivity {
  labelText?: string
  awardText?: string
  /** HTML. */
  descr?: string
}

/**
 * The id is a part of the path here, which is why it goes through pathSegment instead of data.
 */
export const getPromotion = (goodsId: ProductId) =>
  service.get<ExchangePurchase | null>({
    url: `/pym-marketing/api/promotion_activity/goods_detail/${pathSegment(goodsId)}`,
    isToastError: false,
  })

export const getOrderPromotion = (goodsId: ProductId) =>
  service.get<OrderDiscount | null>({
    url: `/pym-activity/api/auth/full_amount_discount/simple/${pathSegment(goodsId)}`,
    isToastError: false,
  })

/** `status` is `BUY_REWARD_STATUS.RUNNING` while the reward can be won. */
export const getBuyReward = (goodsId: ProductId) =>
  service.postForm<{ id: number; status: number } | null>({
    url: '/pym-activity/api/cycle_full_give/get',
    data: { goodsId },
    isToastError: false,
  })

/**
 * Unlike getBuyReward, this takes an activityType and returns a list, whose entries are typed with
 * an id alone.
 */
export const getRankList = (data: { goodsId: ProductId; activityType: number }) =>
  service.postForm<{ id: number }[] | null>({
    url: '/pym-activity/api/transform/consum_full_give/list',
    data,
  })

/**
 * The two reductions are independent: either may be missing while the other is present.
 */
export const getDiscount = (goodsId: ProductId) =>
  service.get<{ reducePrice?: FullReduction; freeShipping?: FullReduction } | null>({
    url: '/pym-activity/api/auth/full/discount/activity/goods/join',
    data: { goodsId },
  })

/**
 * The id is sent twice, in the path and as data. The list is optional inside an answer that may
 * itself be null, so both levels need a check.
 */
export const getGoodsActive = (goodsId: ProductId) =>
  service.get<{ solitaireList?: RelayActivity[] } | null>({
    url: `/pym-activity/api/goods/activity/${pathSegment(goodsId)}`,
    data: { goodsId },
  })

/** The id of the lottery that an order of this product enters. */
export const queryDraw = (goodsId: ProductId) =>
  service.get<number | null>({
    url: '/pym-moments/api/auth/lottery/get_chance_by_goods_id',
    data: { goodsId },
  })

/**
 * An answer that is not null may still lack the puzzleId.
 */
export const queryPuzzle = (goodsId: ProductId) =>
  service.postForm<{ puzzleId?: number } | null>({
    url: '/pym-activity/api/transform/activity_puzzle/puzzle/list',
    data: { goodsId },
  })

/**
 * The id is named productId in this form, whereas the other requests that send it as data call it
 * goodsId.
 */
export const getPointsActivityDetail = (productId: ProductId) =>
  service.postForm<PointsActivity | null>({
    url: '/pym-activity/api/auth/points/activity/detail',
    data: { productId },
  })
