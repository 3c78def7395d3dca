/*
 * Builds the lucky bag's texts from its details: the button, the counts and the hint. They are
 * pure functions, and a text that doesn't apply is `undefined` or left out.
 */
import { JOIN_CONDITION } from '@/service/live'
import type { LuckyBagDetail } from '@/service/live'

const longestComment = 12

const calls: Record<number, string> = {
  [JOIN_CONDITION.COMMENT]: '发表指定评论参与抽奖',
  [JOIN_CONDITION.LIKE]: '去点赞 参与抽奖',
  [JOIN_CONDITION.INVITE]: '去分享 参与抽奖',
  [JOIN_CONDITION.ORDER]: '去下单 参与抽奖',
}

/** The main button's text while the viewer has not joined. */
export const callToJoin = (bag: LuckyBagDetail) => (bag.isJoin ? undefined : calls[bag.condition])

/**
 * A part whose switch is off is falsy and filtered out, so no stray separator remains: both give
 * "共5份 | 3人已参与", one stands alone.
 */
export const countsLine = (bag: LuckyBagDetail) =>
  [
    bag.totalQtyShow && `共${bag.totalQty ?? 0}份`,
    bag.joinPeopleShow && `${bag.joinNumber ?? 0}人已参与`,
  ]
    .filter(Boolean)
    .join(' | ')

export function hintLine(bag: LuckyBagDetail) {
  if (bag.isJoin && bag.qualification === 1) return '开奖时请勿离开直播间，否则中奖资格失效'
  if (bag.condition === JOIN_CONDITION.COMMENT) {
    const comment = bag.specifiedComment ?? ''
    // Twelve characters fit whole; a thirteenth is cut and replaced by dots.
    const cut = comment.length > longestComment ? '...' : ''
    return `参与条件：发表评论【${comment.slice(0, longestComment)}${cut}】`
  }
  if (bag.condition === JOIN_CONDITION.INVITE) {
    return `邀请${bag.invitedNumber ?? 0}/${bag.invitationNumber ?? 0}好友观看可参与抽奖`
  }
}
