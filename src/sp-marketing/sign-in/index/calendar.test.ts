/*
 * Checks the sign-in calendar, the progress behind it and the order of the prizes. `open` passes
 * raw data through `preparePageData`, then `readProgress`, and builds the calendar only if there
 * is a progress. Unless a test overrides it, today is 16 April 2030 and the promotion runs from 3
 * April to 10 May; the expected dates count from there.
 */
import { describe, expect, test } from 'vitest'
import { timestamp } from '@/framework/utils/timestamp'
import type { RewardRecord, SignInPromotion } from '@/service/sign-in'
import { preparePageData } from '@/service/sign-in/prepare'
import { buildCalendar, firstMonthIndex } from './calendar'
import { weeksOf } from '../../components/days'
import { readProgress } from './progress'
import { handleShow, orderRules } from './rules'

interface Setup extends Partial<SignInPromotion> {
  /** Days of April. */
  signed?: number[]
  rewards?: (Partial<RewardRecord> & { day: number })[]
  now?: string
}

const april = (day: number) => `2030-04-${String(day).padStart(2, '0')}`

/** Just after midnight in the shop, when it is still the day before in UTC. */
function open({ signed = [], rewards = [], now = '2030-04-16 00:30:00', ...promotion }: Setup) {
  const data = preparePageData(
    {
      signInPromotion: {
        name: '签到',
        type: 1,
        startTime: '2030-04-03 10:00:00',
        endTime: '2030-05-10 23:59:59',
        ...promotion,
      },
      signInRecord: signed.map((day) => ({ createTime: `${april(day)} 00:10:00` })),
      rewardCollectionRecord: rewards.map(({ day, ...record }) => ({
        createTime: `${april(day)} 00:10:00`,
        ruleId: 0,
        activityType: 1,
        result: '发放成功',
        ...record,
      })),
    },
    timestamp(now),
  )
  const progress = readProgress(data, timestamp(now))!
  // The `!` above only quiets the type: a promotion without an end has no progress, and then no
  // months are built.
  const months = progress ? buildCalendar(data, progress) : []
  // The day list is padded with days of the neighbouring months. Without them, the index is the
  // date minus one, which `day` relies on.
  const days = months[0]?.dayList.filter(({ isInMonth }) => isInMonth) ?? []
  return { data, progress, months, days, day: (date: number) => days[date - 1]! }
}

const gift = { activityType: 2 }
const points = { activityType: 1, points: 20 }

describe('expected prize days', () => {
  // A run still counts if it reached yesterday: 14 and 15 make 2, so a condition of 3 is met
  // today, the 16th. Three days up to today leave two for a condition of 5, hence the 18th. A
  // broken run starts over today with 16, 17, 18, and before the start counting begins on the 3rd.
  // With type 2, gaps don't matter: 5 of 7 are done, and 16 and 17 complete them.
  test.each([
    ['a run that ends yesterday', { signed: [12, 14, 15] }, 3, 2, 16],
    ['a run up to today', { signed: [14, 15, 16] }, 5, 3, 18],
    ['a broken run', { signed: [13, 14] }, 3, 0, 18],
    ['a promotion that has not started', { now: '2030-04-01' }, 3, 0, 5],
    ['scattered days that add up', { type: 2, signed: [3, 5, 8, 9, 13] }, 7, 5, 17],
  ])('%s', (_name, setup, condition, signInDays, prizeDay) => {
    const { progress, days } = open({ ...setup, ruleList: [{ id: 1, condition, ...gift }] })
    expect(progress.signInDays).toBe(signInDays)
    expect(days.filter(({ state }) => state === 'gift').map(({ date }) => date)).toEqual([prizeDay])
  })

  test('a gift takes the day from points, which get no other', () => {
    const ruleList = [
      { id: 1, condition: 3, ...points },
      { id: 2, condition: 5, ...points },
    ]
    // Without sign-ins the conditions fall on the 18th and the 20th. The gift also falls on the
    // 18th, so the points of that day are dropped, not moved to another.
    const { days } = open({ ruleList, specifyDateList: [{ specifyDate: april(18), ...gift }] })
    expect(days.filter(({ state }) => state === 'gift')).toMatchObject([
      { date: 18, points: 0 },
      { date: 20, points: 20 },
    ])
  })
})

