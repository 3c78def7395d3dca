import { beforeEach, expect, test, vi } from 'vitest'
import { host } from '@/kit/host'
import { back, pages, topPage } from '@/kit/pages/stack'
import { sleep } from '@/kit/timers'
import { service } from '@/framework'
import { login, reLogin } from '@/service/user/app'
import {
  addresses,
  answer,
  answerOnce,
  elements,
  fill,
  holdAnswer,
  logIn,
  openPage,
  refusal,
  sentBodies,
  setPage,
  settle,
  tap,
  text,
  toast,
  toasts,
} from '@tests/support'
import LoginPage from '../login.vue'

const user = { token: 'T1', uid: 7 }
const [home, loginPage] = ['/pages/index/index', '/sp-user/user/login']

/** Returns a spy that is called with the outcome of `login()`. */
async function openLoginPage() {
  const waiting = vi.fn()
  login().then(waiting, () => waiting('cancelled'))
  await settle()
  return waiting
}

async function openCodeForm(mobile: string) {
  const waiting = await openLoginPage()
  await tap('短信验证登录')
  await fill({ 请输入手机号: mobile })
  return waiting
}

const routes = () => pages.map(({ route }) => `/${route}`)

async function finishLogin() {
  await fill({ '请输入手机号/用户名': 'linxia', 请输入密码: 'qov123456' })
  await tap('我已阅读并同意')
  await tap('登录')
}

beforeEach(() => {
  setPage(loginPage, LoginPage)
  answer('', user)
})

test.each([
  ['a12345', ['我已阅读并同意'], 'password'],
  ['a1234567890_bcdefg', ['我已阅读并同意'], 'password'],
  ['a1234', ['我已阅读并同意'], '密码6-18位以字母开头,请确认'],
  ['1abcde', ['我已阅读并同意'], '密码6-18位以字母开头,请确认'],
  ['a1234567890_bcdefgh', ['我已阅读并同意'], '密码6-18位以字母开头,请确认'],
  ['', ['我已阅读并同意'], undefined],
  ['1abcde', [], undefined],
])('password "%s" with %j ticked: %s', async (password, ticked, outcome) => {
  await openLoginPage()
  await fill({ '请输入手机号/用户名': 'linxia', 请输入密码: password })
  for (const text of ticked) await tap(text)
  await tap('登录')
  expect(sentBodies(/login/)[0]?.[0] ?? toast()).toBe(outcome)
})

test.each([
  ['100 0000 6021', 'send_sms_code', 'mobile'],
  ['1000000602', '请输入正确的手机号', '请输入正确的手机号'],
  ['20000006021', '请输入正确的手机号', '请输入正确的手机号'],
])('phone %s', async (mobile, codeOutcome, loginOutcome) => {
  await openCodeForm(mobile)
  await tap('获取验证码')
  expect(sentBodies(/login/)[0]?.[0] ?? toasts()[0]).toBe(codeOutcome)

  await fill({ 请输入验证码: '602184' })
  await tap('我已阅读并同意')
  await tap('登录')
  expect(sentBodies(/login/)[1]?.[0] ?? toasts()[1]).toBe(loginOutcome)
})

test('allows one code a minute; switching the form resets the count-down', async () => {
  await openCodeForm('10000006021')
  answerOnce('/send_sms_code', refusal('操作太频繁'))
  await tap('获取验证码')
  expect(toast()).toBe('操作太频繁')

  await tap('获取验证码')
  expect(toast()).toBe('发送成功，请注意查收')
  await tap('60')
  await settle(59_000)
  await tap('1')
  expect(sentBodies(/login/)).toHaveLength(2)
  await settle(1000)
  await tap('获取验证码')
  expect(sentBodies(/login/)).toHaveLength(3)

  await tap('手机号/用户名登录')
  await tap('短信验证登录')
  expect(elements('.login-form')[0]!.textContent).toContain('获取验证码')
  expect(elements<HTMLInputElement>('.login-form input').map(({ value }) => value)).toEqual([
    '',
    '',
  ])
})

