import { service } from '@/framework'
import type { ProductId } from '../product/records'
import type { CouponInfo } from './records'

export const requestProductCoupons = (goodsId: ProductId) =>
  service.get<CouponInfo[] | null>({
    url: '/pym-marketing/api/transform/seckill_goods/coupon_list',
    data: { goodsId },
    isToastError: false,
  })

/** Never rejects: the product page must load even without its coupons. */
export const getCouponListByProduct = async (goodsId: ProductId): Promise<CouponInfo[]> => {
  try {
    const coupons = await requestProductCoupons(goodsId)
    return coupons ?? []
  } catch {
    return []
  }
}

/** Rejects with code 400 when the user cannot claim another one. */
export const receiveCoupon = (couponId: number) =>
  service.postForm<unknown>({ url: '/pym-marketing/api/auth/coupon/receive', data: { couponId } })

/** Rejects with the reason when the coupon cannot be used now. */
export const couponUseCheck = (couponId: number) =>
  service.get<unknown>({
    url: '/pym-marketing/api/auth/coupon/use_type_check',
    data: { couponId },
  })

/** Receives all coupons of a popup. Resolves with a message for the user, or with nothing. */
export const receivePopupCoupon = (id: number | string) =>
  service.postForm<string | null>({
    url: `/pym-moments/api/auth/pop/coupon/receive?id=${id}`,
    data: {},
  })

/** The messenger's templates for reminders about a coupon. */
export const subscribeTemplate = () =>
  service.get<unknown>({ url: '/pym-common/api/auth/wx/mini/subscribe_template' })

export const saveSubscribeTemplate = (data: object) =>
  service.postJson<unknown>({
    url: '/pym-common/api/auth/wx/mini/subscribe_template/save',
    data,
    isToastError: false,
  })
