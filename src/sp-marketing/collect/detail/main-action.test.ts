/*
 * Runs `mainAction` over a table of topics and compares the whole action, so a missing address or
 * flag fails too.
 */
import { expect, test } from 'vitest'
import type { CollectTopic } from '@/service/collect'
import { mainAction } from './main-action'

const form = { text: '提交信息', url: '/sp-marketing/collect/submit?id=4' }
const records = { text: '查看已提交信息', url: '/sp-marketing/collect/my' }

test.each([
  [{ submitLimitNum: 0 }, form],
  [{ submitLimitNum: 3 }, form],
  [{ submitLimitNum: 2 }, { ...records, replaces: true }],
  [
    { submitLimitNum: '9', userSubmitCount: '10' },
    { ...records, replaces: true },
  ],
  [{ submitType: 2 }, records],
  [{ submitType: 2, userSubmitCount: 0 }, form],
  [{ status: 1 }, { text: '预热中', isGrey: true }],
  [{ status: 20 }, { ...records, text: '已截止提交，前往查看', isGrey: true }],
])('the button of a topic with %j', (changes, action) => {
  // The base is an open topic with two submitted records: a limit of 3 leaves room, 2 is used up
  // and 0 sets no limit. As texts, '10' would sort before '9'.
  const topic = { id: 4, status: 10, submitType: 1, userSubmitCount: 2, ...changes }
  expect(mainAction(topic as CollectTopic)).toEqual(action)
})
