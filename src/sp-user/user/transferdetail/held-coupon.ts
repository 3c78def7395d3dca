import {
  cancelGive,
  cancelSumGive,
  COUPON_USE_STATUS,
  getCouponDetailNew,
  getUserCouponDetailNew,
  giveCoupon,
  giveCouponSum,
} from '@/service/coupon'
import type { CouponGiveDetail, CouponInfo } from '@/service/coupon'

export interface Period {
  value: number
  label: string
  /** How the summary of a give words it. */
  summary: string
}

export interface GiveChoice {
  count: number
  period?: Period
}

/** A coupon that can be given, in one form for platform coupons and for coupons from users. */
export interface HeldCoupon extends Pick<CouponGiveDetail, 'recordInfo' | 'receiveInfo'> {
  coupon: CouponInfo
  hasSettings: boolean
  periods: Period[]
  /** The user has to choose the period; otherwise the first one is preselected. */
  asksForPeriod: boolean
  maxCount: number
  /** For a coupon from a user. */
  givesLeft?: number
  /** What the running or finished give carries. */
  given: GiveChoice
  /** Resolves with the code of the give, and the title of its share card. */
  give(choice: GiveChoice): Promise<{ code: string; title: string }>
  cancel(): Promise<unknown>
}

const defaultTitle = (count: number) => `“送你${count}张优惠券，快来领取吧”`

const inDays = (days: number): Period => ({
  value: days,
  label: `${days}天`,
  summary: `领取后${days}天`,
})

export async function loadPlatformCoupon(
  id: string,
  active: number,
): Promise<HeldCoupon | undefined> {
  const {
    couponInfo: coupon,
    recordInfo,
    receiveInfo,
    giveInfo,
  } = (await getCouponDetailNew(id)) ?? {}
  if (!coupon) return
  const { recoveryDateRange, giveMaxCount, recoveryDay } = giveInfo ?? {}
  const periods = (recoveryDateRange ?? []).map(inDays)
  const given = { count: giveMaxCount ?? 1, period: recoveryDay ? inDays(recoveryDay) : undefined }
  const isRunning = recordInfo?.useStatus === COUPON_USE_STATUS.BEING_GIVEN
  return {
    coupon,
    recordInfo,
    receiveInfo,
    hasSettings: Boolean(giveInfo),
    periods,
    asksForPeriod: periods.length > 1 && !isRunning,
    maxCount: giveMaxCount ?? 1,
    given,
    async give(choice) {
      const { count, period } = isRunning ? given : choice
      const code = await giveCoupon({
        id: recordInfo?.id,
        count,
        recoveryDay: period?.value ?? '',
        active,
      })
      const title = coupon.giveShareDesc?.replace('N', String(count)) || defaultTitle(count)
      return { code: code ?? '', title }
    },
    cancel: () => cancelGive(recordInfo!.id!),
  }
}

export async function loadUserCoupon(id: string): Promise<HeldCoupon | undefined> {
  const detail = await getUserCouponDetailNew(id)
  if (!detail?.couponInfo) return
  const { couponInfo, recordInfo, receiveInfo, giveInfo } = detail
  return {
    coupon: { ...couponInfo, ...recordInfo },
    recordInfo,
    receiveInfo,
    hasSettings: Boolean(giveInfo),
    periods: (giveInfo?.recoveryDateRange ?? []).map(({ effectiveTime, effectiveTimeStr }) => ({
      value: effectiveTime,
      label: effectiveTimeStr,
      summary: effectiveTimeStr,
    })),
    asksForPeriod: false,
    maxCount: giveInfo?.giveMaxNum ?? 1,
    givesLeft: Number(giveInfo?.giveMaxCount) || 0,
    given: { count: detail.activeNum ?? 1 },
    async give({ count, period }) {
      const code = await giveCouponSum({
        couponsCode: couponInfo.couponsCode,
        giveTime: period?.value ?? null,
        recordCode: recordInfo?.recordCode,
        num: count,
      })
      return { code: code ?? '', title: defaultTitle(1) }
    },
    cancel: () => cancelSumGive(detail.activeCode!),
  }
}
