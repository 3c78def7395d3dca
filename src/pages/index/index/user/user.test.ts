import { defineComponent, h, nextTick } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { feedback } from '@/kit/feedback'
import { request } from '@/kit/http'
import { pages, relaunch, topPage } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import { changeCurrentUser } from '@/service/user'
import type { MenuEntry } from '@/service/user/user'
import { requestHooks } from '@/utils/init-hooks'
import { $updateServerTime } from '@/utils/server-time'
import UserTab from '../user.vue'

vi.mock('@/kit/http')
vi.spyOn(console, 'info').mockImplementation(() => {})
vi.spyOn(console, 'error').mockImplementation(() => {})

const mine = '/mine'
const others = [
  '/pages/order/list',
  '/pages/order/detail',
  '/sp-marketing/hot-active/hotindex',
  '/sp-marketing/sign-in/index',
  '/sp-marketing/sign-in/list',
  '/sp-marketing/wish',
  '/sp-user/share/setting',
  '/sp-user/user/trantabledraw',
  '/sp-user/user/trantabledrawList',
]
const empty = async () => ({ default: { render: () => null } })

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: [mine, ...others].map((path) => ({ path, window: {} })),
  entryPagePath: mine.slice(1),
  loaders: {
    [mine]: async () => ({
      default: defineComponent({ render: () => h(UserTab, { ref: 'tab' }) }),
    }),
    ...Object.fromEntries(others.map((path) => [path, empty])),
  },
  handlers: {},
  install(app) {
    installGlobalComponents(app)
    installFramework(app, { hooks: requestHooks })
  },
})

const counts = '/order/count'
const unpaid = '/order/query'
const floors = '/center_floor/list'
const alerts = '/grade/alert'
const phoneCheck = '/bind/phone/check'
const tasks = '/member_tasks/display'

/** By the end of their paths; what has none never comes. */
let answers: Record<string, unknown>

const asked = () => vi.mocked(request).mock.calls.map(([{ url }]) => url.split('?')[0]!)
const askedFor = (path: string) => asked().filter((url) => url.endsWith(path))
const tab = () => topPage()!.view!.$refs.tab as InstanceType<typeof UserTab>
const text = () => (tab().$el as HTMLElement).textContent

async function settle() {
  for (let round = 0; round < 30; round++) await nextTick()
}

async function open() {
  void relaunch(mine)
  await settle()
}

async function tap(label: string) {
  const buttons = [...(tab().$el as HTMLElement).querySelectorAll('button')]
  buttons.find(({ textContent }) => textContent.trim().startsWith(label))!.click()
  await settle()
}

beforeEach(() => {
  vi.useFakeTimers()
  $updateServerTime(Date.now())
  changeCurrentUser({ token: 'T1', uid: 7, userPhone: '13800138000', grade: 10 })
  answers = {}
  vi.mocked(request)
    .mockReset()
    .mockImplementation(async ({ url }) => {
      const path = Object.keys(answers).find((known) => url.split('?')[0]!.endsWith(known))
      const data = await (path ? answers[path] : new Promise(() => {}))
      return { status: 200, text: JSON.stringify({ code: 0, data }), header: () => null }
    })
})
afterEach(() => vi.useRealTimers())

test('everything is asked for side by side, and most of it again', async () => {
  await open()
  expect(new Set(asked()).size).toBe(10)
  void tab().init()
  await settle()
  expect(asked()).toHaveLength(17)
})

test('the newest load wins, and a failed one takes nothing away', async () => {
  let answerLate!: (counts: object) => void
  answers[counts] = new Promise((resolve) => (answerLate = resolve))
  await open()
  answers = { [counts]: { 0: { count: 100 }, 20: { count: 7 }, 30: { count: 55 } } }
  void tab().init()
  await settle()
  answerLate({ 0: { count: 3 } })
  await settle()
  expect(text()).toMatch(/99\+\s*待付款\s*待发货\s*7\s*待收货\s*已完成/)

  answers = { [counts]: Promise.reject({ errMsg: 'request:fail' }), [unpaid]: null }
  await tab().init()
  expect(text()).toContain('99+')
})

