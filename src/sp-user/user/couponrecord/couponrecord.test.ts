import { expect, test } from 'vitest'
import {
  addresses,
  answer,
  answerOnce,
  buttons,
  holdAnswer,
  loading,
  logIn,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  text,
  texts,
} from '@tests/support'
import { back, push } from '@/kit/pages/stack'
import Couponrecord from '../couponrecord.vue'

const detail = '/give_detail_new'
const given = {
  recordId: 31,
  recordCode: 'R1',
  couponInfo: { couponName: '礼券', discountPrice: 12 },
}
const give = { userInfo: { userName: '林木' }, giveInfoList: [given, given] }

const open = (couponType = 0) =>
  openPage(
    Couponrecord,
    `/sp-user/user/couponrecord?activecode=K9&active=0&couponType=${couponType}`,
  )

test('receives the coupons, and then shows them as received', async () => {
  logIn()
  answer(detail, give)
  await open()
  expect(text()).toContain('“送你2张优惠券，立即领取使用吧～”')
  answerOnce('/give_receive_new', refusal('请稍后再试'))
  await tap('立即领取')
  expect(text('[role=dialog]')).toBeUndefined()

  await settle(1000)
  await tap('立即领取')
  answerOnce(detail, { ...give, invalid: true, selfReceive: true, reason: '已被领取' })
  await tap('我知道了')
  expect(texts('.coupon-card-stamp')).toEqual(['已领取', '已领取'])
  expect(text()).not.toContain('失效原因')
})

test('explains an invalid give, and leads home', async () => {
  logIn()
  answer(detail, { ...give, invalid: true, reason: '超时未领取,已退回' })
  await open()
  expect(texts('.give-greeting-reasons p')).toEqual(['超时未领取', '已退回'])
  await tap('返回首页')
  expect(addresses()).toEqual(['/pages/index/index'])
})

test.each([
  [0, detail, '31'],
  [1, '/give/detail/new', 'R1'],
])('sends the giver of family %i on to the give page', async (couponType, path, id) => {
  logIn()
  answer(path, { ...give, hasOwner: true })
  await open(couponType)
  expect(loading()).toBe('正在前往中...')
  expect(buttons()).not.toContain('立即领取')
  await settle(500)
  expect(addresses()).toEqual([
    `/sp-user/user/transferdetail?id=${id}&active=0&couponType=${couponType}`,
  ])
})

test('a giver whose page was covered meanwhile is sent on when it shows again', async () => {
  logIn()
  const release = holdAnswer(detail)
  await open()
  await push('/sp-user/upgrade/upgrade-popup')
  await release({ ...give, hasOwner: true })
  await settle(500)
  back()
  await settle(500)
  expect(addresses()).toEqual(['/sp-user/user/transferdetail?id=31&active=0&couponType=0'])
})

test('asks a guest to log in before it loads anything', async () => {
  await open()
  expect(addresses().at(-1)).toMatch(/^\/sp-user\/user\/login/)
  expect(sentData(detail)).toEqual([])
})
