import { service } from '@/framework'
import type { ProductId, SeckillGoods } from '@/service/product'
import { pathSegment } from '@/utils/path-segment'

/** Goods on offer at an exchange price. */
export interface PromotionGoods {
  goodsId: number
  title: string
  thumb?: string
  /** The usual price. */
  price?: number
  /** The lowest exchange price among its SKUs. */
  minSkuPromotionPrice?: number
}

/** Goods that count towards the threshold of an exchange. */
export interface QualifyingGoods extends SeckillGoods {
  /** A `PRODUCT_PAGE`. */
  specialStyle?: number | string
}

/** Lets a cart line that reaches a threshold take further goods at exchange prices. */
export interface PromotionActivity {
  /** An `EXCHANGE_STATE`. */
  state?: number
  startTime?: string
  endTime?: string
  promotionGoodsList?: PromotionGoods[]
  activityGoodsList?: (Omit<QualifyingGoods, 'id'> & { goodsId: number })[]
  /** HTML. */
  description?: string
  shareTitle?: string
  shareDesc?: string
  shareImage?: string
}

export interface PromotionOffer {
  /** The most pieces that one cart line may take; 0 for no cap. */
  promotionQuantity?: number
  promotionGoodsList?: PromotionGoods[]
}

export const getDetail = (id: ProductId) =>
  service.get<PromotionActivity>({
    url: `/pym-marketing/api/promotion_activity/detail/${pathSegment(id)}`,
    needsData: true,
  })

export const getGoods = (id: ProductId) =>
  service.get<PromotionOffer>({
    url: `/pym-marketing/api/auth/shopping_cart/goods_promotion_list/${pathSegment(id)}`,
    needsData: true,
  })
