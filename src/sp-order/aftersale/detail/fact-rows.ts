/*
 * Turns an aftersale request into labelled rows for display. Both row lists are built in full,
 * with an undefined value where there is nothing to show, and factsOf filters those rows out at
 * the end.
 */
import type { AftersaleAnswer } from '@/service/aftersale'
import { toCents } from '@/utils/amount'

export interface Fact {
  label: string
  value?: string
  note?: string
  /** Money that the buyer saves or gets back. */
  isGain?: boolean
}

export const GIFTED_COUPON = '用户赠券'

/**
 * An amount of 5 with the sign '-￥' gives '-￥5'; a missing or zero amount gives undefined, which
 * removes its row.
 */
const priced = (sign: string, amount?: number) => (toCents(amount) ? sign + amount : undefined)

const discount = (label: string, amount?: number): Fact => ({
  label,
  value: priced('-￥', amount),
  isGain: true,
})

/**
 * The coupon row depends on its description rather than its amount, so a described coupon without
 * an amount shows '-￥0'.
 */
const foldedFacts = (request: AftersaleAnswer): Fact[] => [
  { label: '申请时间', value: request.createTime },
  {
    label: '使用积分',
    value: Number(request.totatPoints) ? `${request.totatPoints}积分` : undefined,
  },
  discount('运费优惠', request.freeShippingAmt),
  discount('满减优惠', request.reducePriceAmt),
  {
    label: GIFTED_COUPON,
    value: request.redEnvelopeDesc && `-￥${request.redEnvelopeAmt ?? 0}`,
    note: request.redEnvShowLabel,
    isGain: true,
  },
  discount('积分抵扣', request.pointsDeductAmt),
  discount('支付渠道优惠', request.payReduceAmount),
]

const mainFacts = (request: AftersaleAnswer): Fact[] => [
  { label: '实付总额', value: priced('￥', request.realPayAmt) },
  { label: toCents(request.totalRefundAmt) ? '退款时间' : '完成时间', value: request.endTime },
  { label: '退款金额', value: priced('￥', request.totalRefundAmt), isGain: true },
  { label: '补偿金额', value: priced('￥', request.compensateFee), isGain: true },
]

/**
 * The folded rows come before the main ones.
 */
export const factsOf = (request: AftersaleAnswer, showsAll: boolean) =>
  [...(showsAll ? foldedFacts(request) : []), ...mainFacts(request)].filter(({ value }) => value)
