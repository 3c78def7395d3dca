/*
 * Words the ways to earn a chance at the wheel for display, and picks out the condition for
 * watching, which the watch-time reports and the wheel's progress also need. It keeps no state,
 * and figures that are missing are shown as 0.
 */
import type { LotteryCondition } from '@/service/live'

export interface ConditionTexts {
  title: string
  /** Plain and highlighted parts in turn. */
  subtitle: string[]
  /**
   * Missing for 'enter' alone, where the viewer has nothing left to do.
   */
  button?: string
}

/** Nothing for a kind of condition that this version doesn't know. */
export function conditionTexts(condition: LotteryCondition): ConditionTexts | undefined {
  const { maxChance, watchedDuration, comments, invitedCount } = condition
  const earned = condition.totalChance ?? 0
  const progress = `(${earned}/${maxChance ?? 0})`
  // Converted to a number first, because the string '0' would count as true. A missing limit gives
  // false as well.
  const hasMost = Boolean(Number(maxChance))
  const one = ['1次', '抽奖机会']
  // Begins with a highlighted part, so exactly one plain part must stand before it.
  const oneUpToMost = ['1次', '抽奖机会，最多可获得', `${maxChance ?? 0}次`, '机会']

  switch (condition.conditionType) {
    case 'enter':
      return { title: '进入直播间', subtitle: ['进入直播间可获得', `${earned}次`, '抽奖机会'] }
    case 'watch_live':
      return {
        title: '观看直播',
        subtitle: [`观看${watchedDuration ?? 0}分钟，即可获得`, ...oneUpToMost],
        button: `去观看${progress}`,
      }
    // The total here is `awardChance`, not `maxChance` as in `progress`.
    case 'like':
      return {
        title: '点赞',
        subtitle: ['点赞可获得', ...one],
        button: `去点赞(${earned}/${condition.awardChance ?? 0})`,
      }
    case 'send_comment':
      return {
        title: '发送指定评论',
        subtitle: [`发送评论：${comments?.[0] ?? ''}，即可获得`, ...oneUpToMost],
        button: `去评论${progress}`,
      }
    case 'invite':
      return {
        title: '邀请好友',
        subtitle: [`邀请${invitedCount ?? 0}名好友进入直播间，可获得`, ...oneUpToMost],
        button: `去邀请${progress}`,
      }
    // With 2 chances earned the button ends in (2/5) under a limit of 5, and in (2) without a
    // limit.
    case 'pay_order':
      return {
        title: '下单',
        subtitle: ['直播期间每下一笔订单可获得', ...(hasMost ? oneUpToMost : one)],
        button: `去下单${hasMost ? progress : `(${earned})`}`,
      }
  }
}

export const watchCondition = ({ conditionList }: { conditionList?: LotteryCondition[] }) =>
  conditionList?.find(({ conditionType }) => conditionType === 'watch_live')
