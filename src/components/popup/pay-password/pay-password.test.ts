/*
 * Tests the two popups of balance payment: the keypad for the password and the terms for paying
 * without one. The keypad is driven by taps on its keys, and the tests compare the events or
 * handler calls that result. The terms popup is also confirmed directly through its `confirm`
 * method, which has to respect the agreement just as the button does.
 */
import { expect, test, vi } from 'vitest'
import { deferred, elements, mount, settle, tap, text } from '@tests/support'
import NosecretPopup from './nosecret-popup.vue'
import PasswordPopup from './password-popup.vue'

const balance = { label: '余额支付', icon: 'i.png' }

async function openKeypad(props = {}, ...opening: Parameters<Keypad['show']>) {
  const keypad = mount(PasswordPopup, { props, events: ['passWordPay', 'closePassword'] })
  keypad.view.show(...opening)
  await settle()
  return keypad
}

/**
 * Each tap is awaited, so the keypad has handled one key before the next is pressed.
 */
async function pressKeys(keys: string[]) {
  for (const key of keys) await tap(key)
}

type Keypad = InstanceType<typeof PasswordPopup>

test('six digits are emitted once, and again after a correction', async () => {
  const { emitted, view: popup } = await openKeypad({}, { totalAmt: 9.9 })
  // The seventh key is ignored because six digits are already there. Deleting the last 0 and
  // typing 5 then makes 602205, a new complete password.
  await pressKeys(['6', '0', '2', '2', '0', '0', '1'])
  expect(emitted).toEqual([['passWordPay', '602200']])
  await pressKeys(['删除', '5'])
  expect(emitted[1]).toEqual(['passWordPay', '602205'])

  popup.show({ totalAmt: 9.9 })
  await settle()
  expect(elements('.is-typed')).toEqual([])
  // `hide(false)` closes silently; only the plain `hide()` reports the closing.
  popup.hide(false)
  expect(emitted).toHaveLength(2)
  popup.hide()
  expect(emitted[2]).toEqual(['closePassword'])
})

test('a password that is being sent cannot be corrected and sent again', async () => {
  const [first, second] = [deferred(), deferred()]
  // The handler returns promises that stay pending, which is how the keypad knows that a password
  // is still being sent.
  const onPassWordPay = vi.fn().mockReturnValueOnce(first.promise).mockReturnValue(second.promise)
  const { view } = await openKeypad({ onPassWordPay }, {})
  await pressKeys([...'111111', '删除', '2'])
  expect(onPassWordPay.mock.calls).toEqual([['111111']])

  view.show({})
  await pressKeys([...'333333'])
  // The first request ends while the second is still pending. That must not unlock the keypad, so
  // the correction to 333334 isn't sent.
  first.resolve()
  await settle()
  await pressKeys(['删除', '4'])
  expect(onPassWordPay.mock.calls).toEqual([['111111'], ['333333']])
})

const opening = (freePayAmt: number | string) => ({
  noSecrePassword: true,
  noSecretData: { freePayDays: 30, freePayAmt },
})

// Without a channel the order is a withdrawal, to 支付宝 unless `payWay` names another. An empty
// limit and "0.00" both read as 不限.
test.each([
  ['a payment', {}, { totalAmt: '9.90' }, balance, '支付金额￥9.90支付方式余额支付'],
  ['a withdrawal', {}, { totalAmt: 50 }, undefined, '提现金额￥50.00提现方式支付宝'],
  ['another', { payWay: '微信' }, { totalAmt: 50 }, undefined, '提现金额￥50.00提现方式微信'],
  ['terms', opening(500), {}, undefined, '开通免密支付免密有效期30天内免密支付限额500元内'],
  ['no limit', opening(''), {}, undefined, '开通免密支付免密有效期30天内免密支付限额不限'],
  ['limit 0', opening('0.00'), {}, undefined, '开通免密支付免密有效期30天内免密支付限额不限'],
])('the keypad shows its purpose: %s', async (_what, props, order, channel, words) => {
  await openKeypad(props, order, channel as Parameters<Keypad['show']>[1])
  expect(text('.password-popup')!.replace(/\s/g, '')).toBe(`请输入密码忘记密码${words}1234567890`)
})

test('terms need the agreement at every opening, and are remembered', async () => {
  const { view: popup, emitted } = mount(NosecretPopup, {
    events: ['openNosecretPay', 'closeNosecret'],
  })
  const confirm = '确认开通余额免密支付'
  popup.show()
  await settle()
  await tap(confirm)
  expect(emitted).toEqual([])
  await tap('确认协议')
  expect(emitted).toEqual([])
  popup.confirm()
  expect(emitted).toEqual([['openNosecretPay', { freePayDays: 7, freePayAmt: 500 }]])

  await tap('半年')
  await tap('不限')
  popup.hide()
  popup.show()
  await settle()
  // The agreement has lapsed with the new opening, so this adds nothing; the second event comes
  // from `hide()`.
  popup.confirm()
  expect(emitted).toHaveLength(2)
  await settle(1000)
  await tap('确认协议')
  popup.confirm()
  // The choices made before closing are still there: 半年 gives 180 days, and 不限 gives an empty
  // limit.
  expect(emitted[2]).toEqual(['openNosecretPay', { freePayDays: 180, freePayAmt: '' }])
})
