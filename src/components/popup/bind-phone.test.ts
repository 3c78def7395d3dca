/*
 * Drives the phone binding popup through its buttons and fields against prepared server answers,
 * then checks requests, toasts, addresses and emitted events. The countdown tests move time with
 * `settle`, so the steps of a test depend on the ones before.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  addresses,
  answer,
  answerOnce,
  buttons,
  element,
  field,
  fill,
  logIn,
  mount,
  openPage,
  refusal,
  sent,
  sentData,
  settle,
  tap,
  toasts,
} from '@tests/support'
import BindPhone from './bind-phone.vue'

const phoneField = '请输入您的新手机号码'

async function open(popup: InstanceType<typeof BindPhone>, needForceBindPhone = false) {
  // The answer serves one check only, so it must be prepared again before each opening.
  answerOnce('/phone/check', { needBindPhone: true, needForceBindPhone })
  expect(await popup.openPopup()).toBe(true)
  await settle()
}

const tapMask = () => tap(element('.qov-popup-mask'))

beforeEach(() => {
  logIn()
  // Refused by default, which makes every successful opening here also prove that this refusal
  // doesn't stop it.
  answer('/pop_reset', refusal())
})

test('stays closed for a user who has a phone', async () => {
  const { view } = mount(BindPhone)
  answer('/phone/check', { needBindPhone: false, needForceBindPhone: false })
  expect(await view.openPopup()).toBe(false)
  expect(buttons()).toEqual([])
  expect(sent('/pop_reset')).toEqual([])
})

test('a forced binding can only be left together with its page', async () => {
  // Gives the popup a page to leave: the mask keeps its address, while Escape removes it without a
  // `closePopup` event.
  await openPage({ render: () => null })
  const { view, emitted } = mount(BindPhone)
  await open(view, true)
  await tapMask()
  expect(buttons()).toEqual(['一键绑定'])
  expect(addresses()).toHaveLength(1)
  const escape = new KeyboardEvent('keydown', { key: 'Escape', bubbles: true })
  element('[role=dialog]').dispatchEvent(escape)
  expect(addresses()).toEqual([])
  expect(emitted).toEqual([])
})

test('allows one code a minute, also across closing and reopening', async () => {
  const { view, emitted } = mount(BindPhone)
  await open(view)
  await tap('一键绑定')
  // The first number has ten digits, and the second doesn't start with 1.
  for (const phone of ['1380013800', '23800138000']) {
    await fill({ [phoneField]: phone })
    await tap('获取验证码')
  }
  expect(toasts()).toEqual(['请输入正确的手机号', '请输入正确的手机号'])
  // Anything but digits is dropped and the rest is cut to eleven, so the trailing 9 goes too.
  await fill({ [phoneField]: '138-0013 8000a9' })
  expect(field(phoneField).value).toBe('13800138000')
  await tap('获取验证码')
  await settle(1000)
  expect(buttons()).toContain('59秒后重新获取')
  // A tap during the countdown must send nothing, hence the single request below.
  await tap('59秒后重新获取')
  expect(sentData('/send_code')).toEqual([{ mobile: '13800138000' }])

  await tapMask()
  expect(emitted).toEqual([['closePopup']])
  await open(view)
  await tap('一键绑定')
  expect(buttons()).toContain('59秒后重新获取')
  // Together with the second already waited, this completes the minute.
  await settle(59_000)
  expect(buttons()).toContain('获取验证码')
})

test('binding needs both fields, and only its success closes the popup', async () => {
  const { view, emitted } = mount(BindPhone)
  await open(view)
  await tap('一键绑定')
  await fill({ [phoneField]: '13800138000' })
  await tap('确定')
  expect(toasts()).toEqual(['请输入手机号或验证码'])
  await fill({ 请输入验证码: '123456' })
  // Only the first binding is refused; the retry keeps the entered fields, so the same data is
  // sent twice.
  answerOnce('/bind/phone', refusal('验证码错误'))
  await expect(view.bind()).rejects.toMatchObject({ msg: '验证码错误' })
  expect(emitted).toEqual([])
  await view.bind()
  expect(emitted).toEqual([['closePopup']])
  const fields = { phone: '13800138000', smsCode: '123456' }
  expect(sentData('/bind/phone')).toEqual([fields, fields])
})
