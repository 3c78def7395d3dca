/*
 * Drives the check-in form with canned answers: which unmet condition holds a submission back,
 * what is sent and where the user ends up. The tests open the page through `open`, tap the footer
 * button and then read the toast, the request bodies or the page addresses. An answer has to be
 * set before the step that asks for it, and a later one for the same path takes its place.
 */
import {
  addresses,
  answer,
  answerOnce,
  element,
  fill,
  logIn,
  networkError,
  openPage,
  rawAnswer,
  refusal,
  sentData,
  settle,
  tap,
  toast,
} from '@tests/support'
import { expect, test } from 'vitest'
import { back, push } from '@/kit/pages/stack'
import Submit from '../submit.vue'

/**
 * The hint takes no answer, so it is submitted as null beside the text.
 */
const form = [
  { type: 'text', name: 'words', label: '小事' },
  { type: 'hint', name: 'hint', label: '说明' },
]

/**
 * `terms` is spread last and can replace the form itself; an empty `clockForm` leaves nothing to
 * fill in.
 */
async function open(condition: object, terms: object = {}) {
  logIn()
  answer('/submit_condition', condition)
  answer('/crowd_clock/get', { id: 3, clockForm: JSON.stringify(form), ...terms })
  await openPage(Submit, '/sp-marketing/check-in/submit?id=3')
}

// Each case fulfils one condition more, which pins the order of the checks: the order, then the
// browsing, then the fields.
test.each([
  [{}, '未满足下单条件'],
  [{ orderQty: true }, '请先浏览页面'],
  [{ orderQty: true, browsePage: true }, '还有打卡信息未录入哦～'],
])('with the conditions %j an empty form says %s', async (condition, text) => {
  await open(condition)
  await tap(element('.submit-footer button'))
  expect(toast()).toBe(text)
  expect(sentData('/crowd_clock/submit')).toEqual([])
})

test('typed text survives a visit to a condition page, and the goods condition does not block', async () => {
  await open({ orderQty: true })
  await fill({ 请输入内容: '喝茶' })
  await push('/pages/index/nav')
  // The new conditions are set before the return, so the page has to ask for them again when it
  // shows. `productBuy` stays false and must not hold the submission back.
  answer('/submit_condition', { orderQty: true, browsePage: true, productBuy: false })
  back()
  await settle()
  await tap(element('.submit-footer button'))
  expect(sentData('/crowd_clock/submit')).toEqual([
    { id: 3, values: ['喝茶', null], posterImageUrl: '' },
  ])
  expect([toast(), addresses()]).toEqual(['打卡成功', []])
})

test.each([
  [true, []],
  [false, ['/sp-marketing/check-in/submit?id=3']],
])('a check-in without an answer has counted: %s', async (clocked, pages) => {
  await open({ orderQty: true, browsePage: true }, { clockForm: '' })
  // The submission gets no answer, so `clocked` has to tell whether it counted: true closes the
  // page, false keeps it open.
  answer({ '/crowd_clock/submit': networkError, '/get/info': { clocked } })
  await tap(element('.submit-footer button'))
  expect(addresses()).toEqual(pages)
})

test('after an expired login was dismissed, the next tap asks for a new one', async () => {
  await open({ orderQty: true, browsePage: true }, { clockForm: '' })
  // Just one submission meets the expired login. Leaving the login page by a system back must not
  // keep the button blocked.
  answerOnce('/crowd_clock/submit', rawAnswer({ code: 500101 }))
  await tap(element('.submit-footer button'))
  back(1, 'system')
  await settle(1500)
  await tap(element('.submit-footer button'))
  expect(addresses().at(-1)).toContain('/sp-user/user/login')
})

test('a poster that cannot be drawn says so and returns to the campaign', async () => {
  const terms = { clockForm: '', clockPoster: 1, posterImages: 'a.png', posterJump: 2 }
  await open({ orderQty: true, browsePage: true }, terms)
  answer('/get_wx_qr_code', refusal('繁忙'))
  await tap(element('.submit-footer button'))
  // The poster's address is sent before the drawing fails, so the check-in itself still counts as
  // a success.
  expect(sentData('/crowd_clock/submit')).toEqual([{ id: 3, values: [], posterImageUrl: 'a.png' }])
  expect([toast(), addresses()]).toEqual(['打卡成功，海报绘制失败', []])
})
