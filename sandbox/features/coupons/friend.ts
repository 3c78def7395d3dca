import type {
  CouponReceiveDetail,
  receiveGiveCoupon,
  receiveSumGiveCoupon,
  transferCouponDetail,
  transferSumCouponDetail,
} from '@/service/coupon'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { recordCodeOf } from './coupon.ts'
import { describeEnd, describeOffer, describeUser } from './describe.ts'
import { couponsIn, findGive, isOpen, receiveGive } from './gives.ts'
import type { CouponKind } from './terms.ts'

type GiveCall = Call<{ activeCode: string }>

function requireGive({ world, fields }: GiveCall, kind: CouponKind) {
  const give = findGive(world, fields.activeCode)
  if (!give || couponsIn(world, give)[0]!.kind !== kind) throw new Refusal('转赠链接已失效')
  return give
}

function describeGive(call: GiveCall, kind: CouponKind): CouponReceiveDetail {
  const give = requireGive(call, kind)
  const viewer = call.visitor?.uid
  const selfReceive = Boolean(give.receipt) && give.receipt?.uid === viewer
  const giveInfoList = couponsIn(call.world, give).map((coupon) => ({
    recordId: coupon.id,
    recordCode: recordCodeOf(coupon),
    couponInfo: {
      ...describeOffer(coupon),
      useScopeType: describeOffer(coupon).goodsScope,
      // The friend's time for a platform coupon starts with the receipt.
      ...(kind === 'gifted' ? { useTimeStr: describeEnd(coupon) } : { useDays: give.period }),
    },
  }))
  return {
    hasOwner: give.giverUid === viewer,
    userInfo: describeUser(call.world, give.giverUid),
    giveInfoList,
    couponInfo: giveInfoList[0]!.couponInfo,
    invalid: !isOpen(give),
    selfReceive,
    reason: give.receipt ? '优惠券已被其他好友领取' : give.endReason,
    showTips: selfReceive ? '你已领取，记得在有效期内使用' : '来晚了一步，下次再送你',
  }
}

const receive = (call: GiveCall, kind: CouponKind) =>
  receiveGive(call.world, requireGive(call, kind), call.account.uid)

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/transform/coupon/give_detail_new': (
    call: GiveCall,
  ): Answer<typeof transferCouponDetail> => describeGive(call, 'platform'),

  'POST /pym-activity/api/auth/user/lucky/red/envelope/give/detail/new': (
    call: GiveCall,
  ): Answer<typeof transferSumCouponDetail> => describeGive(call, 'gifted'),

  'POST /pym-marketing/api/auth/coupon/give_receive_new': (
    call: GiveCall,
  ): Answer<typeof receiveGiveCoupon> => receive(call, 'platform'),

  'POST /pym-activity/api/auth/user/lucky/red/envelope/give/receive/new': (
    call: GiveCall,
  ): Answer<typeof receiveSumGiveCoupon> => receive(call, 'gifted'),
}
