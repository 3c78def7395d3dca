/*
 * Covers the review page of one record: grabbing a place, withdrawing the record and the
 * count-downs around the grab. `open` loads a record that can be grabbed, apart from the given
 * changes, and later answers for the same path play the server's state on a reload. `settle` lets
 * time pass, so that delays and count-downs have run before the page is read.
 */
import {
  addresses,
  answer,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  refusal,
  sent,
  settle,
  tap,
  text,
  toasts,
} from '@tests/support'
import { expect, test } from 'vitest'
import { date } from '@/framework/utils/date'
import Review from '../review.vue'

const inSeconds = (seconds: number) =>
  date(Date.now() + seconds * 1000).format('YYYY-MM-DD HH:mm:ss')

/**
 * By default the grab began a minute ago, lasts ten more and has 3 places left. `changes` comes
 * last and wins.
 */
const record = (changes: object = {}) => ({
  recordId: 1,
  checkState: 30,
  submitType: 1,
  seckillEnable: 1,
  seckillState: 10,
  seckillQuotaRemain: 3,
  seckillStartTime: inSeconds(-60),
  seckillEndTime: inSeconds(600),
  ...changes,
})

async function open(changes?: object) {
  logIn()
  answer('/user_record/detail', record(changes))
  await openPage(Review, '/sp-marketing/collect/review?recordId=1')
}

test('further taps never turn a place into a failure, even when the reload fails', async () => {
  await open()
  const release = holdAnswer('/enroll')
  await tap('立即开抢')
  await settle(2000)
  // The first request is still held back, so this tap must not send a second one.
  await tap('立即开抢')
  // The reload will fail, which leaves the enrolment's own answer as the only proof of the place.
  answer('/user_record/detail', networkError)
  await release({})
  await tap('我知道了')
  await settle(2000)
  await tap('报名成功')
  expect(sent('/enroll')).toHaveLength(1)
  expect(text()).not.toContain('报名失败')
})

test('a late grab shows the failure picture and no toast', async () => {
  await open()
  answer({ '/enroll': refusal('满了'), '/user_record/detail': record({ seckillQuotaRemain: 0 }) })
  await tap('立即开抢')
  expect(text()).toMatch(/名额已抢光.*很遗憾，报名失败/)
  expect(toasts()).toEqual([])
})

// The enrolment's answer is lost each time. A record with `userSeckillSuccess` 1 means success,
// one without it failure, and when the reading is lost too the page claims neither.
test.each([
  [record({ userSeckillSuccess: 1 }), '报名成功'],
  [record(), '报名失败'],
  [networkError, ''],
])(
  'without an answer, only the record tells whether there is a place (%#)',
  async (reading, end) => {
    await open()
    answer({ '/enroll': networkError, '/user_record/detail': reading })
    await tap('立即开抢')
    expect(text('body').match(/报名(成功|失败)/)?.[0] ?? '').toBe(end)
  },
)

// A withdrawal whose answer is lost must leave the page just as a confirmed one does.
test.each([null, networkError])(
  'a withdrawal ends on the list of records (%#)',
  async (outcome) => {
    await open({ checkState: 10 })
    answer('/user_record/withdraw', outcome)
    await tap('撤回')
    await tap('确认')
    await settle(2500)
    expect(addresses()).toEqual([])
  },
)

test('the grab opens when its count-down ends', async () => {
  const seckillStartTime = inSeconds(3)
  await open({ seckillState: 1, seckillStartTime })
  expect(text()).toMatch(/00时00分0[23]秒 后开始/)
  // A tap before the start must send nothing, which the last line of the test confirms.
  await tap('即将开抢')
  // The next reading carries the running state, so the button can open once the three seconds are
  // over.
  answer('/user_record/detail', record({ seckillStartTime }))
  await settle(4000)
  expect(text()).toMatch(/后结束.*立即开抢/)
  expect(sent('/enroll')).toEqual([])
})

test('a record loaded after the end starts no count-down', async () => {
  await open({ seckillState: 20, seckillEndTime: inSeconds(-1) })
  await settle(5000)
  expect(text()).not.toContain('后结束')
  // A single reading shows that the past end time did not set off a reload.
  expect(sent('/user_record/detail')).toHaveLength(1)
})
