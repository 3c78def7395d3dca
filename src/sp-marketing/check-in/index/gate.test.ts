/*
 * Tests the refusals one by one, and their order where several apply. At 07:00 a finished check-in
 * is reported before a missing subscription, and the closed window before the wrong grade.
 */
import { expect, test } from 'vitest'
import type { CheckInActivity } from '@/service/check-in'
import { refusalOf } from './gate'

const outside = '当前不在打卡提交时间范围内哦，请于08:00～22:30内进行打卡～'
const excluded = '您目前不在打卡活动参与范围内哦～'
/**
 * The user's grade is 10 throughout, so this campaign excludes them.
 */
const otherGrades = { joinType: 2, joinGradeLabel: [20] }

// Both ends of the window are closed: 08:00:00 is refused and 08:00:01 accepted. A grade listed as
// the string "10" still matches.
test.each([
  ['08:00:00', {}, {}, outside],
  ['08:00:01', {}, {}, undefined],
  ['22:29:59', {}, {}, undefined],
  ['22:30:00', {}, {}, outside],
  ['07:00:00', { subscribeType: 1 }, { clocked: true }, '您本日已经提交打卡成功了哦~'],
  ['07:00:00', { subscribeType: 1 }, {}, '您没有预约参与活动哦~'],
  ['07:00:00', otherGrades, {}, outside],
  ['12:00:00', otherGrades, {}, excluded],
  ['12:00:00', { joinType: 2, joinGradeLabel: ['10'] }, {}, undefined],
  ['12:00:00', { joinType: 4 }, {}, excluded],
  [
    '12:00:00',
    { joinType: 4, userSpecify: true, subscribeType: 1 },
    { subscribed: true },
    undefined,
  ],
])('at %s, with the campaign %j and the standing %j', (time, terms, standing, refusal) => {
  const activity = { clockStartTime: [8, 0], clockEndTime: [22, 30], ...terms } as CheckInActivity
  // The standing overrides the defaults of a user who has neither checked in nor subscribed.
  const info = { clockCount: 0, subscribeCount: 0, subscribed: false, ...standing }
  expect(refusalOf(activity, info, 10, Date.parse(`2030-05-01T${time}+08:00`))).toBe(refusal)
})
