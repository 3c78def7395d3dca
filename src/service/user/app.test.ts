import { beforeEach, expect, test, vi } from 'vitest'
import { app } from '@/framework/app'
import { hooks, quietFailure } from '@/framework/hooks'
import { service } from '@/framework/service'
import { store } from '@/framework/store'
import { answerModal, feedback } from '@/kit/feedback'
import { request } from '@/kit/http'
import type { HttpRequest } from '@/kit/http'
import { closeOnBack, push, relaunch } from '@/kit/pages/stack'
import { storage } from '@/kit/storage'
import { requestHooks } from '@/utils/init-hooks'
import { serverClock } from '@/utils/server-time'
import { allowLoginPage, changeCurrentUser, login } from './app'
import { logout, updateUserInfo } from './app'

vi.mock('@/kit/http')
vi.mock('@/kit/pages/stack')

const order = { url: '/pym-order-app/api/auth/order/count' }
const user = { token: 'T1', uid: 7, userName: '林夏' }

let sent: HttpRequest[] = []
let answers: (object | Promise<object>)[] = []

const tickets = () => sent.map(({ headers }) => headers!['X-CLIENT-TICKET'])
const loginPages = () => vi.mocked(push).mock.calls.map(([url]) => url)

/** What the login page does at the end of a successful login. */
function finishLogin(answer = user) {
  updateUserInfo(answer)
  app._loginFinish!(answer)
}

const leaveLoginPage = () => app._loginCancel!()

Object.assign(hooks, requestHooks)
vi.mocked(closeOnBack).mockReturnValue(() => {})
vi.spyOn(console, 'info').mockImplementation(() => {})
vi.spyOn(console, 'error').mockImplementation(() => {})

beforeEach(() => {
  logout()
  allowLoginPage()
  sent = []
  answers = []
  feedback.toast = null
  vi.mocked(push).mockReset().mockResolvedValue(true)
  vi.mocked(request).mockImplementation(async (options) => {
    const place = sent.push(options)
    const answer = (await answers.shift()) ?? { code: 0, data: place }
    return { status: 200, text: JSON.stringify(answer), header: () => null }
  })
})

test('protected calls open one login page and are sent in order with the new token', async () => {
  const calls = Promise.all([1, 2, 3].map(() => service.get(order)))
  await vi.waitFor(() => expect(loginPages()).toEqual(['/sp-user/user/login?from=']))
  expect(sent).toEqual([])
  finishLogin()
  expect(await calls).toEqual([1, 2, 3])
  expect(tickets()).toEqual(['T1', 'T1', 'T1'])
})

test('a cancelled login fails every waiting call, and opens again only when asked for', async () => {
  const calls = Promise.allSettled([service.get(order), service.get(order)])
  await vi.waitFor(() => expect(loginPages()).toHaveLength(1))
  leaveLoginPage()
  const failed = { status: 'rejected', reason: quietFailure }
  expect(await calls).toEqual([failed, failed])
  expect(feedback.toast).toBeNull()

  await expect(service.get(order)).rejects.toBe(quietFailure)
  expect(loginPages()).toHaveLength(1)

  allowLoginPage()
  service.get(order).catch(() => {})
  await vi.waitFor(() => expect(loginPages()).toHaveLength(2))
  leaveLoginPage()

  login().catch(() => {})
  expect(loginPages()).toHaveLength(3)
  leaveLoginPage()
})

test('a login page that is refused or closed before it loads counts as cancelled', async () => {
  vi.mocked(push).mockResolvedValue(false)
  await expect(service.get(order)).rejects.toBe(quietFailure)
  await expect(login()).rejects.toBe(quietFailure)
  expect(loginPages()).toHaveLength(2)
})

