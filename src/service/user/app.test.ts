/*
 * Checks how requests, the shared login and the expiry of a token work together, and then how
 * answers reach the toast, the home page and the server clock. Requests go to a fake server that
 * numbers them, and `push` is spied on to count login pages. No real login page takes part: the
 * tests end a login by calling the callbacks that the pending login leaves on `app`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { app } from '@/framework/app'
import { quietFailure } from '@/framework/hooks'
import { service } from '@/framework/service'
import { store } from '@/framework/store'
import { answerModal, feedback } from '@/kit/feedback'
import * as stack from '@/kit/pages/stack'
import { storage } from '@/kit/storage'
import { serverClock } from '@/utils/server-time'
import { addresses, answer, answerOnce, holdAnswer, rawAnswer, sent, settle } from '@tests/support'
import { changeCurrentUser, login, updateUserInfo } from './app'

const order = { url: '/pym-order-app/api/auth/x' }
const expired = rawAnswer({ code: 500101 })
const user = { token: 'T1', uid: 7, userName: '林夏' }

const push = vi.spyOn(stack, 'push')

/**
 * The tokens that went out with the requests to `/x`, in sending order; an empty text means that
 * nobody was logged in.
 */
const tickets = () => sent('/x').map(({ headers }) => headers!['X-CLIENT-TICKET'])
const loginPages = () => push.mock.calls.map(([url]) => url)

/** What the login page does at the end of a successful login. */
function finishLogin(loggedIn = user) {
  updateUserInfo(loggedIn)
  app._loginFinish!(loggedIn)
}

/**
 * The callback exists only while a login is pending, so a call outside one would throw.
 */
const leaveLoginPage = () => app._loginCancel!()

beforeEach(() => {
  // Clears the calls that `loginPages` counts, and the refusal that one test sets.
  push.mockReset()
  // Each request is answered with its place in the sending order, so results of 1, 2, 3 prove that
  // the order was kept.
  answer('/x', (request) => sent('/x').indexOf(request) + 1)
})

test('protected calls open one login page and are sent in order with the new token', async () => {
  const calls = Promise.all([1, 2, 3].map(() => service.get(order)))
  await settle()
  expect(loginPages()).toEqual(['/sp-user/user/login?from='])
  // Nothing may go out before the login ends, since it would carry no token.
  expect(sent('/x')).toEqual([])
  finishLogin()
  expect(await calls).toEqual([1, 2, 3])
  expect(tickets()).toEqual(['T1', 'T1', 'T1'])
})

test('a cancelled login fails every waiting call, and opens again after the next tap', async () => {
  const calls = Promise.allSettled([service.get(order), service.get(order)])
  await settle()
  expect(loginPages()).toHaveLength(1)
  leaveLoginPage()
  const failed = { status: 'rejected', reason: quietFailure }
  expect(await calls).toEqual([failed, failed])
  expect(feedback.toast).toBeNull()

  // Without a tap since the cancelled login, the request fails and the count of pages stays at
  // one.
  await expect(service.get(order)).rejects.toBe(quietFailure)
  expect(loginPages()).toHaveLength(1)

  // The tap lets ordinary requests ask again, but one that is `isExtra` stays silent even now.
  document.body.click()
  await expect(service.get({ ...order, isExtra: true })).rejects.toBe(quietFailure)
  expect(loginPages()).toHaveLength(1)
  service.get(order).catch(() => {})
  await settle()
  expect(loginPages()).toHaveLength(2)
  leaveLoginPage()

  // No tap is needed here, because an explicit `login` clears the refusal itself.
  login().catch(() => {})
  expect(loginPages()).toHaveLength(3)
  leaveLoginPage()
})

test('a login page that is refused or closed before it loads counts as cancelled', async () => {
  // With `false` from `push`, the pending login cancels itself; otherwise its callers would wait
  // forever.
  push.mockResolvedValue(false)
  await expect(service.get(order)).rejects.toBe(quietFailure)
  await expect(login()).rejects.toBe(quietFailure)
  expect(loginPages()).toHaveLength(2)
})

test('public calls carry the current token, if any', async () => {
  await service.get({ url: '/pym-common/api/open/x' })
  changeCurrentUser(user)
  await service.get({ url: '/pym-common/api/open/x' })
  // A login request goes out without the token, even though a user is logged in.
  await service.postJson({ url: '/pym-user/api/login/x', isLogin: true })
  expect(tickets()).toEqual(['', 'T1', ''])
  expect(loginPages()).toEqual([])
})

