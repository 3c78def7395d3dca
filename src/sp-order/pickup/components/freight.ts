/*
 * Puts the freight of an estimate or a booking into words: the rates, the rows of the breakdown
 * and a closing line. Whether the fee is settled decides between estimated and final wording.
 */
import { isSettled } from '@/service/pickup'
import type { PickupAnswer, PickupFee } from '@/service/pickup'
import { formatAmount, readAmount } from '@/utils/amount'
import type { RawAmount } from '@/utils/amount'

/** An estimate or a booking. */
export type Freight = PickupFee & Partial<PickupAnswer>

export const money = (amount: RawAmount) => `￥${formatAmount(amount)}`

export function rateLine(fee: Freight) {
  // A first-weight price that is missing or 0 means that there are no rates to show.
  if (!readAmount(fee.firstWeightAmount)) return ''
  const extras: [string, RawAmount][] = [
    ['保价费', fee.insuranceAmount],
    ['包装费', fee.packageFee],
    ['超长超重费', fee.overFee],
    ['其他费', fee.otherFee],
  ]
  return [
    `首重1kg内${money(fee.firstWeightAmount)}`,
    `续重￥${fee.continuousWeightAmount ?? 0}/kg`,
    ...extras.flatMap(([name, amount]) => (readAmount(amount) ? name + money(amount) : [])),
  ].join('，')
}

export function breakdown(fee: Freight) {
  const settled = isSettled(fee.state)
  // Gives a list of one row or none, so that spreading it leaves out amounts that are missing or
  // 0.
  const row = (label: string, amount: RawAmount, sign = '') =>
    readAmount(amount) ? [{ label, value: sign + money(amount) }] : []
  // A settled fee without a total still falls back to the estimated freight.
  return [
    { label: settled ? '重量' : '预估重量', value: `${fee.weight ?? 0}KG` },
    ...row('保价服务', fee.premiumFee),
    ...(settled && readAmount(fee.totalFee)
      ? row('运费', fee.totalFee)
      : row('预估运费', fee.firstWeightAmount)),
    ...row('运费险抵扣', fee.subsidyFee, '-'),
  ]
}

export function totalLine({ state, isPay, realPayFee, payableFee }: Freight) {
  if (!isSettled(state)) return '运费以快递实际计量为准'
  return Number(isPay) === 1 ? `实付款：${money(realPayFee)}` : `应付款：${money(payableFee)}`
}
