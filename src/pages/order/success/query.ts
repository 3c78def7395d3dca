/*
 * Turns the success page's query texts into the title, flags and numbers that the page shows.
 */
import type { PageQuery } from '@/kit/pages/address'

/** Reads the query that `paySuccessUrl` wrote. */
export function readSuccessQuery(query: PageQuery) {
  // A missing value can arrive as the text "undefined", which would otherwise count as present.
  const field = (name: string) => (query[name] === 'undefined' ? undefined : query[name])
  const isGift = Number(query.gift) === 1
  const isExchange = Number(query.integral) === 1
  const isPayment = !isGift && !isExchange
  // A missing field gives NaN, which is not 0, so the product is then not offered for sharing.
  const isSingleProduct = Number(field('hasMultGoodsList')) === 0
  return {
    title: isGift ? '领取成功' : isExchange ? '兑换成功' : '支付成功',
    isPayment,
    mainOrderNo: field('mainOrderNo'),
    /** Set only when the bought product may be offered for sharing. */
    sharedOrderNo: isPayment && isSingleProduct ? field('orderNo') : undefined,
    totalAmt: field('totalAmt'),
    totalPoints: field('totalPoints'),
    isPaidInPoints: Number(query.pointsDeductionType) === 1,
    isFriendsOrder: isPayment && Boolean(field('friend')),
  }
}

export type SuccessResult = ReturnType<typeof readSuccessQuery>