test('every day has its state', () => {
  const { day } = open({
    endTime: '2030-04-20 23:59:59',
    everydayEnable: 1,
    everydayPoints: 5,
    signed: [4, 5, 6, 7],
    rewards: [
      { day: 5, ...points },
      { day: 6, ...gift },
      { day: 7, ...gift, result: '库存不足' },
    ],
    specifyDateList: [{ id: 9, specifyDate: april(8), ...gift }],
  })
  // The text starts and ends with a comma because the 2nd lies before the promotion and the 21st
  // after it, and both have an empty state. The 8th passed with a gift unclaimed, while today, the
  // 16th, can still be signed.
  expect([2, 3, 4, 5, 6, 7, 8, 15, 16, 20, 21].map((date) => day(date).state).join()).toBe(
    ',miss,finish,giftFail,giftSuccess,giftFail,missGift,miss,wait,wait,',
  )
  // Each signed day brings the daily 5 points. The 5th adds 20 from its record, and the failed
  // gift of the 7th adds none.
  expect([4, 5, 7].map((date) => day(date).getPoints)).toEqual([5, 25, 5])
  expect([day(15).isToday, day(16).isToday]).toEqual([false, true])
})

test('the days after the end of a finished promotion were not missed', () => {
  const { day } = open({ endTime: '2030-04-10 23:59:59' })
  expect([day(10).state, day(11).state]).toEqual(['miss', ''])
})

// `endCount` includes today: 1 March to 10 May makes 71 days, and the last day itself gives 1. A
// standing promotion ignores its own dates and shows the current month and the next. If the end
// precedes the start, only the month of the start is built.
test.each([
  ['before the start', { now: '2030-03-01' }, 0, 71, '2030年4月,2030年5月', 0],
  ['in its second month', { now: '2030-05-10 12:00:00' }, 1, 1, '2030年4月,2030年5月', 1],
  ['after the end', { now: '2030-07-01' }, 2, 0, '2030年4月,2030年5月', 1],
  ['standing, past its end', { now: '2030-12-31', isDefault: 1 }, 1, 1, '2030年12月,2031年1月', 0],
  ['ending before it starts', { endTime: '2030-02-01' }, 2, 0, '2030年4月', 0],
])('a promotion %s', (_name, setup, activityState, endCount, titles, shown) => {
  const { progress, months } = open(setup)
  expect(progress).toMatchObject({ activityState, endCount })
  expect(months.map(({ title }) => title).join()).toBe(titles)
  expect(firstMonthIndex(months, progress)).toBe(shown)
})

test('a promotion without an end has no calendar', () => {
  expect(open({ endTime: undefined }).progress).toBeUndefined()
})

// Weeks run from Sunday to Saturday. February 2026 fills four of them exactly, while June 2030
// starts on a Saturday and ends on a Sunday, so days of May and July complete it.
test.each([
  ['2026-02', '2026-02-01', '2026-02-28'],
  ['2030-06', '2030-05-26', '2030-07-06'],
])('the weeks of %s run from %s to %s', (month, first, last) => {
  expect([weeksOf(month)[0], weeksOf(month).at(-1)]).toEqual([first, last])
})

// Prizes already decided come before the open ones, the later first, and a null result reads 未获得.
// The daily prize moves to the front once today is signed. Rule 4 then lacks one day instead of
// two and overtakes the prize of the 18th, which is two days away.
test.each([
  [[14, 15], '2:未获得 1:发放成功 daily: 5: 4: 3:'],
  [[14, 15, 16], 'daily:发放成功 2:未获得 1:发放成功 4: 5: 3:'],
])('after sign-ins on %j the prizes read %s', (signed, expected) => {
  const { data, progress } = open({
    signed,
    everydayEnable: 1,
    ruleList: [1, 2, 9, 4].map((condition, index) => ({ id: index + 1, condition })),
    specifyDateList: [{ id: 5, specifyDate: april(18) }],
    rewards: [
      { day: 14, ruleId: 1 },
      { day: 15, ruleId: 2, result: null },
    ],
  })
  const rows = orderRules(data.ruleList, progress)
  expect(rows.map(({ id = 'daily', result = '' }) => `${id}:${result}`).join(' ')).toBe(expected)
})

// With two days signed, a condition of 16 lacks 14, and 14 days after 16 April is the 30th. A
// condition of 17 lacks 15 and lands on 1 May.
test.each([
  [{ specifyDate: '2030-05-01' }, '2030-04', false],
  [{ specifyDate: '2030-05-01' }, '2030-05', true],
  [{ condition: 16 }, '2030-04', true],
  [{ condition: 17 }, '2030-04', false],
  [{ condition: 17 }, '2030-05', true],
  [{ everyDay: true }, '2030-04', true],
])('the rule %j is listed for %s: %s', (rule, month, isShown) => {
  expect(handleShow(rule, month, open({ signed: [14, 15] }).progress)).toBe(isShown)
})
