/*
 * Tests the lucky bag page through its buttons and popups, with the server's answers faked. `open`
 * sets the detail answer and mounts the page; a later `answer` for the same request decides what
 * the next reload brings. The number of detail requests, read through `loads`, shows when the page
 * has reloaded. Timings are checked by settling for exact spans, so they depend on the durations
 * in the number popup.
 */
import {
  addresses,
  answer,
  button,
  elements,
  logIn,
  networkError,
  openPage,
  refusal,
  sent,
  sentData,
  settle,
  tap,
  text,
  texts,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { app } from '@/framework/app'
import { back, push, relaunch } from '@/kit/pages/stack'
import { logout } from '@/service/user/app'
import LuckyBag from '../index.vue'

/**
 * A running draw with two chances left, unless `fields` says otherwise.
 */
const detail = (fields: object) => ({ title: '福袋', status: 20, residueLotteryNum: 2, ...fields })
const luckyBags = [{ luckyNo: '12345678', state: 0, createTime: '2030-05-01 10:00:00' }]

async function open(fields: object = {}) {
  answer('lucky_bag_lottery/detail', detail(fields))
  await openPage(LuckyBag, '/sp-marketing/blessing-bag/index?id=4')
}

const loads = () => sent('lucky_bag_lottery/detail').length

beforeEach(() => logIn())

// Each row gives the changed fields, the button's full text and whether it can be tapped.
test.each([
  [{ status: 0 }, '活动已取消', false],
  [{ status: 10 }, '活动未开始', false],
  [{ residueLotteryNum: 0 }, '抽取红包编号', false],
  [{ luckyBags }, '活动已参与，待开奖剩余机会：2次', true],
  [{ status: 30, luckyBags }, '活动已参与，待开奖', false],
  [{ status: 30 }, '活动未参与', false],
  [{ status: 40, luckyBags }, '本期中奖名单', true],
])('the button of %o reads %s', async (fields, label, isActive) => {
  await open(fields)
  expect(button(label)!.getAttribute('aria-disabled') !== 'true').toBe(isActive)
})

test('a drawn number locks both buttons for 2400 ms, and joins the list after its fly-out', async () => {
  await open()
  // A string, since the leading zero would be lost in a number.
  answer('lucky_bag_lottery/lottery', '07390426')
  await tap('抽取红包编号剩余机会：2次')
  await tap('抽取红包编号')
  await settle(1300)
  // Both taps fall 1300 ms into the lock of 2400 ms and must do nothing. X1 is what is left of the
  // two chances.
  await tap('继续抽号X1')
  await tap('静待开奖')
  await settle(1100)
  expect([sent('lucky_bag_lottery/lottery').length, loads()]).toEqual([1, 1])

  await tap('静待开奖')
  // The fly-out takes 800 ms, and the list is reloaded only at its end.
  await settle(799)
  expect(loads()).toBe(1)
  await settle(1)
  expect(loads()).toBe(2)
})

test('a refused draw keeps the chances', async () => {
  await open()
  // The refusal rejects before the chance is subtracted, and the reload that follows brings 2
  // again.
  answer('lucky_bag_lottery/lottery', refusal('不在活动时间内'))
  await tap('抽取红包编号剩余机会：2次')
  await tap('抽取红包编号')
  expect(text('body')).toContain('剩余机会：2次')
  expect(text('body')).toContain('点击按钮，抽取您的红包编号')
})

test('a number whose answer was lost joins the list, and its chance is gone', async () => {
  await open()
  answer('lucky_bag_lottery/lottery', networkError)
  await tap('抽取红包编号剩余机会：2次')
  // Set after the page has loaded, so only the reload that follows the failed draw sees the number
  // and the lower count.
  answer('lucky_bag_lottery/detail', detail({ luckyBags, residueLotteryNum: 1 }))
  await tap('抽取红包编号')
  expect(text()).toMatch(/我的红包编号.*剩余机会：1次/)
})

// The draw waits for the login. By the time it goes on, the relaunch has taken the page from the
// front, so it stops before the request is sent.
test('a login that leads away from the page draws no number unseen', async () => {
  logout()
  await open()
  back()
  await settle()
  await tap('抽取红包编号剩余机会：2次')
  await tap('抽取红包编号')
  logIn()
  app._loginFinish!({})
  await relaunch('/pages/index/index')
  await settle()
  expect(sent('lucky_bag_lottery/lottery')).toEqual([])
})

test('pending results show one after another, the last first, whether they won or not', async () => {
  const won = { id: 1, luckyNo: '12345678', state: 1, rewardContent: '{"desc":"腕表"}' }
  // The last entry of the list is announced first, here result 2.
  await open({ status: 40, lotteryPopResults: [won, { id: 2, luckyNo: '87654321', state: 2 }] })
  expect(text('body')).toContain('很遗憾，您未获奖')

  // Acknowledging a result reloads the detail, so this answer must already lack result 2 for
  // result 1 to follow.
  answer('lucky_bag_lottery/detail', detail({ status: 40, lotteryPopResults: [won] }))
  await tap('我知道了')
  expect(text('body')).toContain('腕表')

  answer('lucky_bag_lottery/detail', detail({ status: 40 }))
  await tap('去看看')
  expect(sentData('/pop_callback')).toEqual([
    { id: '4', resultId: '2' },
    { id: '4', resultId: '1' },
  ])
  expect(addresses().at(-1)).toBe('/sp-marketing/blessing-bag/awardrecord?id=4')
})

test('the page reloads a second after its count-down ends', async () => {
  // The status stays 10 in the reloaded detail, but the start time has passed by then, so the
  // count-down has to go.
  await open({ status: 10, startTime: new Date(Date.now() + 5000).toISOString() })
  expect(text('body')).toContain('距离活动开始')
  await settle(5500)
  expect(loads()).toBe(1)
  await settle(1500)
  expect(loads()).toBe(2)
  expect(text('body')).not.toContain('距离活动开始')
})

test('the barrage uses each of four lanes in turn, and stops under another page', async () => {
  await open({ status: 40, barrageUser: [{ userName: '爱喝乌龙茶的小鹿' }, { userName: '周周' }] })
  await settle(4000)
  const lines = elements('.campaign-barrage')
  // Sorted, because only the use of four different lanes matters here and not their order.
  expect(lines.map(({ style }) => style.top).sort()).toEqual(['20%', '40%', '60%', '80%'])
  // Names are cut to five characters, and the third line starts over with the first user.
  expect(texts('.campaign-barrage').slice(1, 3)).toEqual([
    '恭喜周周 获丰厚大奖',
    '恭喜爱喝乌龙茶 获丰厚大奖',
  ])
  await settle(20_500)
  // Still four after another 20.5 s, so old lines make way for new ones.
  expect(elements('.campaign-barrage')).toHaveLength(4)
  await push('/sp-user/user/coupon')
  await settle()
  expect(document.querySelector('.campaign-barrage')).toBeNull()
})