const minute = 60_000

test.each([
  [65 * minute, '剩余付款时间 05:00'],
  [-minute, undefined],
])('an order that can be paid for %d milliseconds', async (rest, shown) => {
  const order = {
    orderNo: 'Q1',
    mainOrderNo: 'M1',
    autoCancelTime: Date.now() + rest,
    products: [],
  }
  answers[unpaid] = { list: [order] }
  await open()
  expect(/剩余付款时间 [\d:]+/.exec(text())?.[0]).toBe(shown)
  if (!shown) return
  await vi.advanceTimersByTimeAsync(rest)
  expect(text()).not.toContain('剩余付款时间')
})

const award = '{"key":"award"}'
const signIn = '{"key":"signIn"}'
const nothingRuns = '当前没有正在进行中的活动哦～'

test.each<[Partial<MenuEntry>, { id: number }[] | null, string, string?]>([
  [{ menuName: '热门活动', jump: 'null' }, [], '/sp-marketing/hot-active/hotindex'],
  [
    { menuName: '热门活动', jump: '{"key":"signIn"}' },
    [{ id: 5 }],
    '/sp-marketing/sign-in/index?id=5',
  ],
  [{ menuName: '热门活动', jump: '{broken' }, [], mine],
  [{ _isMyShare: true, jump: '' }, [], '/sp-user/share/setting'],
  [{ jump: award }, [{ id: 3 }], '/sp-user/user/trantabledraw?lotteryId=3'],
  [{ jump: award }, [{ id: 3 }, { id: 4 }], '/sp-user/user/trantabledrawList'],
  [{ jump: award }, null, mine, nothingRuns],
  [{ jump: signIn }, [{ id: 5 }, { id: 6 }], '/sp-marketing/sign-in/list'],
  [{ jump: signIn }, [], mine, nothingRuns],
  [{ jump: '{"key":"route","value":{"route":"/sp-marketing/wish"}}' }, [], '/sp-marketing/wish'],
])('the entry %o with the campaigns %o', async (entry, campaigns, page, toast) => {
  const menuList = [{ id: 1, menuName: '入口', ...entry }]
  answers = { [floors]: [{ id: 1, layout: 0, menuList }], '/in_progress': campaigns }
  Object.assign(feedback, { toast: null })
  await open()
  await tap(menuList[0]!.menuName)
  await vi.waitFor(() => expect(topPage()!.fullPath).toBe(page))
  expect(feedback.toast?.title).toBe(toast)
  expect(pages.length).toBe(page === mine ? 1 : 2)
})

const alert = (id: number, oldGrade: number, newGrade: number, hasRead = false) => ({
  id,
  oldGrade,
  newGrade,
  hasRead,
})

test('a new grade, a missing phone and a task done are told one after another', async () => {
  answers = {
    [alerts]: [alert(1, 10, 20), alert(2, 10, 20, true), alert(3, 20, 30), alert(4, 20, 10)],
    [phoneCheck]: { needBindPhone: true },
    [tasks]: { hasComplete: true },
  }
  await open()
  expect(text()).toContain('现成功升为SVIP会员')
  await tap('好的')
  await vi.advanceTimersByTimeAsync(400)
  expect(text()).toContain('您已成为普通会员！')
  expect(askedFor(phoneCheck)).toEqual([])

  await tap('好的')
  await vi.advanceTimersByTimeAsync(400)
  const read = vi.mocked(request).mock.calls.filter(([{ url }]) => url.endsWith('/set_read'))
  expect(read.map(([{ body }]) => body)).toEqual(['id=1', 'id=4'])
  expect(text()).toContain('一键绑定')
  expect(text()).not.toContain('任务完成')
  tab().$el.querySelector('.bind-phone [aria-label=关闭]').click()
  await settle()
  expect(text()).toContain('任务完成')
})
