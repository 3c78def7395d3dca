import { service } from '@/framework'
import type { CouponInfo } from '@/service/coupon'
import type { ProductId } from './records'
import type { ProductSku } from './skus'

/** Goods taken along with a line of the cart. */
export interface PromotionPick extends ProductSku {
  goodsId: number
  title: string
  nums: number
}

/** By the id of the line; each goods is picked once. */
export const cartPromotionGoods: Record<number, PromotionPick[] | null> = {}

export const remind = (goodsId: ProductId, extra = {}) =>
  service.postForm<unknown>({
    url: '/pym-marketing/api/auth/seckill_goods/remind',
    data: { goodsId, ...extra },
  })

/** Answers whether the product is wished for now. */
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

/** Fails, with the reason, when this user may not buy the product. */
export const checkCanBuy = (goodsId: ProductId) =>
  service.postForm<unknown>({
    url: '/pym-marketing/api/auth/seckill_goods/check/user_limit',
    data: { goodsId },
  })

/** Fails, with the reason, when no purchase can begin. */
export const preCheck = (goodsId: ProductId) =>
  service.postJson<unknown>({
    url: '/pym-marketing/api/auth/confirm_order/pre_check',
    data: { goodsId },
  })

/** Answers how many of the coupons the user has received. */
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
