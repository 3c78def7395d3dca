/*
 * Runs the points home through giving way to the records, signing in after a refusal, and paging
 * through the task popup. The set-up switches on the sign-in and task blocks and leaves the
 * recommendations empty; each test then replaces the answers it needs before the step that
 * requests them.
 */
import {
  addresses,
  answer,
  answerOnce,
  element,
  elements,
  loading,
  logIn,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  text,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import MyIntegral from '../myintegral.vue'

const open = () => openPage(MyIntegral, '/sp-marketing/integral/myintegral')

/**
 * Ids run on from first, so tasks(2, 11) gives 11 and 12 and continues tasks(10).
 */
const tasks = (count: number, first = 1) =>
  Array.from({ length: count }, (_, index) => ({
    id: first + index,
    name: '任务',
    matter: 5,
    condition: 1,
    taskState: 2,
    jump: '{"key":"couponList"}',
  }))

beforeEach(() => {
  logIn()
  answer('/user/points', { bonusPoints: 10 })
  answer('/goods_recommend/list', { list: [] })
  answer('/points/config', [
    { type: 'signIn', isShow: 1 },
    { type: 'task', isShow: 1 },
  ])
  answer('/my/task/list', tasks(5))
  answer('/start/activity', { signInPromotionId: 3, type: 1, signInDayNum: 2 })
})

test('with nothing to show, the records take the place of the page', async () => {
  // The redirect needs both this switched-off block and the empty recommendation list from the
  // set-up.
  answer('/points/config', [{ type: 'task', isShow: 0 }])
  await open()
  expect(addresses()).toEqual(['/sp-marketing/integral/index'])
})

test('a refused sign-in can be tried again, and then shows the new count and both kinds of prize', async () => {
  await open()
  answerOnce('/sign_in_promotion/sign_in', refusal('系统繁忙'))
  await tap('立即领取签到积分')
  await settle(1500)
  expect(loading()).toBeFalsy()

  answer('/sign_in_promotion/sign_in', [
    { type: '礼品', value: '杯子', result: '库存不足' },
    { type: '优惠券', value: '10元', qty: 3, condition: 3, result: '发放成功' },
  ])
  // The status moves from 2 days to 3, the count that the result has to show.
  answer('/start/activity', { signInPromotionId: 3, type: 1, signInDayNum: 3, todaySignIn: true })
  await tap('立即领取签到积分')
  await settle(1000)
  // The s flag lets the dots run across line breaks between the prizes.
  expect(text('.sign-in-result')).toMatch(
    /您已连续签到3天.*10元优惠券 \* 3\s*连续签到3天可获得.*杯子\s*领取失败/s,
  )
  await tap('去赚更多积分')
  expect(sentData('/sign_in_promotion/sign_in')).toHaveLength(2)
})

test('the task popup loads a failed page again, and stops after the last', async () => {
  const scrollDown = async () => {
    element('.points-home-more-tasks').dispatchEvent(new Event('scroll'))
    await settle()
  }
  await open()
  answer('/my/task/page', { list: tasks(10) })
  await tap('更多任务')
  answer('/my/task/page', refusal('系统繁忙'))
  await scrollDown()
  answer('/my/task/page', { list: tasks(2, 11) })
  await scrollDown()
  await scrollDown()
  // Page 2 appears twice because its first try was refused and the page number must not advance
  // then. It brings 2 tasks, which ends the list: the last scroll sends nothing, and 10 + 2
  // records remain.
  expect(sentData('/my/task/page')).toMatchObject([1, 2, 2].map((pageNum) => ({ pageNum })))
  expect(elements('.points-home-more-tasks .campaign-record')).toHaveLength(12)
})
