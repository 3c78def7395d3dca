/*
 * Brings two sources of awards into one shape: step awards get the field names of first-buyer
 * gifts, and without step awards the gifts themselves are used, less those of type 0.
 */
import type { OrderAward, OrderDetail } from '@/service/order'

export const AWARD_TYPE = { NOTHING: 0, POINTS: 1, COUPON: 2 } as const

export const wonFreebies = ({ freebieList }: OrderDetail) =>
  (freebieList ?? []).filter(({ freebieType }) => freebieType !== AWARD_TYPE.NOTHING)

/** The step awards of an order, or else its first-buyer gifts. */
export function awardsOf(order: OrderDetail): OrderAward[] {
  if (!order.freebieStepAwardList?.length) return wonFreebies(order)
  return order.freebieStepAwardList.map((award) => ({
    ...award,
    freebieId: award.id,
    freebieType: award.type,
    awardImage: award.img,
    awardTitle: award.desc,
    awardNum: award.rewardQuantity,
  }))
}
