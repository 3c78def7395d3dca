/*
 * Tests the safety page: the switch for password-free pay, the row for the pay password, and the
 * detour for a user without a phone. By default the back end says that a password exists and
 * password-free pay is off. Turning it on takes the switch, the agreement box, the confirm button
 * and six keys, in that order. After each attempt the tests change the answer to
 * `/free_pay_config_query` as well, since the page takes the state of its switch from there.
 */
import { beforeEach, expect, test } from 'vitest'
import { bus } from '@/kit/bus'
import { answerModal } from '@/kit/feedback'
import {
  addresses,
  answer,
  dialog,
  element,
  elements,
  holdAnswer,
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
import SafePage from '../safe.vue'

const safe = '/sp-user/user/safe'
const payPassword = '/sp-user/user/pay-password'
const bindTel = '/sp-user/user/bindTel'

/**
 * Each digit is a tap on its own key, awaited before the next.
 */
async function pressKeys(digits: string) {
  for (const digit of digits) await tap(digit)
}

/** Whether the switch is on, and whether it is busy. */
const freePay = () =>
  ['aria-checked', 'aria-busy'].map((state) => element('[role=switch]').getAttribute(state))

async function open({ userPhone = '10000006021', type = '' } = {}) {
  logIn({ userPhone })
  await openPage(SafePage, `${safe}?type=${type}`)
}

beforeEach(() => {
  answer({ '/userinfo': {}, '/pay_password': 1, '/free_pay_config_query': { state: 0 } })
})

test('turning on password-free pay needs the right password', async () => {
  await open()
  await tap('余额免密支付')
  await tap(element('[type=checkbox]'))
  await tap('确认开通余额免密支付')
  // The code 988300 comes with a dialog that offers another try; the refusal without a code
  // further down only shows a toast.
  answer('/set_free_pay', refusal('支付密码错误', 988300))
  await pressKeys('111111')
  expect(dialog()).toMatchObject({ content: '支付密码错误', confirmText: '重新输入' })
  answerModal(true)
  await settle()
  expect(freePay()[0]).toBe('false')

  answer({ '/set_free_pay': null, '/free_pay_config_query': { state: 1 } })
  // The keys work again without a new start from the switch, because the popup stays open after
  // 重新输入.
  await pressKeys('602100')
  // The last request is taken, as the wrong password was sent too.
  expect(sentData('/set_free_pay').at(-1)).toEqual({
    freePayDays: 7,
    freePayAmt: 500,
    pwd: '602100',
    closed: 0,
  })
  await settle(500)
  expect(freePay()).toEqual(['true', null])
  expect(elements('[role=dialog]')).toEqual([])
})

// When the answer is lost, the configuration is asked for. State 1 closes the terms, state 0
// leaves them open for another try, and if that request fails too the label names no state at all.
test.each([
  ['has done it', { state: 1 }, '余额免密支付（已开启）', 0],
  ['was not reached', { state: 0 }, '余额免密支付（已关闭）', 1],
  ['may have done it', networkError, '余额免密支付', 0],
])('after a lost answer, the page tells whether the back end %s', async (...row) => {
  // The first column is only for the test's title.
  const [, config, label, openDialogs] = row
  await open()
  await tap('余额免密支付')
  await tap(element('[type=checkbox]'))
  await tap('确认开通余额免密支付')
  answer({ '/set_free_pay': networkError, '/free_pay_config_query': config })
  await pressKeys('602100')
  expect(toast()).toBe('当前网络不给力 >_<')
  await settle(500)
  expect(text('.qov-cell:has([role=switch])')).toBe(label)
  expect(elements('[role=dialog]'), 'the terms, for another try').toHaveLength(openDialogs)
})

test('password-free pay stays on when turning it off fails, and the switch can be tapped again', async () => {
  answer('/free_pay_config_query', { state: 1 })
  answer('/set_free_pay', refusal('请稍后再试'))
  await open()
  await tap('余额免密支付')
  await tap('确认')
  expect(toast()).toBe('请稍后再试')
  await settle(500)
  expect(freePay()).toEqual(['true', null])

  answer({ '/set_free_pay': null, '/free_pay_config_query': { state: 0 } })
  await tap('余额免密支付')
  await tap('确认')
  // Turning it off sends no password, and zeros for the days and the amount.
  expect(sentData('/set_free_pay').at(-1)).toEqual({ freePayDays: 0, freePayAmt: 0, closed: 1 })
  await settle(500)
  expect(freePay()).toEqual(['false', null])
})

// A refused check leaves the user on this page, since nothing tells which form to open. The later
// answer 2 counts as having a password, just like 1.
test('the pay password page opens only when it is known whether there is a password', async () => {
  answer('/pay_password', refusal('请稍后再试'))
  await open()
  await tap(/^支付密码/)
  expect(addresses().at(-1)).toContain(safe)

  answer('/pay_password', 2)
  await tap(/^支付密码/)
  expect(addresses().at(-1)).toContain(`${payPassword}?hasPaymentPassword=1`)
})

// The password check is still open when the terms are confirmed. The answer 1 then has to lead to
// the popup for the keys, not to the page for setting a password.
test('the switch waits until it is known whether there is a password', async () => {
  const release = holdAnswer('/pay_password')
  await open()
  await tap('余额免密支付')
  await tap(element('[type=checkbox]'))
  await tap('确认开通余额免密支付')
  await release(1)
  expect(text('.password-popup')).toContain('开通免密支付')
  expect(addresses()).toHaveLength(1)
})

test('a first password shows at once', async () => {
  answer('/pay_password', 0)
  await open()
  // The new answer alone changes nothing on screen; the page asks again when `updatePassword` is
  // emitted.
  answer('/pay_password', 1)
  expect(text('.qov-cell')).not.toContain('已设置')
  bus.emit('updatePassword')
  await settle()
  expect(text('.qov-cell')).toContain('已设置')
})

// Both answers to the dialog lead to the binding page, and `type` is passed on to it.
test.each([true, false])(
  'a user without a phone is sent to bind one first (%s)',
  async (confirmed) => {
    await open({ userPhone: '', type: 'payType' })
    await tap(/^支付密码/)
    expect(dialog()!.content).toBe('暂未设置手机号码，请先绑定手机号')
    answerModal(confirmed)
    await settle()
    expect(addresses().at(-1)).toContain(`${bindTel}?type=payType`)
  },
)
