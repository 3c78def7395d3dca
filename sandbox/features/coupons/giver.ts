import type {
  cancelGive,
  cancelSumGive,
  getCouponDetailNew,
  getUserCouponDetailNew,
  giveCoupon,
  giveCouponSum,
  PlatformGive,
  UserGive,
} from '@/service/coupon'
import { UNLIMITED_GIVES } from '@/service/coupon/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { couponsOf } from './book.ts'
import { recordCodeOf } from './coupon.ts'
import type { Coupon } from './coupon.ts'
import { describeCoupon, describeUser, writeTime } from './describe.ts'
import { endGive, findGive, givableWith, isOpen, startGive } from './gives.ts'

function required(coupon?: Coupon) {
  if (!coupon) throw new Refusal('优惠券不存在')
  return coupon
}

const platformCoupon = ({ world, account, fields }: Call<{ id?: number | string }>) =>
  required(couponsOf(world, account.uid, 'platform').find(({ id }) => id === Number(fields.id)))

const giftedCoupon = ({ world, account, fields }: Call<{ recordCode?: string }>) =>
  required(
    couponsOf(world, account.uid, 'gifted').find((one) => recordCodeOf(one) === fields.recordCode),
  )

function describeHolding({ world, now }: Call<unknown>, coupon: Coupon) {
  const give = findGive(world, coupon.giveCode)
  const receipt = give?.receipt
  const info = describeCoupon(coupon, now)
  const receiveInfo = receipt && {
    ...describeUser(world, receipt.uid),
    time: writeTime(receipt.time),
  }
  return {
    give,
    count: give?.couponIds.length ?? givableWith(world, coupon).length,
    detail: { couponInfo: info, recordInfo: info, receiveInfo },
  }
}

function cancel({ world, account }: Call<unknown>, code?: string) {
  const give = findGive(world, code)
  if (give?.giverUid !== account.uid) throw new Refusal('该优惠券不在转赠中')
  if (!isOpen(give)) throw new Refusal(give.receipt ? '好友已领取，无法取消' : '该转赠已失效')
  endGive(world, give, '好友已取消转赠')
}

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/auth/coupon/get_new'(
    call: Call<{ id: string }>,
  ): Answer<typeof getCouponDetailNew> {
    const coupon = platformCoupon(call)
    const { give, count, detail } = describeHolding(call, coupon)
    return {
      ...detail,
      couponInfo: { ...detail.couponInfo, giveShareDesc: `送你N张${coupon.name}，快来领取吧` },
      giveInfo: {
        recoveryDateRange: coupon.givePeriods,
        giveMaxCount: count,
        recoveryDay: give?.period,
      },
    }
  },

  'POST /pym-activity/api/auth/user/lucky/red/envelope/record_detail'(
    call: Call<{ recordCode: string }>,
  ): Answer<typeof getUserCouponDetailNew> {
    const coupon = giftedCoupon(call)
    const { give, count, detail } = describeHolding(call, coupon)
    return {
      ...detail,
      activeNum: give && count,
      activeCode: give?.code,
      giveInfo: {
        recoveryDateRange: coupon.givePeriods?.map((hours) => ({
          effectiveTime: hours,
          effectiveTimeStr: `${hours}小时`,
        })),
        giveMaxCount: coupon.givesLeft ?? UNLIMITED_GIVES,
        giveMaxNum: count,
      },
    }
  },

  'POST /pym-marketing/api/auth/coupon/give_new'(
    call: Call<PlatformGive>,
  ): Answer<typeof giveCoupon> {
    const { count, recoveryDay } = call.fields
    return startGive(
      call.world,
      call.account,
      platformCoupon(call),
      Number(count),
      Number(recoveryDay),
    )
  },

  'POST /pym-activity/api/auth/user/lucky/red/envelope/give/new'(
    call: Call<UserGive>,
  ): Answer<typeof giveCouponSum> {
    const { num, giveTime } = call.fields
    return startGive(call.world, call.account, giftedCoupon(call), num, Number(giveTime))
  },

  'POST /pym-marketing/api/auth/coupon/cancel_give_new': (
    call: Call<{ id: string }>,
  ): Answer<typeof cancelGive> => cancel(call, platformCoupon(call).giveCode),

  'POST /pym-activity/api/auth/user/lucky/red/envelope/cancel/give/new': (
    call: Call<{ activeCode: string }>,
  ): Answer<typeof cancelSumGive> => cancel(call, call.fields.activeCode),
}
