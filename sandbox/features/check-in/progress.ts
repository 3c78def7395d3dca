/*
 * Reports how far a member has come in a campaign and takes reservations for it. Progress isn't
 * stored as a number: days, count and rewards are worked out from the member's check-ins on each
 * request, so they agree with the records. Days are compared as shop-day texts.
 */
import type { getSubmitDetail, requestInfo, requestSubmitList, subscribe } from '@/service/check-in'
import { DAY_CLOCKED, TODAY_LABEL } from '@/service/check-in/codes'
import { day } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { shopDay } from '../../shop-time.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { periodOf, phaseOf } from '../campaigns/schedule.ts'
import { campaignOf, checkInsOf, subscribersOf } from './book.ts'
import type { Campaign } from './campaigns.ts'
import { beginOf, rewardsOf } from './details.ts'

/**
 * Places taken elsewhere and those reserved here share one limit: campaign 8 has 200 - 86 = 114
 * left at first.
 */
const subscribeCount = (world: World, campaign: Campaign) =>
  (campaign.subscription?.taken ?? 0) + subscribersOf(world, campaign).length

function sevenDays(world: World, campaign: Campaign, doneDays: string[]) {
  const firstDay = shopDay(beginOf(world, campaign))
  // Ending at today or the campaign's end, whichever is earlier, makes the days to come not open
  // rather than missed.
  const lastDay = shopDay(Math.min(now(world), periodOf(world, campaign).end))
  return [-3, -2, -1, 0, 1, 2, 3].map((offset) => {
    const date = shopDay(now(world) + offset * day)
    // These texts put the year first, so comparing them as strings compares the dates.
    const undone = date < firstDay || date > lastDay ? DAY_CLOCKED.NOT_OPEN : DAY_CLOCKED.NOT_DONE
    return {
      clocked: doneDays.includes(date) ? DAY_CLOCKED.DONE : undone,
      afterDay: offset ? date.slice(5).replace('-', '.') : TODAY_LABEL,
    }
  })
}

export const endpoints: Endpoints = {
  'POST /pym-activity/api/auth/crowd_clock/get/info'({
    world,
    account: { uid },
    fields,
  }: Call): Answer<typeof requestInfo> {
    const campaign = campaignOf(fields.id)
    const days = checkInsOf(world, campaign, uid).map(({ time }) => shopDay(time))
    // Rewards reached earlier stay in the list: eight check-ins in campaign 1 give 101 and 103.
    const won = rewardsOf(campaign).filter(({ reachCondition }) => reachCondition <= days.length)
    return {
      clockCount: days.length,
      clocked: days.includes(shopDay(now(world))),
      subscribeCount: subscribeCount(world, campaign),
      subscribed: subscribersOf(world, campaign).includes(uid),
      sevenList: sevenDays(world, campaign, days),
      rewardIds: won.map(({ id }) => id),
    }
  },

  'POST /pym-activity/api/auth/crowd_clock/get/submit_list': ({
    world,
    account,
    fields,
  }: Call): Answer<typeof requestSubmitList> =>
    checkInsOf(world, campaignOf(fields.id), account.uid).map(({ time, posterImageUrl }) => ({
      clockDay: shopDay(time),
      posterImageUrl,
    })),

  'POST /pym-activity/api/auth/crowd_clock/get/submit_detail'({
    world,
    account,
    fields,
  }: Call): Answer<typeof getSubmitDetail> {
    const own = checkInsOf(world, campaignOf(fields.id), account.uid)
    const checkIn = own.find(({ time }) => shopDay(time) === fields.submitDay)
    // A deleted note gets the same empty answer as a day without a check-in.
    return checkIn && !checkIn.isDeleted ? { submitInfo: JSON.stringify(checkIn.values) } : {}
  },

  'POST /pym-activity/api/auth/crowd_clock/subscribe'({
    world,
    account: { uid },
    fields,
  }: Call): Answer<typeof subscribe> {
    const campaign = campaignOf(fields.id)
    const { subscription } = campaign
    if (!subscription || phaseOf(world, campaign) !== 'UPCOMING') throw new Refusal('当前不能预约')
    // Tested before the limit, so a member with a place hears of it even when the campaign is
    // full.
    if (subscribersOf(world, campaign).includes(uid)) throw new Refusal('已预约')
    if (subscribeCount(world, campaign) >= subscription.limit) throw new Refusal('预约人数已满')
    subscribersOf(world, campaign).push(uid)
  },
}
