/*
 * Supplies the wording for a red packet rain: one function shortens a comment, the other turns the
 * rain's join condition into a prompt line and a button label.
 */
import { JOIN_CONDITION } from '@/service/live'
import type { RedPacketRain } from '@/service/live'

const longestComment = 20

/**
 * A text of 25 characters comes back as its first 20 plus three dots.
 */
export const shortComment = (comment: string) =>
  comment.length < longestComment ? comment : `${comment.slice(0, longestComment)}...`

/** What the viewer still has to do; nothing when they only wait for the rain. */
export function callToAct(rain: RedPacketRain) {
  const { invitationNumber, invitedNumber } = rain
  if (rain.isQualification) return
  // A condition without a case here would fall through and also give undefined.
  switch (rain.condition) {
    case JOIN_CONDITION.COMMENT:
      return { line: '发表评论 即可参与', button: '去评论 等待开奖' }
    case JOIN_CONDITION.LIKE:
      return { line: '点赞直播间 即可参与', button: '去点赞并参与' }
    case JOIN_CONDITION.INVITE:
      return {
        line: `邀请${invitationNumber ?? 0}位好友 即可参与`,
        button: `去邀请并参与(${invitedNumber ?? 0}/${invitationNumber ?? 0})`,
      }
    case JOIN_CONDITION.ORDER:
      return { line: '直播间下单 即可参与', button: '去下单 并参与' }
  }
}
