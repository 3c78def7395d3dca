/*
 * Takes a check-in: the campaign must be running, then `refusalOf` looks for a reason to refuse,
 * and only then is the record added and a prize credited. When the world opens, the prizes of the
 * sample check-ins are credited too, as those records never went through the endpoint.
 */
import type { CheckInBody, submit } from '@/service/check-in'
import { minute } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { shopDay, startOfShopDay } from '../../shop-time.ts'
import { accounts } from '../account/accounts.ts'
import { requireRunning } from '../campaigns/schedule.ts'
import { onOpening } from '../campaigns/settling.ts'
import { creditPastPrize, creditPrize } from '../prizes/credit.ts'
import { campaignOf, checkIns, checkInsOf, subscribersOf } from './book.ts'
import { CAMPAIGNS } from './campaigns.ts'
import type { Campaign } from './campaigns.ts'
import { conditionsOf } from './conditions.ts'
import { beginOf, windowOf } from './details.ts'

function isInWindow(campaign: Campaign, now: number) {
  const { clockStartTime, clockEndTime } = windowOf(campaign)
  const todayAt = ([hours, minutes]: [number, number]) =>
    startOfShopDay(now) + (hours * 60 + minutes) * minute
  // Both ends are excluded: with hours 6 and 9, neither 6:00 nor 9:00 sharp is inside.
  return now > todayAt(clockStartTime) && now < todayAt(clockEndTime)
}

/**
 * Returns the first reason that applies, or undefined if none does. The order picks the message:
 * before campaign 7's check-ins begin, a member hears of the time, not of the unmet visit.
 */
function refusalOf({ world, account, fields, now }: Call<CheckInBody>, campaign: Campaign) {
  const { uid, grade } = account
  const { subscription, grades, uids, form = [] } = campaign
  const { orderQty, browsePage } = conditionsOf(world, campaign, uid)
  const days = checkInsOf(world, campaign, uid).map(({ time }) => shopDay(time))
  if (days.includes(shopDay(now))) return '今天已经打过卡了'
  if (subscription && !subscribersOf(world, campaign).includes(uid)) return '没有预约该活动'
  if (now < beginOf(world, campaign) || !isInWindow(campaign, now)) return '不在打卡时间内'
  if ((grades && !grades.includes(grade)) || (uids && !uids.includes(uid))) return '不在参与范围内'
  if (!orderQty || !browsePage) return '未满足打卡条件'
  // Missing, null and blank answers all fail.
  if (form.some((_, index) => !fields.values[index]?.trim())) return '打卡信息不完整'
}

export const endpoints: Endpoints = {
  'POST /pym-activity/api/auth/crowd_clock/submit'(call: Call<CheckInBody>): Answer<typeof submit> {
    const { world, account, fields, now: time } = call
    const campaign = campaignOf(fields.id)
    requireRunning(world, campaign, '打卡')
    const refusal = refusalOf(call, campaign)
    if (refusal) throw new Refusal(refusal)

    const { uid } = account
    const id = checkIns(world).length + 1
    const { values, posterImageUrl } = fields
    checkIns(world).push({ id, clockId: campaign.id, uid, time, values, posterImageUrl })
    // Counted after the push, so the number includes this check-in: the third one looks up
    // `prizes[3]`.
    const prize = campaign.prizes?.[checkInsOf(world, campaign, uid).length]
    if (prize) creditPrize(world, uid, prize, campaign.title)
  },
}

onOpening('check-in', (world) => {
  for (const campaign of CAMPAIGNS) {
    for (const { uid } of accounts(world)) {
      checkInsOf(world, campaign, uid).forEach(({ time }, index) => {
        // The list is oldest first, so index + 1 is the count that a check-in reached. Member
        // 6022's eight in campaign 1 thus bring the prizes for 1 and 3.
        const prize = campaign.prizes?.[index + 1]
        if (prize) creditPastPrize(world, uid, prize, campaign.title, time)
      })
    }
  }
})