test('public calls carry the current token, if any', async () => {
  await service.get({ url: '/pym-common/api/open/x' })
  changeCurrentUser(user)
  await service.get({ url: '/pym-common/api/open/x' })
  await service.postJson({ url: '/pym-user/api/login/mobile', isLogin: true })
  expect(tickets()).toEqual(['', 'T1', ''])
  expect(loginPages()).toEqual([])
})

test('an expired login asks once, and the refused calls end without a result', async () => {
  changeCurrentUser(user)
  answers = [{ code: 500101 }, { code: 500101 }]
  const calls = Promise.allSettled([service.get(order), service.get(order)])
  await vi.waitFor(() => expect(feedback.modals).toHaveLength(1))
  expect(feedback.modals[0]).toMatchObject({ content: '登录已过期，请重新登录', showCancel: false })

  answerModal(true)
  await vi.waitFor(() => expect(loginPages()).toEqual(['/sp-user/user/login?from=server']))
  expect(store.user.myUserId).toBeUndefined()
  const waiting = service.get(order)

  finishLogin({ ...user, token: 'T2' })
  const failed = { status: 'rejected', reason: quietFailure }
  expect(await calls).toEqual([failed, failed])
  await waiting
  expect(tickets()).toEqual(['T1', 'T1', 'T2'])
})

test('the expiry of an older token does not affect the new login', async () => {
  changeCurrentUser(user)
  let refuse!: (answer: object) => void
  answers = [new Promise((resolve) => (refuse = resolve))]
  const late = service.get(order)
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  changeCurrentUser({ ...user, token: 'T2' })
  refuse({ code: 500101 })
  await expect(late).rejects.toBe(quietFailure)
  expect(feedback.modals).toEqual([])
  expect(store.user.myUserTicket).toBe('T2')
})

test('an expired login joins a login page that is already open', async () => {
  const waiting = service.get(order)
  await vi.waitFor(() => expect(loginPages()).toHaveLength(1))
  answers = [{ code: 500101 }]
  const refused = service.get({ url: '/pym-common/api/open/x' })
  await vi.waitFor(() => expect(feedback.modals).toHaveLength(1))
  answerModal(true)
  await vi.waitFor(() => expect(feedback.modals).toHaveLength(0))
  finishLogin()
  await waiting
  await expect(refused).rejects.toBe(quietFailure)
  expect(loginPages()).toHaveLength(1)
})

test.each([
  [{ code: 250, msg: 'busy' }, '操作太频繁'],
  [{ code: 500304 }, '网络不太顺畅，我正在努力连接！'],
  [{ code: 7, msg: '库存不足' }, '库存不足'],
])('the answer %o shows the toast "%s"', async (answer, msg) => {
  answers = [answer]
  await expect(service.post({ url: '/x' })).rejects.toMatchObject({ code: answer.code, msg })
  expect(feedback.toast).toEqual({ title: msg })
})

test('code 400000 relaunches the home page without a toast', async () => {
  answers = [{ code: 400000, msg: 'gone' }]
  await expect(service.post({ url: '/x' })).rejects.toBe(quietFailure)
  expect(relaunch).toHaveBeenCalledWith('/pages/index/index')
  expect(feedback.toast).toBeNull()
})

test('the server clock follows the answers, not the device', async () => {
  const hourAhead = Date.now() + 3_600_000
  answers = [{ code: 0, timestamp: hourAhead }]
  await service.post({ url: '/x' })
  expect(Math.abs(serverClock.time - hourAhead)).toBeLessThan(50)
})

test('the user survives a restart, and a broken record counts as logged out', async () => {
  const restart = async () => {
    vi.resetModules()
    return import('./app')
  }
  changeCurrentUser(user)
  updateUserInfo({ userName: '阿沫' })
  expect(await (await restart()).checkLogin()).toEqual({ ...user, userName: '阿沫' })

  storage.set('myUserInfo', '{"token":')
  expect(await (await restart()).checkLogin()).toEqual({})

  storage.remove('myUserInfo')
  expect((await restart()).checkLoginSync()).toBeNull()
})
