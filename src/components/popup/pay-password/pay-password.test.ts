import { nextTick } from 'vue'
import { expect, test } from 'vitest'
import { showControl } from '@/components/common/test-control'
import NosecretPopup from './nosecret-popup.vue'
import PasswordPopup from './password-popup.vue'

const balance = { label: '余额支付', icon: 'i.png' }

async function openKeypad(props = {}, ...opening: Parameters<Keypad['show']>) {
  const shown = showControl(PasswordPopup, {
    props,
    events: ['passWordPay', 'closePassword'],
  })
  const popup = shown.control as Keypad
  popup.show(...opening)
  await nextTick()
  const type = async (keys: string[]) => {
    for (const key of keys) await shown.tap(key)
  }
  return { ...shown, popup, type, text: () => shown.root.textContent.replace(/\s/g, '') }
}

type Keypad = InstanceType<typeof PasswordPopup>

test('six digits are told once, and again after a correction', async () => {
  const { type, told, popup, root } = await openKeypad({}, { totalAmt: 9.9 })
  await type(['6', '0', '2', '2', '0', '0', '1'])
  expect(told).toEqual([['passWordPay', '602200']])
  await type(['删除', '5'])
  expect(told[1]).toEqual(['passWordPay', '602205'])

  popup.show({ totalAmt: 9.9 })
  await nextTick()
  expect(root.querySelector('.is-typed')).toBe(null)
  popup.hide(false)
  expect(told).toHaveLength(2)
  popup.hide()
  expect(told[2]).toEqual(['closePassword'])
})

const opening = (freePayAmt: number | '') => ({
  noSecrePassword: true,
  noSecretData: { freePayDays: 30, freePayAmt },
})

test.each([
  ['a payment', {}, { totalAmt: '9.90' }, balance, '支付金额￥9.90支付方式余额支付'],
  ['a withdrawal', {}, { totalAmt: 50 }, undefined, '提现金额￥50提现方式支付宝'],
  ['another', { payWay: '微信' }, { totalAmt: 50 }, undefined, '提现金额￥50提现方式微信'],
  ['terms', opening(500), {}, undefined, '开通免密支付免密有效期30天内免密支付限额500元内'],
  ['no limit', opening(''), {}, undefined, '开通免密支付免密有效期30天内免密支付限额不限'],
])('the keypad says what for: %s', async (_what, props, order, channel, words) => {
  const { text } = await openKeypad(props, order, channel as Parameters<Keypad['show']>[1])
  expect(text()).toBe(`请输入密码忘记密码${words}1234567890`)
})

test('terms need the agreement at every opening, and are remembered', async () => {
  const events = ['openNosecretPay', 'closeNosecret']
  const { control, tap, told } = showControl(NosecretPopup, { events })
  const popup = control as InstanceType<typeof NosecretPopup>
  const confirm = '确认开通余额免密支付'
  popup.show()
  await nextTick()
  await tap(confirm)
  expect(told).toEqual([])
  await tap('确认协议')
  expect(told).toEqual([])
  popup.confirm()
  expect(told).toEqual([['openNosecretPay', { freePayDays: 7, freePayAmt: 500 }]])

  await tap('半年')
  await tap('不限')
  popup.hide()
  popup.show()
  await nextTick()
  popup.confirm()
  expect(told).toHaveLength(2)
  await nextTick()
  await tap('确认协议')
  popup.confirm()
  expect(told[2]).toEqual(['openNosecretPay', { freePayDays: 180, freePayAmt: '' }])
})
