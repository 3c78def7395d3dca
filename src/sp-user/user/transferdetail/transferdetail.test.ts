/*
 * Drives the transfer page with stubbed answers through loading, choosing, giving, sharing and
 * cancelling. One open helper loads a platform coupon (`couponType=0`), the other a coupon from a
 * user (`couponType=1`); `give` then taps the button and lets the page settle. The tests check
 * what was sent, what the page shows and what reached the `share` mock, which they have in common
 * and which is cleared before each of them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import {
  addresses,
  answer,
  answerOnce,
  buttons,
  logIn,
  networkError,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { date } from '@/framework/utils/date'
import { host } from '@/kit/host'
import { $updateServerTime } from '@/utils/server-time'
import Transferdetail from '../transferdetail.vue'

const share = vi.fn(async () => {})

beforeEach(() => {
  logIn()
  share.mockClear()
  Object.assign(host, { share, isInstalled: () => true })
})

// `host` outlives a single test, so the stubs are taken off again.
afterEach(() => {
  delete host.share
  delete host.isInstalled
})

/**
 * The default has two periods, so the user must choose one; a test that passes a single period
 * gets it preselected.
 */
function openPlatform(useStatus: number, giveInfo: object = {}) {
  answer('/get_new', {
    couponInfo: { couponName: '礼券', giveShareDesc: '送你N张NEW券' },
    recordInfo: { id: 31, useStatus },
    giveInfo: { recoveryDateRange: [1, 3], giveMaxCount: 2, ...giveInfo },
  })
  return openPage(Transferdetail, '/sp-user/user/transferdetail?id=5&active=0&couponType=0')
}

/**
 * `recordInfo` is merged with the defaults, but `more` replaces whole top-level fields such as
 * `giveInfo`.
 */
function openFromUser(recordInfo: object, more: object = {}) {
  answer('/record_detail', {
    couponInfo: { couponsCode: 'C1' },
    recordInfo: { recordCode: 'R1', useStatus: 0, ...recordInfo },
    giveInfo: { giveMaxCount: -1, giveMaxNum: 3 },
    ...more,
  })
  return openPage(Transferdetail, '/sp-user/user/transferdetail?id=R1&active=0&couponType=1')
}

async function give() {
  await tap('立即赠送')
  await settle(1000)
}

test('gives a platform coupon once a period is chosen, and shares its link', async () => {
  await openPlatform(0)
  await give()
  expect(toast()).toBe('请选择转赠时效')

  answer('/give_new', 'K9')
  await tap('3天')
  await tap('增加')
  await give()
  expect(sentData('/give_new')).toEqual([{ id: '31', count: '2', recoveryDay: '3', active: '0' }])
  expect(text()).toContain('转赠时效（领取后3天），转赠数量（2张）')
  // Only the first N of the title becomes the count: “送你N张NEW券” with 2 keeps the N of NEW. The
  // path carries the code K9 from the answer and the id of the logged-in user.
  const path = '/sp-user/user/couponrecord?activecode=K9&uid=7&active=0&couponType=0'
  expect(share.mock.calls).toMatchObject([
    [{ title: '送你2张NEW券', miniProgram: { path, webUrl: `/web/qov${path}` } }],
  ])
})

test('offers to cancel a give as soon as it runs', async () => {
  await openPlatform(0, { recoveryDateRange: [7] })
  // Set after the page has loaded, so only the read that follows the give finds the coupon with
  // status 10.
  answer('/get_new', {
    couponInfo: { couponName: '礼券' },
    recordInfo: { id: 31, useStatus: 10 },
    giveInfo: {},
  })
  await give()
  expect(buttons()).toContain('不想送了')
})

test('goes back to the settings when the give fails', async () => {
  await openPlatform(0, { recoveryDateRange: [7] })
  answerOnce('/give_new', refusal('该优惠券不可转赠'))
  await give()
  expect(sentData('/give_new')).toMatchObject([{ recoveryDay: '7' }])
  expect(text()).toContain('转赠设置：')
  expect(text()).not.toContain('转赠信息：')
  expect(share).not.toHaveBeenCalled()
})

test('repeats a running give as it is, or cancels it', async () => {
  // With status 10 the coupon's own values are sent again: the count 2 from `giveMaxCount` and the
  // period from `recoveryDay`.
  await openPlatform(10, { recoveryDay: 3 })
  await give()
  expect(sentData('/give_new')).toMatchObject([{ count: '2', recoveryDay: '3' }])
  await tap('不想送了')
  await settle(300)
  expect(sentData('/cancel_give_new')).toEqual([{ id: '31' }])
  expect(addresses()).toEqual(['/sp-user/user/coupon'])
})

test('after a lost answer to the cancellation, the coupon can be given again', async () => {
  await openPlatform(10)
  answer('/cancel_give_new', networkError)
  // The cancellation gets no answer, so the status read afterwards decides which buttons appear.
  answer('/get_new', { couponInfo: {}, recordInfo: { id: 31, useStatus: 0 } })
  await tap('不想送了')
  expect(buttons()).toContain('立即赠送')
  expect(buttons()).not.toContain('不想送了')
})

test('gives coupons from a user without a period, under a title that says one', async () => {
  await openFromUser({})
  expect(text()).toContain('不限次数')
  await tap('增加')
  await give()
  // One tap raises the count from 1 to 2. Without a period `giveTime` is null, not left out.
  expect(sentData('/envelope/give/new')).toEqual([
    { couponsCode: 'C1', recordCode: 'R1', giveTime: null, num: 2 },
  ])
  expect(share.mock.calls).toMatchObject([[{ title: '“送你1张优惠券，快来领取吧”' }]])
})

// From 10:00:00 on 1 May to 12:30:30 on 3 May is 2 days, 2 hours and 30 minutes. The seconds match
// any two digits because the clock goes on while the page settles. Without whole days the day part
// is dropped, and an end in the past leaves the text empty.
test.each([
  ['2031-05-03 12:30:30', /^2天02时30分\d\d秒$/],
  ['2031-05-01 12:30:30', /^02时30分\d\d秒$/],
  ['2031-05-01 09:00:00', /^$/],
])('counts down to %s by the server clock', async (useEndTime, shown) => {
  await openFromUser({ useEndTime })
  $updateServerTime(date('2031-05-01 10:00:00').valueOf())
  await settle(1000)
  expect(text('.give-time-left')).toMatch(shown)
})

test('shows who received the coupon, and no buttons', async () => {
  await openFromUser({ useStatus: 15 }, { receiveInfo: { userName: '小满' }, activeNum: 2 })
  expect(text('.give-receiver')).toMatch(/小满.*领取数量：2/)
  expect(buttons()).toEqual(['返回'])
})
