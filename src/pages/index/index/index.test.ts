/*
 * Mounts the index page and drives it the way a user would: by address, taps on the foot bar, page
 * changes, bus events and scroll events. Each test then reads the outcome from the rendered text,
 * the share data or the recorded requests. `beforeEach` sets the answers and the login before a
 * page opens, so a test that needs a guest or another answer changes that first and calls `open`
 * afterwards.
 */
import {
  answer,
  elements,
  holdAnswer,
  logIn,
  openPage,
  sent,
  settle,
  tap,
  text,
  texts,
} from '@tests/support'
import { defineComponent } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { bus } from '@/kit/bus'
import { callHook } from '@/kit/pages/hooks'
import { back, push, topPage } from '@/kit/pages/stack'
import { logout } from '@/service/user'
import { logger } from '@/utils/logger'
import IndexPage from '../index.vue'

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
const count = '/shopping_cart/goods_num'
const menu = '/interactive_center/home'
const report = '/visitor/report'

const activeTab = () => texts('.foot-bar [aria-current]')
const badge = () => text('.foot-bar b')

async function open(query = '') {
  const page = await openPage(IndexPage, shell + query)
  await settle(20)
  expect(elements('.foot-bar button')).toHaveLength(4)
  return page
}

// `logPage` is cleared so that `lastCall` is undefined in a test that logs no page view.
beforeEach(() => {
  answer({ [count]: 4, [menu]: [] })
  logIn()
  logPage.mockClear()
})

const interactive = '?whichPage=interactiveRef&id=3'

// `constructor` is a property that plain objects inherit. Tabs are looked up in a Map, so the word
// finds no tab: none is marked and nothing is logged.
test.each([
  ['', ['首页'], '/pages/index/index'],
  [interactive, ['互动'], `/pages/index/interactive-center${interactive}`],
  ['?whichPage=constructor', [], undefined],
])('"%s" opens its tab and logs the page view', async (query, tab, logged) => {
  await open(query)
  expect(activeTab()).toEqual(tab)
  expect(logPage.mock.lastCall?.[0]).toBe(logged)
})

// Returning to the home tab emits `onHomePageShow` once. Returning to the interaction tab sends
// its menu request a second time, and the event count stays at 1.
test('a tab reloads when the page shows again; the feed only gets an event', async () => {
  const homeShown = vi.fn()
  bus.on('onHomePageShow', homeShown)
  await open()
  await push(other)
  back()
  await settle()
  expect(homeShown).toHaveBeenCalledTimes(1)

  await tap('互动')
  expect(sent(menu)).toHaveLength(1)
  await push(other)
  back()
  await settle()
  expect(sent(menu)).toHaveLength(2)
  expect(homeShown).toHaveBeenCalledTimes(1)
})

test('each tab sets its own share data', async () => {
  const page = await open(interactive)
  expect(page.$shareData).toMatchObject({
    title: '互动中心',
    link: expect.stringMatching(/\/qov\?whichPage=interactiveRef&uid=7$/),
    miniPath: 'pages/index/index?whichPage=interactiveRef&uid=7',
  })
  await tap('首页')
  expect(page.$shareData.title).toBe('QOV好物商城')
})

test('the badge is loaded only for a user, and the newest count wins', async () => {
  logout()
  await open()
  expect(badge()).toBeUndefined()
  expect(sent(count)).toEqual([])
  expect(topPage()!.route).toBe(shell.slice(1))

  // The request for user 8 is held while the bus reports 100. Its late answer of 3 is older than
  // that event and must not replace it. 100 shows as "99+", 99 as it is, and 0 removes the badge.
  const release = holdAnswer(count)
  logIn({ token: 'T2', uid: 8 })
  await settle()
  expect(sent(count)).toHaveLength(1)
  bus.emit('cartNumsChange', 100)
  await release(3)
  expect(badge()).toBe('99+')
  bus.emit('cartNumsChange', 99)
  await settle()
  expect(badge()).toBe('99')
  bus.emit('cartNumsChange', 0)
  await settle()
  expect(badge()).toBeUndefined()

  // The string '0' is truthy in JavaScript, so a plain truth test on the answer would show a badge
  // here.
  answer(count, '0')
  logIn({ token: 'T3', uid: 9 })
  await settle()
  expect(badge()).toBeUndefined()
})

test('the feed gets the throttled scroll offset, including the final one', async () => {
  const view = await open()
  const scrollTo = (scrollTop: number) => callHook(view, 'onPageScroll', { scrollTop })

  // 10 is published at once and opens a 150 ms window. 300 and 590 fall inside it, so only the
  // last one follows when it ends. About 500 ms after the last event the page counts as still.
  for (const offset of [10, 300, 590]) scrollTo(offset)
  await settle(1)
  expect(text()).toContain('at 10, moving')
  await settle(150)
  expect(text()).toContain('at 590, moving')
  await settle(350)
  expect(text()).toContain('at 590, still')

  // 601 is past the limit of 600, so no timer ends the moving state, even after five seconds.
  scrollTo(601)
  await settle(5000)
  expect(text()).toContain('at 601, moving')
})

// Whole seconds are reported: 59.9 becomes 59, while 0.9 leaves zero and sends nothing. A guest's
// stay is not reported either.
test.each([
  [7, 59.9, ['visitTime=59']],
  [7, 0.9, []],
  [undefined, 59.9, []],
])('user %s stays for %d seconds', async (uid, seconds, logged) => {
  if (!uid) logout()
  await open()
  vi.setSystemTime(Date.now() + seconds * 1000)
  await push(other)
  await settle(20)
  expect(sent(report).map(({ body }) => body)).toEqual(logged)
})
