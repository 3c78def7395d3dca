import { defineComponent } from 'vue'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { bus } from '@/kit/bus'
import { request } from '@/kit/http'
import { callHook } from '@/kit/pages/hooks'
import { back, push, relaunch, topPage } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import { changeCurrentUser, logout } from '@/service/user'
import { requestHooks } from '@/utils/init-hooks'
import { logger } from '@/utils/logger'
import { installShares } from '@/utils/wx-share'
import IndexPage from '../index.vue'
import { footBar, tabViews } from './tab-views'

vi.mock('@/kit/http')

vi.mock('./home.vue', () => ({
  default: defineComponent({
    props: { scrollTop: { type: Number, default: 0 }, scrollIng: Boolean },
    emits: ['styleChange', 'changeScrollIng'],
    render() {
      return `at ${this.scrollTop}, ${this.scrollIng ? 'moving' : 'still'}`
    },
  }),
}))

const shell = '/pages/index/index'
const other = '/pages/order/list'
const logPage = vi.spyOn(logger, 'logPage').mockImplementation(() => {})
vi.spyOn(console, 'info').mockImplementation(() => {})

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: [shell, other].map((path) => ({ path, window: { navigationStyle: 'custom' } })),
  entryPagePath: shell.slice(1),
  loaders: {
    [shell]: async () => ({ default: IndexPage }),
    [other]: async () => ({ default: { render: () => null } }),
  },
  handlers: {},
  install(app) {
    app.config.globalProperties.$logger = logger
    installShares(app)
    installGlobalComponents(app)
    installFramework(app, { hooks: requestHooks })
  },
})

const count = '/shopping_cart/goods_num'
const menu = '/interactive_center/home'
const report = '/visitor/report'

let answers: Record<string, unknown>

const calls = (path: string) =>
  vi.mocked(request).mock.calls.filter(([{ url }]) => url.includes(path))

const items = () => [...document.querySelectorAll<HTMLElement>('.foot-bar button')]
const texts = (found: HTMLElement[]) => found.map(({ textContent }) => textContent.trim())
const chosen = () => texts(items().filter((item) => item.hasAttribute('aria-current')))
const badge = () => document.querySelector('.foot-bar b')?.textContent

const tap = (label: string) =>
  items()
    .find(({ textContent }) => textContent.includes(label))!
    .click()

async function open(query = '') {
  await relaunch(shell + query)
  await vi.waitFor(() => expect(items()).toHaveLength(4))
}

beforeAll(async () => {
  for (const { fetch } of [footBar, ...Object.values(tabViews)]) await fetch()
}, 30_000)

beforeEach(() => {
  answers = { [count]: 4, [menu]: [] }
  changeCurrentUser({ token: 'T1', uid: 7 })
  logPage.mockClear()
  vi.mocked(request)
    .mockReset()
    .mockImplementation(async ({ url }) => {
      const path = Object.keys(answers).find((known) => url.includes(known))
      const data = path ? await answers[path] : null
      return { status: 200, text: JSON.stringify({ code: 0, data }), header: () => null }
    })
})

const interactive = '?whichPage=interactiveRef&id=3'

test.each([
  ['', ['首页'], '/pages/index/index'],
  [interactive, ['互动'], `/pages/index/interactive-center${interactive}`],
  ['?whichPage=constructor', [], undefined],
])('%s opens a tab and tells of it', async (query, tab, told) => {
  await open(query)
  expect(chosen()).toEqual(tab)
  expect(logPage.mock.lastCall?.[0]).toBe(told)
})

test('the open tab loads again when the page comes back, but for the feed', async () => {
  const homeShown = vi.fn()
  bus.on('onHomePageShow', homeShown)
  await open()
  await push(other)
  back()
  await vi.waitFor(() => expect(homeShown).toHaveBeenCalledTimes(1))

  tap('互动')
  await vi.waitFor(() => expect(calls(menu)).toHaveLength(1))
  await push(other)
  back()
  await vi.waitFor(() => expect(calls(menu)).toHaveLength(2))
  expect(homeShown).toHaveBeenCalledTimes(1)
})

test('each tab is shared as itself', async () => {
  const shared = () => (topPage()!.view as InstanceType<typeof IndexPage>).$shareData
  await open(interactive)
  expect(shared()).toMatchObject({
    title: '互动中心',
    link: expect.stringMatching(/\/qov\?whichPage=interactiveRef&uid=7$/),
    miniPath: 'pages/index/index?whichPage=interactiveRef&uid=7',
  })
  tap('首页')
  await vi.waitFor(() => expect(shared().title).toBe('QOV好物商城'))
})

test('the cart is counted for a user, and the newest count stays', async () => {
  logout()
  await open()
  expect(badge()).toBeUndefined()
  expect(calls(count)).toEqual([])
  expect(topPage()!.route).toBe(shell.slice(1))

  let answer!: (nums: number) => void
  answers[count] = new Promise((resolve) => (answer = resolve))
  changeCurrentUser({ token: 'T2', uid: 8 })
  await vi.waitFor(() => expect(calls(count)).toHaveLength(1))
  bus.emit('cartNumsChange', 100)
  answer(3)
  await vi.waitFor(() => expect(badge()).toBe('99+'))
  bus.emit('cartNumsChange', 99)
  await vi.waitFor(() => expect(badge()).toBe('99'))
  bus.emit('cartNumsChange', 0)
  await vi.waitFor(() => expect(badge()).toBeUndefined())
})

test('the feed follows the page, and learns where it has stopped', async () => {
  await open()
  const { view } = topPage()!
  const feed = () => view!.$el.textContent
  vi.useFakeTimers()
  const scrollTo = (scrollTop: number) => callHook(view, 'onPageScroll', { scrollTop })

  for (const offset of [10, 300, 590]) scrollTo(offset)
  await vi.advanceTimersByTimeAsync(1)
  expect(feed()).toContain('at 10, moving')
  await vi.advanceTimersByTimeAsync(150)
  expect(feed()).toContain('at 590, moving')
  await vi.advanceTimersByTimeAsync(350)
  expect(feed()).toContain('at 590, still')

  scrollTo(601)
  await vi.advanceTimersByTimeAsync(5000)
  expect(feed()).toContain('at 601, moving')
  vi.useRealTimers()
})

test.each([
  [7, 59.9, ['visitTime=59']],
  [7, 0.9, []],
  [undefined, 59.9, []],
])('user %s stays for %d seconds', async (uid, seconds, told) => {
  if (!uid) logout()
  vi.useFakeTimers({ toFake: ['Date'] })
  await open()
  vi.setSystemTime(Date.now() + seconds * 1000)
  await push(other)
  await new Promise((resolve) => setTimeout(resolve, 20))
  vi.useRealTimers()
  expect(calls(report).map(([{ body }]) => body)).toEqual(told)
})
