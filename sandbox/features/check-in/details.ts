/*
 * Translates a campaign into what the client shows: its status, times, audience, conditions, form
 * and rewards. The answers are computed from the campaign and the world's state, and nothing is
 * stored here. `beginOf`, `windowOf` and `rewardsOf` also serve the submit and progress endpoints,
 * so the times and rewards announced are the ones applied there.
 */
import type { requestDetail, requestRewards } from '@/service/check-in'
import {
  CHECK_IN_STATUS,
  CONDITION_TYPE,
  JOIN_TYPE,
  SUBSCRIBE_TYPE,
} from '@/service/check-in/codes'
import { day } from '../../durations.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { periodOf, phaseOf, timeTexts } from '../campaigns/schedule.ts'
import { describePrize } from '../prizes/prize.ts'
import { campaignOf, posterImages } from './book.ts'
import type { Campaign } from './campaigns.ts'

/**
 * Lets a phase name index the status codes directly, as `UPCOMING` is called `NOT_STARTED` there.
 */
const statuses = { ...CHECK_IN_STATUS, UPCOMING: CHECK_IN_STATUS.NOT_STARTED }

const rules = `<ol>
  <li>活动期间每天可打卡一次，漏打不可补。</li>
  <li>累计打卡达到指定次数，奖品自动发放到账户。</li>
  <li>与主题无关的笔记将不对其他人展示。</li>
</ol>`

/**
 * Campaign 7 has one lead day, so its check-ins begin a day after its start.
 */
export const beginOf = (world: World, campaign: Campaign) =>
  periodOf(world, campaign).start + (campaign.leadDays ?? 0) * day

/**
 * Hours 6 and 9 become [6, 0] and [9, 0]; without hours the window is [0, 0] to [23, 59].
 */
export const windowOf = ({ hours }: Campaign) => ({
  clockStartTime: [hours?.[0] ?? 0, 0] as [number, number],
  clockEndTime: (hours ? [hours[1], 0] : [23, 59]) as [number, number],
})

/** A reward's id holds its campaign and the number of check-ins that wins it. */
export const rewardsOf = ({ id, prizes = {} }: Campaign) =>
  Object.entries(prizes).map(([count, prize]) => ({
    id: id * 100 + Number(count),
    reachCondition: Number(count),
    prize,
  }))

/**
 * Grades take precedence over uids in this answer. Their label is fixed text that fits campaign 5,
 * not derived from the list.
 */
function audienceOf({ grades, uids }: Campaign, uid: number) {
  if (grades) {
    return { joinType: JOIN_TYPE.GRADES, joinGradeLabel: grades, joinGradeLabelDesc: 'SVIP、店主' }
  }
  if (!uids) return { joinType: 1, joinGradeLabelDesc: '全部用户' }
  // The uid comes from the request's fields; a missing one becomes NaN, which isn't in the list,
  // so the visitor counts as not invited.
  const userSpecify = uids.includes(uid)
  return { joinType: JOIN_TYPE.SPECIFIED_USERS, userSpecify, joinGradeLabelDesc: '受邀用户' }
}

export const endpoints: Endpoints = {
  'POST /pym-activity/api/crowd_clock/get'({ world, fields }: Call): Answer<typeof requestDetail> {
    const campaign = campaignOf(fields.id)
    const { id, title, subTitle, subscription, leadDays, browse, form, posterJump } = campaign
    // Only campaign 1 has a cover, and the page colour is sent just with it.
    const cover = id === 1 ? picture('campaign/cover-check-in.webp') : undefined
    return {
      id,
      title,
      subTitle,
      status: statuses[phaseOf(world, campaign)],
      ...timeTexts(world, campaign),
      ...windowOf(campaign),
      ...audienceOf(campaign, Number(fields.uid)),
      clockBeginTime: leadDays ? shopTime(beginOf(world, campaign)) : undefined,
      clockBgImage: cover,
      shareImage: cover,
      content: campaign.prizes && rules,
      subscribeType: subscription ? SUBSCRIBE_TYPE.REQUIRED : 0,
      limitJoinNum: subscription?.limit,
      conditionType: leadDays ? CONDITION_TYPE.IN_ADVANCE : 1,
      conditionOrder: campaign.orders,
      conditionPage: browse && JSON.stringify(browse.page),
      conditionPageTimes: browse?.seconds,
      conditionProducts: campaign.category,
      clockForm: form && JSON.stringify(form),
      clockPoster: posterJump ? 1 : 0,
      posterImages: posterJump ? posterImages() : '',
      posterJump,
      clockBarrage: 1,
      pageStyle: cover && '#d3eeee',
    }
  },

  'POST /pym-activity/api/crowd_clock/get/rewards': ({
    world,
    fields,
  }: Call): Answer<typeof requestRewards> =>
    rewardsOf(campaignOf(fields.id)).map(({ prize, ...reward }) => ({
      ...reward,
      rewardContent: JSON.stringify(describePrize(world, prize)),
    })),
}
