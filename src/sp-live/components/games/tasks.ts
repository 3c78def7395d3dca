import { JOIN_CONDITION, LISTED_GOODS_ONLY } from '@/service/live'
import type { JoinTerms, LotteryCondition } from '@/service/live'

/** What a game asks the room to do for the viewer. An order without `goodsIds` is of any goods. */
export type GameTask =
  | { type: 'gift_comment'; commentContent: string }
  | { type: 'gift_like' | 'gift_share' }
  | { type: 'gift_order'; goodsIds?: number[] }

const orderTask = (scope?: number, goodsIds?: number[]): GameTask => ({
  type: 'gift_order',
  goodsIds: scope === LISTED_GOODS_ONLY ? (goodsIds ?? []) : undefined,
})

/** The way into a lucky bag or a rain; none when everybody takes part. */
export function joinTask(terms: JoinTerms): GameTask | undefined {
  switch (terms.condition) {
    case JOIN_CONDITION.COMMENT:
      return { type: 'gift_comment', commentContent: terms.specifiedComment ?? '' }
    case JOIN_CONDITION.LIKE:
      return { type: 'gift_like' }
    case JOIN_CONDITION.INVITE:
      return { type: 'gift_share' }
    case JOIN_CONDITION.ORDER:
      return orderTask(terms.orderGoodsScope, terms.goodsIds)
  }
}

/** The way to a chance at the wheel; none for entering and watching. */
export function chanceTask(condition: LotteryCondition): GameTask | undefined {
  switch (condition.conditionType) {
    case 'send_comment':
      return { type: 'gift_comment', commentContent: condition.comments?.[0] ?? '' }
    case 'like':
      return { type: 'gift_like' }
    case 'invite':
      return { type: 'gift_share' }
    case 'pay_order':
      return orderTask(condition.orderGoodsScope, condition.orderGoodsIds)
  }
}
