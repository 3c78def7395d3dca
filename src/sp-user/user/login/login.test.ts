import { nextTick } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { feedback } from '@/kit/feedback'
import { host } from '@/kit/host'
import { request } from '@/kit/http'
import { back, pages, push, relaunch, topPage } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import { login, logout } from '@/service/user/app'
import { requestHooks } from '@/utils/init-hooks'
import LoginPage from '../login.vue'

vi.mock('@/kit/http')

const user = { token: 'T1', uid: 7 }
const [home, loginPage] = ['/pages/index/index', '/sp-user/user/login']

let sent: [string, string][] = []
let answer: () => unknown

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: [home, loginPage].map((path) => ({ path, window: { navigationStyle: 'custom' } })),
  entryPagePath: home.slice(1),
  loaders: {
    [home]: async () => ({ default: { render: () => null } }),
    [loginPage]: async () => ({ default: LoginPage }),
  },
  handlers: {},
  install(app) {
    installGlobalComponents(app)
    installFramework(app, { hooks: requestHooks })
    app.config.errorHandler = () => {}
  },
})

const elements = <Kind extends HTMLElement>(selector: string) => [
  ...(topPage()!.view!.$el as HTMLElement).querySelectorAll<Kind>(selector),
]

async function tap(text: string) {
  elements('button, label')
    .findLast(({ textContent }) => textContent.trim() === text)!
    .click()
  await nextTick()
}

async function fill(values: Record<string, string>) {
  for (const [hint, value] of Object.entries(values)) {
    const field = elements<HTMLInputElement>('input').find(
      ({ placeholder }) => placeholder === hint,
    )!
    field.value = value
    field.dispatchEvent(new Event('input'))
  }
  await nextTick()
}

/** What somebody hears who waits for the login. */
async function openLoginPage() {
  const waiting = vi.fn()
  login().then(waiting, () => waiting('given up'))
  await vi.waitFor(() => expect(topPage()!.view).toBeTruthy())
  return waiting
}

async function openCodeForm(mobile: string) {
  const waiting = await openLoginPage()
  await tap('短信验证登录')
  await fill({ 请输入手机号: mobile })
  return waiting
}

const toast = () => feedback.toast?.title
const settle = () => vi.advanceTimersByTimeAsync(0)

vi.spyOn(console, 'info').mockImplementation(() => {})

beforeEach(async () => {
  vi.useFakeTimers()
  logout()
  await relaunch(home)
  sent = []
  feedback.toast = null
  answer = () => ({ code: 0, data: user })
  vi.mocked(request).mockImplementation(async ({ url, body }) => {
    sent.push([url.split('/').at(-1)!, body!])
    return { status: 200, text: JSON.stringify(await answer()), header: () => null }
  })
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
  await settle()
  expect(sent[0]?.[0] ?? toast()).toBe(outcome)
})

test.each([
  ['10000006021', 'send_sms_code', 'mobile'],
  ['1000000602', '请输入正确的手机号', '请输入正确的手机号'],
  ['20000006021', '请输入正确的手机号', '请输入正确的手机号'],
])('phone %s', async (mobile, codeOutcome, loginOutcome) => {
  await openCodeForm(mobile)
  await tap('获取验证码')
  await settle()
  expect(sent.pop()?.[0] ?? toast()).toBe(codeOutcome)

  feedback.toast = null
  await fill({ 请输入验证码: '602184' })
  await tap('我已阅读并同意')
  await tap('登录')
  await settle()
  expect(sent.pop()?.[0] ?? toast()).toBe(loginOutcome)
})

test('a new code is a minute away, and another form has its own', async () => {
  await openCodeForm('10000006021')
  answer = () => ({ code: 1, msg: '操作太频繁' })
  await tap('获取验证码')
  await settle()
  expect(toast()).toBe('操作太频繁')

  answer = () => ({ code: 0 })
  await tap('获取验证码')
  await settle()
  expect(toast()).toBe('发送成功，请注意查收')
  await tap('60')
  await vi.advanceTimersByTimeAsync(59_000)
  await tap('1')
  expect(sent).toHaveLength(2)
  await vi.advanceTimersByTimeAsync(1000)
  await tap('获取验证码')
  await settle()
  expect(sent).toHaveLength(3)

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
  answer = () => new Promise((resolve) => setTimeout(resolve, 1000, { code: 0, data: user }))
  await tap('获取验证码')
  await fill({ 请输入验证码: '602184' })
  await tap('我已阅读并同意')
  await tap('登录')
  back()
  const [page] = pages
  await vi.advanceTimersByTimeAsync(5000)
  expect(sent).toHaveLength(2)
  expect(waiting).toHaveBeenCalledWith('given up')
  expect(pages).toEqual([page])
  expect(vi.getTimerCount()).toBe(0)
})

test('whoever waits gets the user, and the app starts afresh', async () => {
  const waiting = await openCodeForm('10000006021')
  await fill({ 请输入验证码: '602184' })
  await tap('我已阅读并同意')
  answer = () => ({ code: 0, data: {} })
  await tap('登录')
  await settle()
  expect(topPage()!.route).toBe(loginPage.slice(1))

  answer = () => ({ code: 0, data: user })
  await vi.advanceTimersByTimeAsync(1000)
  await tap('登录')
  await settle()
  expect(waiting).toHaveBeenCalledWith(user)
  expect(pages.map(({ route }) => route)).toEqual([home.slice(1)])
})

test('an expired login is not left without a new one', async () => {
  await push(`${loginPage}?from=server`)
  expect(back()).toBe(false)
  expect(elements('[aria-label=返回]')).toEqual([])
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
])('the messenger gives %s', async (_what, signInServices, outcome) => {
  Object.assign(host, { isInstalled: () => true, signInServices })
  await openLoginPage()
  await tap('微信授权一键登录')
  expect(toast()).toBe('请先阅读并勾选页面协议')

  await tap('我已阅读并同意')
  await vi.advanceTimersByTimeAsync(1000)
  await tap('微信授权一键登录')
  await settle()
  expect(sent[0]?.join(' ') ?? toast()).toBe(outcome)
  delete host.isInstalled
})
