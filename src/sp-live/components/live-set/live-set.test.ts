/*
 * Tests how the panel turns the reportContent setting into report reasons and sends the chosen
 * one. Both tests start from openReasons, which mounts the panel with that setting, opens it and
 * taps the report button.
 */
import { expect, test } from 'vitest'
import {
  answerOnce,
  buttons,
  logIn,
  mount,
  refusal,
  sentData,
  settle,
  tap,
  toast,
} from '@tests/support'
import LiveSet from '../live-set.vue'

async function openReasons(reportContent: string) {
  const { view } = mount(LiveSet, {
    props: {
      livePullStreamVo: [],
      livePullActive: 0,
      liveInfoVo: { id: 7 },
      convertConfigLiveVo: { reportContent },
    },
  })
  view.open()
  await settle()
  await tap('举报')
  await settle(500)
}

// Covers an empty setting, valid JSON that is not an array, and broken JSON; the cancel button is
// what remains.
test.each(['', '{"a":1}', 'null', '[1,'])('the setting %j gives no reasons', async (json) => {
  await openReasons(json)
  expect(buttons()).toEqual(['取消'])
})

test('a refused report leaves the reasons open, and an accepted one closes them', async () => {
  logIn()
  await openReasons('["虚假宣传","其他"]')
  answerOnce('report/save', refusal('请稍后再试'))
  await tap('虚假宣传')
  // This tap finds its button only because the refusal left the reasons open.
  await tap('其他')
  await settle(500)
  expect(sentData('report/save').at(-1)).toEqual({ liveId: 7, content: '其他' })
  expect(toast()).toBe('举报成功')
  expect(buttons()).toEqual([])
})
