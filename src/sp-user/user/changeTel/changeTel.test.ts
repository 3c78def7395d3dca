import { expect, test, vi } from 'vitest'
import { testPage } from '@/components/common/test-page'
import ChangeTel from '../changeTel.vue'

vi.mock('@/kit/http')

const payPassword = '/sp-user/user/pay-password'
const page = testPage('/sp-user/user/changeTel', ChangeTel, [payPassword])

test('the proof of the old phone binds the new one', async () => {
  await page.open()
  await page.tap('获取验证码')
  await page.tap('60')
  expect(page.toast()).toBe('短信发送中，请稍后')

  page.answer = () => ({ code: 500, msg: '验证码错误' })
  await page.fill({ 验证码: '111111' })
  await page.tap('下一步')
  expect(page.toast()).toBe('验证码错误')

  page.answer = (name) => ({ code: 0, data: name === 'token' ? 'proof' : null })
  await page.settle(1000)
  await page.tap('下一步')
  await page.fill({ 绑定手机号码: '10000006099' })
  await page.tap('获取验证码')
  await page.fill({ 验证码: '222222' })
  await page.tap('确定')
  expect(page.sent).toEqual([
    ['send_code', undefined],
    ['token', 'code=111111'],
    ['token', 'code=111111'],
    ['send_new_phone_code', 'mobile=10000006099&token=proof'],
    ['bind_new_phone', 'mobile=10000006099&token=proof&code=222222'],
  ])
  await page.settle(2500)
  expect(page.addresses()).toEqual(['/pages/index/index'])
  expect(page.init.mock.calls).toEqual([['']])
})

test('the code that resets a pay password stands in no address', async () => {
  await page.open('?type=codeType')
  await page.tap('获取验证码')
  await page.fill({ 验证码: '333333' })
  await page.tap('下一步')
  expect(page.sent).toEqual([['sms', undefined]])
  expect(page.addresses()).toEqual(['/pages/index/index', `${payPassword}?codePassword=true`])
})