test('an answer that comes after the user has left starts nothing', async () => {
  const waiting = await openCodeForm('10000006021')
  answer('', () => sleep(1000).then(() => user))
  await tap('获取验证码')
  await fill({ 请输入验证码: '602184' })
  await tap('我已阅读并同意')
  await tap('登录')
  back()
  const [page] = pages
  await settle(5000)
  expect(sentBodies(/login/)).toHaveLength(2)
  expect(waiting).toHaveBeenCalledWith('cancelled')
  expect(pages).toEqual([page])
  expect(vi.getTimerCount()).toBe(1) // the server clock
})

test('a login resolves the pending `login()` and opens the page that asked for it above home', async () => {
  const waiting = await openCodeForm('10000006021')
  await fill({ 请输入验证码: '602184' })
  await tap('我已阅读并同意')
  answerOnce('/login/mobile', {})
  await tap('登录')
  expect(topPage()!.route).toBe(loginPage.slice(1))

  await settle(1000)
  await tap('登录')
  expect(waiting).toHaveBeenCalledWith(user)
  expect(routes()).toEqual([home, '/test/start'])
})

test.each([
  ['when it has been answered', 1000, 900, 100],
  ['after 3 s', 60_000, 2900, 100],
])('the page of a tap that needed a login opens again %s', async (_when, delay, before, rest) => {
  answer('/api/auth/claim', () => sleep(delay))
  void service.post({ url: '/api/auth/claim' })
  await settle()
  await finishLogin()
  expect(routes()).toEqual([home, '/test/start'])
  await settle(before)
  expect(topPage()!.shown).toBe(false)
  await settle(rest)
  expect(topPage()!.shown).toBe(true)
})

test.each([
  ['the same user', 7, [home, '/test/start'], 1],
  ['another user', 8, [home], 0],
])('after an expired login, %s gets only what is theirs', async (_who, uid, opened, payments) => {
  logIn({ token: 'T0', uid })
  reLogin().catch(() => {})
  await settle()
  await tap('去登录')
  service.post({ url: '/api/auth/pay' }).catch(() => {})
  await finishLogin()
  await settle(3000)
  expect(routes()).toEqual(opened)
  expect(sentBodies(/api\/auth\/(pay)/)).toHaveLength(payments)
})

test('a forced login cannot be left', async () => {
  reLogin().catch(() => {})
  await settle()
  await tap('去登录')
  expect(addresses()).toEqual([`${loginPage}?from=server`])
  expect(back()).toBe(false)
  expect(elements('[aria-label=返回]')).toEqual([])
})

test('the address of a forced login alone does not trap the user', async () => {
  await openPage(LoginPage, `${loginPage}?from=server`)
  await tap('返回')
  expect(addresses()).toEqual([])
})

test('a messenger login still ends the login after the user has turned to the form', async () => {
  const signInServices = services(async () => ({ code: 'C1' }))
  Object.assign(host, { isInstalled: () => true, signInServices })
  const release = holdAnswer('/login/wechat')
  const waiting = await openLoginPage()
  await tap('我已阅读并同意')
  await tap('微信授权一键登录')
  await tap('使用手机号登录')
  await release(user)
  expect(waiting).toHaveBeenCalledWith(user)
  expect(addresses()).toEqual([home])
  delete host.isInstalled
})

const services = (authorize: () => Promise<{ code: string }>) => async () => [
  { id: 'weixin', authorize },
]

test.each([
  [
    'a code',
    services(async () => ({ code: 'C1' })),
    'wechat {"code":"C1","appid":"wxsandbox0000000000"}',
  ],
  ['a refusal', services(() => Promise.reject(new Error('用户拒绝'))), '微信授权失败：用户拒绝'],
  [
    'no services',
    () => Promise.reject(new Error('无服务')),
    '获取登录鉴权服务列表失败：{"message":"无服务"}',
  ],
])('the messenger returns %s', async (_what, signInServices, outcome) => {
  Object.assign(host, { isInstalled: () => true, signInServices })
  await openLoginPage()
  await tap('微信授权一键登录')
  expect(text('.login-agreement-line [role=alert]')).toBe('请先阅读并勾选页面协议')

  await tap('我已阅读并同意')
  expect(elements('[role=alert]')).toEqual([])
  await settle(1000)
  await tap('微信授权一键登录')
  expect(sentBodies(/login/)[0]?.join(' ') ?? toast()).toBe(outcome)
  delete host.isInstalled
})
