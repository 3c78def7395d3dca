/*
 * Checks that the verification page gives way to its `redirect` target only after an accepted
 * code, that it opens with an undecodable target, and that a late answer leaves the other pages
 * alone. `open` puts the home page beneath it, so index 1 of the addresses is the page under test.
 */
import { expect, test } from 'vitest'
import { back } from '@/kit/pages/stack'
import {
  addresses,
  answerOnce,
  fill,
  holdAnswer,
  logIn,
  openPage,
  refusal,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import Verify from '../verify.vue'

const next = '/sp-user/cancel/cheack'
const home = '/pages/index/index'

async function open(query = '') {
  logIn()
  await openPage({ render: () => null }, home)
  await openPage(Verify, `/sp-user/user/verify${query}`)
}

const query = `?redirect=${encodeURIComponent(`${next}?from=setting`)}`

test('only the right code replaces the page by its target', async () => {
  await open(query)
  await tap('下一步')
  expect(toast()).toBe('请输入验证码')

  answerOnce('/verify_sms_code', refusal('验证码错误'))
  await fill({ 验证码: '111111' })
  await settle(1000)
  await tap('下一步')
  expect(addresses()[1]).toContain('verify')

  await settle(1000)
  await tap('下一步')
  expect(addresses()).toEqual([home, `${next}?from=setting`])
})

test('a malformed target still opens the page', async () => {
  await open('?redirect=%')
  expect(text('h1')).toBe('安全认证')
})

test('an answer that comes after the user has left replaces no other page', async () => {
  await open(query)
  await fill({ 验证码: '222222' })
  // Holds the answer back until the user has left; replacing the page then would hit the home
  // page.
  const release = holdAnswer('/verify_sms_code')
  await tap('下一步')
  back()
  await release()
  expect(addresses()).toEqual([home])
})
