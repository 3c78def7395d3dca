import { expect, test, vi } from 'vitest'
import {
  addresses,
  answer,
  fill,
  logIn,
  openPage,
  refusal,
  sentBodies,
  settle,
  tap,
  toast,
} from '@tests/support'
import ChangeTel from '../changeTel.vue'

const payPassword = '/sp-user/user/pay-password'
const home = '/pages/index/index'
const init = vi.fn()

async function open(query = '') {
  logIn()
  await openPage({ methods: { init }, render: () => null }, home)
  await openPage(ChangeTel, `/sp-user/user/changeTel${query}`)
}

test('the token from verifying the old phone binds the new one', async () => {
  await open()
  await tap('获取验证码')
  await tap('60')
  expect(toast()).toBe('短信发送中，请稍后')

  answer('/token', refusal('验证码错误'))
  await fill({ 验证码: '111111' })
  await tap('下一步')
  expect(toast()).toBe('验证码错误')

  answer('/token', 'proof')
  await settle(1000)
  await tap('下一步')
  await fill({ 绑定手机号码: '10000006099' })
  await tap('获取验证码')
  await fill({ 验证码: '222222' })
  await tap('确定')
  expect(sentBodies(/rebind|pay_password/)).toEqual([
    ['send_code', undefined],
    ['token', 'code=111111'],
    ['token', 'code=111111'],
    ['send_new_phone_code', 'mobile=10000006099&token=proof'],
    ['bind_new_phone', 'mobile=10000006099&token=proof&code=222222'],
  ])
  await settle(2500)
  expect(addresses()).toEqual([home])
  expect(init.mock.calls).toEqual([['']])
})

test('the code that resets a pay password never appears in an address', async () => {
  await open('?type=codeType')
  await tap('获取验证码')
  await fill({ 验证码: '333333' })
  await tap('下一步')
  expect(sentBodies(/rebind|pay_password/)).toEqual([['sms', undefined]])
  expect(addresses()).toEqual([home, `${payPassword}?codePassword=true`])
})
