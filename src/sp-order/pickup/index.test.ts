/*
 * Books a pickup through the page and looks at what is sent to `/reserve`, at the toast and at the
 * address reached. The cases centre on timing: estimates that are pending, failed or outdated at
 * the moment of the tap, and a booking whose answer is lost. `openReady` brings the form to the
 * point where one tap books.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  addresses,
  answer,
  answerOnce,
  element,
  field,
  fill,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  toast,
} from '@tests/support'
import { bus } from '@/kit/bus'
import Booking from './index.vue'
import { riskBanner } from './index/rules'

/**
 * An estimate as the back end answers it: the insured value together with its premium.
 */
const fee = (insureAmount: number, premiumFee: number) => [
  { pickChannel: 'KDN', insureFlag: 1, insureAmount, premiumFee },
]

beforeEach(async () => {
  await logIn()
  answer('/pickup/address', { sender: { personName: '林木' }, receiver: { personName: '售后仓' } })
  answer('/range_check', {
    pickChannel: 'KDN',
    today: [{ startTime: '2030-05-01 09:00:00', endTime: '2030-05-01 11:00:00' }],
  })
  // The default estimate, which tests replace to tell a later one from it.
  answer('/estimate', fee(269, 2))
  answer('/reserve', { pickNo: 'P1' })
})

async function openReady() {
  await openPage(Booking, '/sp-order/pickup/index?orderNo=Q1&saleNo=S1&pickChannel=KDN')
  await tap(element('.pickup-time-row'))
  await tap('09:00~11:00')
  await tap(element('.pickup-agreement-box input'))
}

test('the booking waits for the premium of a value that was cut to the limit', async () => {
  await openReady()
  // Keeps the estimate pending until `release` is called with its answer.
  const release = holdAnswer('/estimate')
  await fill({ 物品声明价值: '3500' })
  expect(field('物品声明价值').value).toBe('3000')
  await tap('立即寄回')
  expect(sentData('/reserve')).toEqual([])

  await release(fee(3000, 15))
  // There is no second tap: the first one has waited and books once the premium is known.
  expect(sentData('/reserve')).toMatchObject([{ insureAmount: 3000, premiumFee: 15 }])
  expect(addresses().at(-1)).toMatch(/pickup\/detail.*pickNo=P1/)
})

test('an estimate that has failed is repeated before booking', async () => {
  await openReady()
  // The first estimate is refused and the second succeeds, so a premium of 5 proves that the
  // request was repeated.
  answerOnce('/estimate', refusal('繁忙'), fee(1000, 5))
  await fill({ 物品声明价值: '1000' })
  // Gives the refused estimate time to finish before the tap.
  await settle(500)
  await tap('立即寄回')
  expect(sentData('/reserve')).toMatchObject([{ insureAmount: 1000, premiumFee: 5 }])
})

test('an empty declared value stops the booking', async () => {
  await openReady()
  await fill({ 物品声明价值: '' })
  await tap('立即寄回')
  expect(toast()).toBe('请填写物品声明价值')
  expect(sentData('/reserve')).toEqual([])
})

test('requests that arrive late are estimated too, and make every list reload', async () => {
  const release = holdAnswer('/mergeable_sale_list')
  const updates: unknown[][] = []
  bus.on('event-order-update', (...payload) => void updates.push(payload))
  await openReady()
  // Set before the list is released, so that 968 can only come from an estimate made after S2
  // joined the parcel.
  answer('/estimate', fee(968, 5))
  await release([{ saleNo: 'S2' }])
  await tap('立即寄回')
  expect(sentData('/reserve')).toMatchObject([
    { insureAmount: 968, premiumFee: 5, mergeAfterSaleNoList: ['S2'] },
  ])
  // Exactly one event, sent without arguments.
  expect(updates).toEqual([[]])
})

test('without an answer, the request tells whether a courier is booked', async () => {
  await openReady()
  // The booking's answer is lost and the request has no `pickNo`, so no courier is booked and the
  // page stays.
  answer({ '/reserve': networkError, '/after_sale/detail': { saleNo: 'S1' } })
  await tap('立即寄回')
  expect(addresses().at(-1)).toMatch(/pickup\/index/)
  // Now the request does carry a number, so the next tap leads to that pickup's detail page.
  answer('/after_sale/detail', { saleNo: 'S1', pickNo: 'P9' })
  await settle(1000)
  await tap('立即寄回')
  expect(addresses().at(-1)).toMatch(/pickup\/detail.*pickNo=P9/)
})

test.each([
  ['high', 'high', '收寄件地址暂时为高风险', true],
  ['middle', 'high', '收寄件地址暂时为中和高风险', true],
  ['', 'middle', '您的收件地址暂时为中风险', false],
  ['high', undefined, '您的寄件地址暂时为高风险', true],
])('risks "%s" and "%s" read "%s"', (sender, receiver, text, isHigh) => {
  expect(riskBanner(sender, receiver)).toEqual({ text: expect.stringContaining(text), isHigh })
})
