import { date } from '@/framework/utils/date'
import type { CouponInfo, CouponUser } from '@/service/coupon'
import {
  COUPON_SCOPE,
  COUPON_TIME_TYPE,
  COUPON_TYPE,
  COUPON_USE_STATUS,
} from '@/service/coupon/codes'
import { day, hour } from '../../durations.ts'
import { yuan } from '../../money.ts'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { couponsCodeOf, isGivable, recordCodeOf } from './coupon.ts'
import type { Coupon } from './coupon.ts'
import { isForSomeGoods } from './terms.ts'
import type { CouponTerms } from './terms.ts'

/** The app reads such a text in the shop's time zone. */
export const writeTime = (time: number) => date(time).format('YYYY-MM-DD HH:mm:ss')

export const describeEnd = ({ endTime }: Coupon) =>
  `${date(endTime).format('YYYY.MM.DD HH:mm')} 到期`

function describeValue(terms: CouponTerms): CouponInfo {
  const value = yuan(terms.value)
  const minimum = yuan(terms.minimumSpend ?? 0)
  if (terms.kind === 'voucher') {
    return { couponType: COUPON_TYPE.VOUCHER, icon: picture(terms.picture!), giftWorth: value }
  }
  const goodsScope = isForSomeGoods(terms) ? COUPON_SCOPE.SOME_GOODS : 0
  const discount = { discountPrice: value, conditionPrice: minimum, goodsScope }
  if (terms.kind === 'platform') return { ...discount, threshold: Number(minimum > 0) }
  return {
    ...discount,
    couponsCode: couponsCodeOf(terms),
    couponsAmount: value,
    useThresholdName: minimum ? `满${minimum}元可用` : '无门槛',
    goodsNum: terms.goodsIds?.length,
    brandNum: terms.brands?.length,
  }
}

const describeTerms = (terms: CouponTerms): CouponInfo => ({
  id: terms.couponId,
  couponId: terms.couponId,
  couponName: terms.name,
  description: terms.description,
  useType: Number(Boolean(terms.isForMembers)),
  ...describeValue(terms),
})

/** A coupon that the user doesn't hold yet. */
export const describeOffer = (terms: CouponTerms): CouponInfo => ({
  ...describeTerms(terms),
  useTimeType: COUPON_TIME_TYPE.DAYS_AFTER_RECEIPT,
  useDays: terms.days,
})

function useStatusOf({ isGivenAway, giveCode }: Coupon) {
  if (isGivenAway) return COUPON_USE_STATUS.GIVEN_AWAY
  return giveCode ? COUPON_USE_STATUS.BEING_GIVEN : COUPON_USE_STATUS.HELD
}

export function describeCoupon(coupon: Coupon, now: number): CouponInfo {
  const common = {
    ...describeTerms(coupon),
    id: coupon.id,
    orderNo: coupon.orderNo,
    useStatus: useStatusOf(coupon),
    loseEfficacyRemark: coupon.isGivenAway ? '好友已领取' : '超过有效期未使用',
  }
  if (coupon.kind !== 'gifted') {
    return {
      ...common,
      couponReceiveId: coupon.id,
      useTimeStr: describeEnd(coupon),
      giveSwitch: Number(isGivable(coupon)),
    }
  }
  const left = Math.max(coupon.endTime - now, 0)
  return {
    ...common,
    recordCode: recordCodeOf(coupon),
    shopUserName: coupon.giverName,
    useEndTime: writeTime(coupon.endTime),
    useEndTimeStr: left < day ? `${Math.ceil(left / hour)}小时` : `${Math.floor(left / day)}天`,
    oneDay: left < day,
    giveFlag: isGivable(coupon),
    supportGive: Number(isGivable(coupon)),
  }
}

export function describeUser(world: World, uid: number): CouponUser {
  const { userName, userPhoto } = accounts(world).find((account) => account.uid === uid) ?? {}
  return { userName, userPhoto }
}
