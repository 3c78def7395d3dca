import {
  getCouponGoodsList,
  getCouponSpecifyBrandGoodsList,
  getCouponSpecifyGoodsList,
} from '@/service/coupon'
import type { CouponGoods, CouponGoodsPage } from '@/service/coupon'

export interface Paging {
  pageNum: number
  pageSize: number
}

export interface GoodsPage {
  list: CouponGoods[]
  total: number
}

/** These answers count pages, while `common-list` ends when it has `total` rows. */
function readPage(page: CouponGoodsPage | null, { pageNum }: Paging): GoodsPage {
  const list = page?.list ?? []
  return { list, total: pageNum < (page?.pages ?? 0) ? Infinity : list.length }
}

export async function loadPlatformGoods(couponId: string): Promise<GoodsPage> {
  const list = (await getCouponGoodsList({ couponId })) ?? []
  return { list, total: list.length }
}

export const loadNamedGoods = async (couponsCode: string, paging: Paging) =>
  readPage(await getCouponSpecifyGoodsList({ couponsCode, ...paging, brandCode: '' }), paging)

export const loadBrandGoods = async (brandCode: string, paging: Paging) =>
  readPage(await getCouponSpecifyBrandGoodsList({ couponsCode: '', ...paging, brandCode }), paging)