test('an expired login asks once, and the refused calls end without a result', async () => {
  changeCurrentUser(user)
  // Both requests are refused, yet they share one pending question, hence the single dialog.
  answerOnce('/x', expired, expired)
  const calls = Promise.allSettled([service.get(order), service.get(order)])
  await settle()
  expect(feedback.modals).toHaveLength(1)
  expect(feedback.modals[0]).toMatchObject({ content: '登录已过期，请重新登录', showCancel: false })

  answerModal(true)
  await settle()
  expect(loginPages()).toEqual(['/sp-user/user/login?from=server'])
  // The old user is removed before the login page opens, so the next request waits instead of
  // going out with T1.
  expect(store.user.myUserId).toBeUndefined()
  const waiting = service.get(order)

  finishLogin({ ...user, token: 'T2' })
  const failed = { status: 'rejected', reason: quietFailure }
  expect(await calls).toEqual([failed, failed])
  await waiting
  // T1 appears twice and T2 once: the refused calls are not repeated, and only the waiting one
  // uses the new token.
  expect(tickets()).toEqual(['T1', 'T1', 'T2'])
})

test('the expiry of an older token does not affect the new login', async () => {
  changeCurrentUser(user)
  // Holds the answer back, so that the token can change while the request is under way.
  const release = holdAnswer('/x')
  const late = service.get(order)
  await settle()
  expect(sent('/x')).toHaveLength(1)
  changeCurrentUser({ ...user, token: 'T2' })
  void release(expired)
  await expect(late).rejects.toBe(quietFailure)
  expect(feedback.modals).toEqual([])
  expect(store.user.myUserTicket).toBe('T2')
})

test('a second expiry does not wait for a login page that another page has covered', async () => {
  changeCurrentUser(user)
  answer('/x', expired)
  service.get(order).catch(() => {})
  await settle()
  answerModal(true)
  await settle()
  // The login stays pending under this page, so a refused call that waited for it might hang.
  void stack.push('/sp-user/user/about')
  const onFailure = vi.fn()
  service.get({ url: '/pym-common/api/open/x' }).catch(onFailure)
  await settle()
  expect(onFailure).toHaveBeenCalledWith(quietFailure)
  expect(feedback.modals).toEqual([])
})

test('an expired login joins a login page that is already open', async () => {
  const waiting = service.get(order)
  await settle()
  expect(loginPages()).toHaveLength(1)
  // The refused call is a public one, since a protected one would wait for the login and never be
  // sent.
  answerOnce('/x', expired)
  const refused = service.get({ url: '/pym-common/api/open/x' })
  await settle()
  expect(feedback.modals).toHaveLength(1)
  answerModal(true)
  await settle()
  // Confirming joins the pending login, which is why the count of login pages is still one at the
  // end.
  expect(feedback.modals).toHaveLength(0)
  finishLogin()
  await waiting
  await expect(refused).rejects.toBe(quietFailure)
  expect(loginPages()).toHaveLength(1)
})

// The first two codes have fixed texts, whatever `msg` says: "busy" is not shown. The last shows
// the server's own text.
test.each([
  [{ code: 250, msg: 'busy' }, '操作太频繁'],
  [{ code: 500304 }, '网络不太顺畅，我正在努力连接！'],
  [{ code: 7, msg: '库存不足' }, '库存不足'],
])('the answer %o shows the toast "%s"', async (result, msg) => {
  answer('/x', rawAnswer(result))
  await expect(service.post({ url: '/x' })).rejects.toMatchObject({ code: result.code, msg })
  expect(feedback.toast).toEqual({ title: msg })
})

test('code 400000 relaunches the home page without a toast', async () => {
  answer('/x', rawAnswer({ code: 400000, msg: 'gone' }))
  await expect(service.post({ url: '/x' })).rejects.toBe(quietFailure)
  expect(addresses()).toEqual(['/pages/index/index'])
  expect(feedback.toast).toBeNull()
})

test('the server clock follows the answers, not the device', async () => {
  const hourAhead = Date.now() + 3_600_000
  answer('/x', rawAnswer({ code: 0, timestamp: hourAhead }))
  await service.post({ url: '/x' })
  // The margin of 50 ms covers the time that passes between the answer and this reading.
  expect(Math.abs(serverClock.time - hourAhead)).toBeLessThan(50)
})

test('the user survives a restart, and a broken record counts as logged out', async () => {
  const restart = async () => {
    // Fresh modules start with an empty store, so the user can only come from storage.
    vi.resetModules()
    return import('./app')
  }
  changeCurrentUser(user)
  updateUserInfo({ userName: '阿沫' })
  expect(await (await restart()).checkLogin()).toEqual({ ...user, userName: '阿沫' })

  // Cut-off JSON, null, a bare text and a record without a token must all give an empty user, not
  // an error.
  for (const broken of ['{"token":', 'null', '"text"', '{"uid":7}']) {
    storage.set('myUserInfo', broken)
    expect(await (await restart()).checkLogin()).toEqual({})
  }

  // A missing record gives null, unlike a broken one, which still gives an empty user.
  storage.remove('myUserInfo')
  expect((await restart()).checkLoginSync()).toBeNull()
})
