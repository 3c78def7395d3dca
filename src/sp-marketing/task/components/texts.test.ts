/*
 * Table tests for the three text builders of a member task, each row overriding a few fields of a
 * running base task.
 */
import { expect, test } from 'vitest'
import type { MemberTask } from '@/service/task'
import { conditionText, periodText, stateText } from './texts'

const task = (fields: Partial<MemberTask>): MemberTask => ({
  id: 1,
  name: '任务',
  matter: 2,
  condition: 3,
  state: '进行中',
  ...fields,
})

// The row with '10' and '3' guards against comparing counts as strings, where '10' sorts before
// '3' and would read as unfinished.
test.each([
  [{ cycle: 1, completionTimes: 3 }, 1, '今日已完成'],
  [{ cycle: 2, completionTimes: 2 }, 2, '本周未完成'],
  [{ cycle: null, completionTimes: null }, 1, '未完成'],
  [{ cycle: 3, completionTimes: 3, state: '已结束' }, 3, '已结束'],
  [{ completionTimes: '10', condition: '3' } as never, 1, '已完成'],
  [{ state: '未开始' }, 0, '待开始'],
])('%j on tab %i reads %s', (fields, tab, text) => {
  expect(stateText(task(fields), tab)).toBe(text)
})

// Cycle 9 lies beyond the prefix table and falls back to the monthly wording. Matter 7 has no
// wording of its own, so the card shows just the cycle and the count.
test.each([
  [{ matter: 1, cycle: 1 }, '每日登录≧3', '每日登陆≧3'],
  [{ matter: 3, cycle: 9 }, '每月新增直属下级≧3', '每月新增用户≧3'],
  [{ matter: 4 }, '首单≧3', '完成首单≧3'],
  [{ matter: 7, cycle: 2 }, '每周≧3', '每周浏览指定页面≧3'],
])('the condition of %j is %s on the card and %s in the detail', (fields, card, detail) => {
  expect(conditionText(task(fields), 'card')).toBe(card)
  expect(conditionText(task(fields), 'detail')).toBe(detail)
})

const may = { startTime: '2024-05-01 00:00:00', endTime: '2024-05-31 23:59:59' }

test.each([
  [may, 'card', '2024.05.01~2024.05.31'],
  [may, 'detail', '2024-05-01~2024-05-31'],
  [{ ...may, taskTimeType: 2 }, 'card', '长期有效'],
  [{}, 'card', ''],
] as const)('the period of %j on the %s is "%s"', (fields, screen, text) => {
  expect(periodText(task(fields), screen)).toBe(text)
})
