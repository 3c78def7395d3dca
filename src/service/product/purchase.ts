import { service } from '@/framework'
import type { CouponInfo } from '@/service/coupon'
import type { ProductId } from './records'
import type { ProductSku } from './skus'

/** Add-on goods picked for a cart line. */
export interface PromotionPick extends ProductSku {
  goodsId: number
  title: string
  nums: number
}

/** Keyed by cart line id; each product is picked at most once. */
export const cartPromotionGoods: Record<number, PromotionPick[] | null> = {}

export const remind = (goodsId: ProductId, extra = {}) =>
  service.postForm<unknown>({
    url: '/pym-marketing/api/auth/seckill_goods/remind',
    data: { goodsId, ...extra },
  })

/** Resolves with whether the product is now on the wish list. */
export const getWishController = (goodsId: ProductId) =>
  service.postForm<number | boolean>({
    url: '/pym-marketing/api/auth/goods/wish/add',
    data: { goodsId },
  })

export const getWishCancel = (goodsId: ProductId) =>
  service.postForm<unknown>({
    url: '/pym-marketing/api/auth/goods/wish/cancel',
    data: { goodsId },
  })

/** Rejects with the reason when this user may not buy the product. */
export const checkCanBuy = (goodsId: ProductId) =>
  service.postForm<unknown>({
    url: '/pym-marketing/api/auth/seckill_goods/check/user_limit',
    data: { goodsId },
  })

/** Rejects with the reason when the purchase cannot start. */
export const preCheck = (goodsId: ProductId) =>
  service.postJson<unknown>({
    url: '/pym-marketing/api/auth/confirm_order/pre_check',
    data: { goodsId },
  })

/** Resolves with the number of coupons that the user has received. */
export const couponReceives = (couponIds: number[]) =>
  service.postJson<number>({
    url: '/pym-marketing/api/auth/coupon/receives',
    data: { couponIds },
    isToastError: false,
  })

export const getCouponGiftList = (goodsId: ProductId) =>
  service.get<CouponInfo[] | null>({
    url: '/pym-marketing/api/transform/seckill_goods/coupon_gift_list',
    data: { goodsId },
  })

export const queryWhetherGiftGoods = (goodsId: ProductId) =>
  service.get<number | boolean | null>({
    url: '/pym-marketing/api/auth/seckill_goods/whether/gift_goods',
    data: { goodsId },
  })
