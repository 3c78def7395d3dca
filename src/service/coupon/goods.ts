/*
 * Looks up the goods that a coupon applies to. For a coupon from a user they come in pages, with a
 * separate list of brands; a platform coupon gets its whole list at once. Error toasts are off and
 * null is a possible result throughout, so callers have to handle both a failure and an empty
 * answer.
 */
import { service } from '@/framework'

export interface CouponGoods {
  id: number
  thumb: string
  title: string
  price: number
}

export interface CouponBrand {
  brandCode: string
  brandName: string
}

export interface CouponGoodsQuery {
  couponsCode: string
  pageNum: number
  pageSize: number
  brandCode: string
}

export interface CouponGoodsPage {
  list?: CouponGoods[]
  /** The number of pages. */
  pages?: number
}

/** The goods that a coupon from a user names. */
export const getCouponSpecifyGoodsList = (data: CouponGoodsQuery) =>
  service.postJson<CouponGoodsPage | null>({
    url: '/pym-activity/api/auth/store/lucky/red/envelope/specify/goods/list',
    data,
    isToastError: false,
  })

export const getCouponSpecifyBrandList = (data: { couponsCode: string }) =>
  service.postJson<CouponBrand[] | null>({
    url: '/pym-activity/api/auth/store/lucky/red/envelope/specify/goods/brand/list',
    data,
    isToastError: false,
  })

/**
 * Takes the same query and gives the same page shape as `getCouponSpecifyGoodsList`, so one paging
 * routine can serve both.
 */
export const getCouponSpecifyBrandGoodsList = (data: CouponGoodsQuery) =>
  service.postJson<CouponGoodsPage | null>({
    url: '/pym-marketing/api/auth/goods/list/by_brand_code',
    data,
    isToastError: false,
  })

/** All goods of a platform coupon, without paging. */
export const getCouponGoodsList = ({ couponId }: { couponId: number | string }) =>
  service.postJson<CouponGoods[] | null>({
    url: `/pym-marketing/api/auth/coupon/goods/list?couponId=${couponId}`,
    isToastError: false,
  })
