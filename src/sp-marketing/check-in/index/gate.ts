/*
 * Decides whether a user may check in or subscribe, and answers with the text to show if not. The
 * first reason found wins, so the order of the checks is the order of importance: already done,
 * not subscribed, wrong time, not admitted.
 */
import { date } from '@/framework/utils/date'
import { JOIN_TYPE, SUBSCRIBE_TYPE } from '@/service/check-in'
import type { CheckInActivity, CheckInInfo } from '@/service/check-in'

function isAdmitted({ joinType, joinGradeLabel, userSpecify }: CheckInActivity, grade?: number) {
  // Listed grades may be strings, hence `Number`. An undefined grade matches none.
  if (joinType === JOIN_TYPE.GRADES) return joinGradeLabel?.some((one) => Number(one) === grade)
  // Join types other than these two admit everyone.
  return joinType !== JOIN_TYPE.SPECIFIED_USERS || userSpecify
}

/** Why the user can't check in at the time `now`; nothing when they can. */
export function refusalOf(
  activity: CheckInActivity,
  info: CheckInInfo,
  grade: number | undefined,
  now: number,
): string | undefined {
  if (info.clocked) return '您本日已经提交打卡成功了哦~'
  if (activity.subscribeType === SUBSCRIBE_TYPE.REQUIRED && !info.subscribed) {
    return '您没有预约参与活动哦~'
  }

  // Start of the day in which `now` falls.
  const midnight = date(date(now).format('YYYY-MM-DD 00:00:00')).valueOf()
  // The unary plus keeps a minute that arrives as a string from being appended: 480 and "30" must
  // give 510, not "48030".
  const todayAt = ([hour, minute]: [number, number]) => midnight + (hour * 60 + +minute) * 60_000
  const [opens, closes] = [todayAt(activity.clockStartTime), todayAt(activity.clockEndTime)]
  // The opening and closing moments themselves are refused.
  if (now <= opens || now >= closes) {
    const window = [opens, closes].map((time) => date(time).format('HH:mm')).join('～')
    return `当前不在打卡提交时间范围内哦，请于${window}内进行打卡～`
  }

  if (!isAdmitted(activity, grade)) return '您目前不在打卡活动参与范围内哦～'
}

/** Why the user can't subscribe; it is the button's text too. */
export function subscriptionRefusal({ limitJoinNum }: CheckInActivity, info: CheckInInfo) {
  if (info.subscribed) return '已预约'
  // Without a limit the campaign is never full.
  if (info.subscribeCount >= (limitJoinNum ?? Infinity)) return '预约人数已满'
}
