/*
 * Checks the amount rules on their own, then whole withdrawals through the page: `submit` opens it
 * and enters an amount, `typePassword` taps six digits, and the sixth sends the request. The
 * standing answers describe a user with a pay password, the WeChat channel and a limit of 50; a
 * test overrides what it needs.
 */
import {
  addresses,
  answer,
  dialog,
  field,
  fill,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  refusal,
  sent,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import Withdrawal from '../withdrawal.vue'
import { keepAmount, problemOf } from './rules'

const apply = '/compensate_withdraw_new'
const amountField = '请输入提现金额'

async function submit(amount = '20') {
  await openPage(Withdrawal, '/sp-user/wallet/withdrawal')
  await fill({ [amountField]: amount })
  await tap('确认转入')
}

async function typePassword() {
  for (const digit of '123456') await tap(digit)
}

beforeEach(() => {
  logIn()
  answer('/compensate_withdraw_channel_list', [{ accountType: 3, label: '微信零钱' }])
  answer('/query/get', { enableCashingAmt: 50 })
  answer('/pay_password', 1)
})

test.each([
  ['12.345', '12.34'],
  ['1a', '1'],
  ['.5', '.5'],
  ['1.2.3', '1.2'],
  ['abc', ''],
])('typing %s leaves "%s"', (typed, kept) => expect(keepAmount(typed)).toBe(kept))

// The limit is checked first. `Number('.')` is NaN and `50 >= NaN` is false, so a lone point gets
// the message about the balance; '0' passes the limit and fails the minimum of 0.1.
test.each([
  ['0.1', undefined],
  ['9', undefined],
  ['50', undefined],
  ['0.09', '提现金额须大于0.1元'],
  ['0', '提现金额须大于0.1元'],
  ['100', '余额不足，请重新输入'],
  ['.', '余额不足，请重新输入'],
])('%s of 50 gives %s', (amount, problem) => {
  expect(problemOf({ accountType: 3, amount }, 50)).toBe(problem)
})

test('one confirmation is one request, which ends visibly without the messenger app too', async () => {
  const release = holdAnswer(apply)
  await submit('12.345')
  await typePassword()
  // Completes the password a second time while the first request is held, which must not send
  // another.
  await tap('删除')
  await tap('6')
  await release({ packageInfo: 'p' })
  expect(sentData(apply)).toEqual([
    { tradeAmt: '12.34', payPassword: '123456', accountType: '3', amtType: '2' },
  ])
  expect(toast()).toBe('提现申请已提交')
  expect(field(amountField).value).toBe('')
  // Once on opening the page, once after sending.
  expect(sent('/query/get')).toHaveLength(2)
})

test('a restricted withdrawal is explained in a dialog, and keeps its amount', async () => {
  answer(apply, refusal('今日次数已用完', 104))
  await submit()
  await typePassword()
  expect(dialog()?.content).toBe('今日次数已用完')
  expect(toast()).toBeFalsy()
  expect(field(amountField).value).toBe('20')
})

test('a withdrawal whose answer was lost shows in the limit, and leads to the records', async () => {
  answer(apply, () => {
    // The withdrawal has gone through although its answer is lost: only a fresh read of the limit
    // can show 30 instead of 50.
    answer('/query/get', { enableCashingAmt: 30 })
    return networkError
  })
  await submit()
  await typePassword()
  expect(text('.wallet-amount-card')).toContain('可提现金额:￥30')
  expect(field(amountField).value).toBe('20')
  await tap('提现记录')
  await settle()
  expect(addresses().at(-1)).toBe('/sp-user/wallet/record')
})

test('a user without a pay password is led to the safety page', async () => {
  answer('/pay_password', 0)
  await submit()
  await tap('确认')
  await settle()
  expect(addresses().at(-1)).toBe('/sp-user/user/safe')
})
