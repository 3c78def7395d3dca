import { expect, test, vi } from 'vitest'
import { testPage } from '@/components/common/test-page'
import { back } from '@/kit/pages/stack'
import Verify from '../verify.vue'

vi.mock('@/kit/http')

const next = '/sp-user/cancel/cheack'
const page = testPage('/sp-user/user/verify', Verify, [next])
const query = `?redirect=${encodeURIComponent(`${next}?from=setting`)}`

test('only the right code leads on, in place of the check', async () => {
  await page.open(query)
  await page.tap('下一步')
  expect(page.toast()).toBe('请输入验证码')

  page.answer = () => ({ code: 500, msg: '验证码错误' })
  await page.fill({ 验证码: '111111' })
  await page.settle(1000)
  await page.tap('下一步')
  expect(page.addresses()[1]).toContain('verify')

  page.answer = () => ({ code: 0 })
  await page.settle(1000)
  await page.tap('下一步')
  expect(page.addresses()).toEqual(['/pages/index/index', `${next}?from=setting`])
})

test('an answer that comes after the user has left replaces no other page', async () => {
  await page.open(query)
  await page.fill({ 验证码: '222222' })
  page.answer = () => new Promise((resolve) => setTimeout(resolve, 1000, { code: 0 }))
  await page.tap('下一步')
  back()
  await page.settle(1000)
  expect(page.addresses()).toEqual(['/pages/index/index'])
})
