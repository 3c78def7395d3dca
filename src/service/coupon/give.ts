import { service } from '@/framework'
import type {
  CouponGiveDetail,
  CouponReceiveDetail,
  GivePeriod,
  PlatformGive,
  UserGive,
} from './give-records'

declare module '@/kit/bus' {
  interface BusEvents {
    /** The user gives a coupon away, or has taken it back. */
    'coupons-change': []
  }
}

// Each step has two functions: one for platform coupons, and one for coupons from users, which
// has "User" or "Sum" in its name. A give is known by its `activeCode`.

/** The older form of `getCouponDetailNew`. */
export const getCouponDetail = (id: number | string) =>
  service.postForm<unknown>({ url: '/pym-marketing/api/auth/coupon/get', data: { id } })

export const getCouponDetailNew = (id: number | string) =>
  service.postForm<CouponGiveDetail<number> | null>({
    url: '/pym-marketing/api/auth/coupon/get_new',
    data: { id },
  })

export const getUserCouponDetailNew = (recordCode: string) =>
  service.postForm<CouponGiveDetail<GivePeriod> | null>({
    url: '/pym-activity/api/auth/user/lucky/red/envelope/record_detail',
    data: { recordCode },
  })

/** Resolves with the code of the give. */
export const giveCoupon = (give: PlatformGive) =>
  service.postForm<string | null>({
    url: '/pym-marketing/api/auth/coupon/give_new',
    data: { ...give },
  })

export const giveCouponSum = (give: UserGive) =>
  service.postJson<string | null>({
    url: '/pym-activity/api/auth/user/lucky/red/envelope/give/new',
    data: { ...give },
  })

export const cancelGive = (id: number) =>
  service.postForm<unknown>({ url: '/pym-marketing/api/auth/coupon/cancel_give_new', data: { id } })

export const cancelSumGive = (activeCode: string) =>
  service.postForm<unknown>({
    url: '/pym-activity/api/auth/user/lucky/red/envelope/cancel/give/new',
    data: { activeCode },
  })

export const transferCouponDetail = (activeCode: string) =>
  service.postForm<CouponReceiveDetail | null>({
    url: '/pym-marketing/api/transform/coupon/give_detail_new',
    data: { activeCode },
  })

export const transferSumCouponDetail = (activeCode: string) =>
  service.postForm<CouponReceiveDetail | null>({
    url: '/pym-activity/api/auth/user/lucky/red/envelope/give/detail/new',
    data: { activeCode },
  })

export const receiveGiveCoupon = (activeCode: string) =>
  service.postForm<unknown>({
    url: '/pym-marketing/api/auth/coupon/give_receive_new',
    data: { activeCode },
  })

export const receiveSumGiveCoupon = (activeCode: string) =>
  service.postForm<unknown>({
    url: '/pym-activity/api/auth/user/lucky/red/envelope/give/receive/new',
    data: { activeCode },
  })
