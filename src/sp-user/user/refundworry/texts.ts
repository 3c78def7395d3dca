/*
 * Chooses the text for a freight cover by its first matching case, so the order matters: both
 * pickup ways are tested before the state, and a failed cover with one of them still gets its
 * pickup text.
 */
import { COVER_STATE } from '@/service/order'
import type { FreightInsuranceDetail } from '@/service/order'

export const COVER_WAY = { PAYOUT: 1, CAPPED_PICKUP: 2, FIRST_WEIGHT_PICKUP: 3 } as const

/** What a cover that has not paid yet will do, or why it could not. */
export function coverLine(cover: FreightInsuranceDetail): string {
  const { reparationsWay } = cover
  // A missing amount is shown as 0元.
  const amount = cover.freightStaAmt ?? 0
  if (reparationsWay === COVER_WAY.CAPPED_PICKUP)
    return '您已申请上门取件，取件成功后将最高抵扣运费10元'
  if (reparationsWay === COVER_WAY.FIRST_WEIGHT_PICKUP)
    return '您已申请上门取件，取件成功后将抵扣首重运费'
  if (cover.freightInsState === COVER_STATE.FAILED)
    return cover.showAliPay === 1
      ? '请核实您的账号和姓名，并重新输入支付宝账号'
      : '补贴失败，请联系客服'
  return cover.freightComCode === 'SF'
    ? `售后成功后，运费将补贴首重给您，最高${amount}元`
    : `售后成功后，运费预计打款${amount}元给您`
}
