/*
 * Loads a product and what is shown around it: labels, card style, health facts and trial
 * feedback. getProductDetail and queryProductDetail send their request to the same address, but
 * only the first passes the answer through completeProduct. Labels, card style and health facts
 * may be null.
 */
import { service } from '@/framework'
import { completeProduct } from './complete-product'
import type { ProductAnswer, ProductDetail, ProductId } from './records'

/**
 * Every field is optional, so a style that is not null may still lack a colour, and the caller
 * needs a default for each.
 */
export interface CardStyle {
  /** "anniversary_template" has a layout of its own. */
  sceneCode?: string
  backImage?: string
  dateBackColor?: string
  dateColor?: string
  normalColor?: string
  seckillBackColor?: string
  seckillCartColor?: string
  shopCartBackColor?: string
  shopCartColor?: string
}

export interface TrialFeedback {
  userPhoto?: string
  userName: string
  feedbackContent: string
  /** Pictures and videos, separated by commas. */
  feedbackImages?: string
}

/**
 * Each section may be missing on its own, which is a separate case from a null answer.
 */
export interface HealthInfo {
  /** Separated by commas. */
  ingredientPicture?: string
  attributeList?: { name: string; val: string; type?: string }[]
  articleList?: { id: number; title: string; content?: string }[]
  /** Products that go well with this one. */
  relationGoods?: HealthGoods[]
  /** Nutrition facts: per 100 g when `basicInfo.step` is 10, otherwise per 100 ml. */
  factsList?: { name: string; unitVal: number | string; unit: string }[]
  basicInfo?: { step?: number }
}

export interface HealthGoods {
  goodsId: number
  goodsName: string
  thumb?: string
  sell?: string
  price?: number
  maxPrice?: number
}

const detailUrl = '/pym-marketing/api/transform/seckill_goods/detail'

/**
 * The goodsId is spread last, so an entry of that name in extra cannot replace it. A failed
 * request rejects here before anything is completed.
 */
export const getProductDetail = async (goodsId: ProductId, extra = {}): Promise<ProductDetail> =>
  completeProduct(
    await service.get<ProductAnswer>({
      url: detailUrl,
      data: { ...extra, goodsId },
      needsData: true,
    }),
  )

/**
 * Returns the answer as it was sent: images without a size suffix, parameters still as JSON text,
 * and no banners. Use getProductDetail where those are needed.
 */
export const queryProductDetail = (goodsId: ProductId) =>
  service.get<ProductAnswer>({ url: detailUrl, data: { goodsId }, needsData: true })

/**
 * Null and an empty list are both possible and both mean that there is no label to show.
 */
export const getProductLabels = (goodsId: ProductId) =>
  service.get<{ labelName: string }[] | null>({
    url: '/pym-marketing/api/transform/seckill_goods/label',
    data: { goodsId },
  })

export const getProductCardStyle = (goodsId: ProductId) =>
  service.get<CardStyle | null>({
    url: '/pym-marketing/api/transform/seckill_goods/card_style',
    data: { goodsId },
  })

export const queryGoodsHealthInfo = (goodsId: ProductId) =>
  service.get<HealthInfo | null>({
    url: '/pym-marketing/api/transform/goods/health/base_info',
    data: { goodsId },
  })

/**
 * The recommendPercent stands beside the list and not in its rows, and it may be absent even when
 * there is feedback.
 */
export const getFeedbackList = (data: { pageNum: number; pageSize: number; goodsId: ProductId }) =>
  service.postJson<{ list: TrialFeedback[]; total: number; recommendPercent?: number }>({
    url: '/pym-marketing/api/auth/goods_trial/product/feedback_list',
    data,
  })

/** Reports a share: type 1 a product, 2 a poster. */
export const collectionShade = (data: { type: 1; productId: ProductId } | { type: 2 }) =>
  service.postJson<unknown>({ url: '/pym-user/api/auth/report/collection/shade', data })
