/*
 * Checks the awkward moments of a login: a dismissed expiry dialog, a covered or abandoned login
 * page, answers that arrive late, and a change from another tab. The tests drive the real page
 * stack and compare the addresses left on it. Many steps depend on `settle`, which lets pending
 * work finish before the next action.
 */
import { addresses, answer, dialog, holdAnswer, logIn, refusal, settle } from '@tests/support'
import { expect, test } from 'vitest'
import { service, store } from '@/framework'
import { quietFailure } from '@/framework/hooks'
import { back, push } from '@/kit/pages/stack'
import { loginPwd, telLogin } from '@/service/login'
import { login, reLogin } from './app'
import { getUserInfo } from './user'

const loginPage = '/sp-user/user/login?from='
const productPage = '/pages/product/detail'

/**
 * A failure becomes the result, so a test can compare it, and a request that nobody awaits raises
 * no unhandled rejection.
 */
const request = (url = '/api/auth/count') => service.get({ url }).catch((failure) => failure)

async function open(address: string) {
  void push(address)
  await settle()
}

test('dismissing the expiry dialog logs out, and only an explicit login asks again', async () => {
  logIn()
  answer('/count', refusal('', 500101))
  const expired = request()
  await settle()
  // Going back closes the dialog unconfirmed, which logs out and counts as a cancelled login.
  back(1, 'system')
  expect(await expired).toBe(quietFailure)
  expect(store.user.myUserId).toBeUndefined()

  // The first request needs a user and fails quietly; the second is refused by the server, but
  // opens no new dialog.
  expect([await request(), await request('/api/open/count')]).toEqual([quietFailure, quietFailure])
  expect([dialog(), addresses()]).toEqual([undefined, []])

  login().catch(() => {})
  expect(addresses()).toEqual([loginPage])
})

test('dismissing the expiry dialog keeps a login that was made meanwhile', async () => {
  logIn()
  const renewed = reLogin()
  // The token now differs from the one that expired, so the dismissed dialog must not log this
  // user out.
  logIn({ token: 'T2' })
  back(1, 'system')
  expect(await renewed).toMatchObject({ token: 'T2' })
  expect(store.user.myUserTicket).toBe('T2')
})

test.each([
  ['a login', () => login().catch(() => {})],
  ['a request', request],
])('%s opens a covered login page again, once', async (_name, needUser) => {
  const waiting = request()
  await settle()
  await open(productPage)
  void needUser()
  // The second call finds the login page on top already, so it adds none.
  void needUser()
  await settle()
  expect(addresses()).toEqual([loginPage, productPage, loginPage])

  // Leaving the reopened page cancels the one shared login, which also ends the request that began
  // it.
  back()
  expect(await waiting).toBe(quietFailure)
})

test('a request does not cover the password reset with the login page', async () => {
  void request()
  await settle()
  await open('/sp-user/user/login-password')
  void request()
  await settle()
  expect(addresses()).toEqual([loginPage, '/sp-user/user/login-password'])
})

test('a late answer to a login does not replace the user who has logged in since', async () => {
  // The password login starts first but is answered last, after the phone login has set user 8.
  const release = holdAnswer('/login/password')
  const late = loginPwd({ mobile: '林夏', password: 'qov123456' }).catch((failure) => failure)
  answer('/login/mobile', { token: 'T2', uid: 8 })
  await telLogin({ mobile: '10000006022', code: '602184' })
  await release({ token: 'T1', uid: 7, userPhone: '10000006021' })
  expect(await late).toBe(quietFailure)
  expect(store.user.myUserInfo).toEqual({ token: 'T2', uid: 8 })
})

test('a profile does not write back a token that another tab has just removed', async () => {
  logIn()
  answer('/userinfo', { userName: '小夏' })
  // A write from the same window raises no storage event, so the store still holds the old token
  // when the profile arrives.
  localStorage.setItem('myUserInfo', '{}')
  await getUserInfo()
  expect(localStorage.getItem('myUserInfo')).toBe('{}')
})

test.each([
  ['the newer profile', { userName: '新' }, '新'],
  ['its own profile when the newer request fails', refusal('请稍后再试'), '旧'],
])('the earlier of two profile loads resolves with %s', async (_name, newer, userName) => {
  logIn()
  // The first hold serves the first request, so each of the two loads can be answered separately.
  const [releaseFirst, releaseSecond] = [holdAnswer('/userinfo'), holdAnswer('/userinfo')]
  const first = getUserInfo()
  getUserInfo().catch(() => {})
  await releaseFirst({ userName: '旧' })
  await releaseSecond(newer)
  expect(await first).toMatchObject({ userName })
  expect(store.user.myUserInfo).toMatchObject({ userName })
})

test.each([
  ['stays silent after the tap that cancelled the login', () => {}, [productPage]],
  ['asks again after the next tap', () => document.body.click(), [productPage, loginPage]],
  ['stays silent after a tap that went back', () => (document.body.click(), back()), []],
])('a request %s', async (_name, act, opened) => {
  await open(productPage)
  void request()
  await settle()
  // This listener runs after the capturing one that notes taps, so the same tap is noted first and
  // then cancels the login. It must not count as the next tap.
  document.addEventListener('click', () => back(), { once: true })
  document.body.click()
  await settle()

  act()
  void request()
  await settle()
  expect(addresses()).toEqual(opened)
})

test('a request made just as an unloaded login page is left does not open it again', async () => {
  const waiting = request()
  back()
  // The page that was left is no longer on the stack, so this request joins the pending login
  // without reopening it, and both fail together.
  const next = request()
  expect([await waiting, await next]).toEqual([quietFailure, quietFailure])
  expect(addresses()).toEqual([])
})
