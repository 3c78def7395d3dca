/*
 * Drives the page stack by opening, replacing and closing pages, and checks which routes are open
 * and in what order the page hooks run. The components from `pageWith` write a line into the
 * shared `calls` for each recorded hook. Before each test the stack is relaunched to a single home
 * page and `calls` is emptied; tests with more set-up empty it again right before the step they
 * examine.
 */
import { defineComponent, h } from 'vue'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { elements, setPage, settle } from '@tests/support'
import type { PageHooks } from './hooks'
import { back, closeOnBack, interceptOpening, onPageShow, pageBelow, pages, push } from './stack'
import { redirect, relaunch, setForeground, topPage } from './stack'

let calls: string[] = []

/**
 * `hooks` is spread after the recording hooks, so one passed in replaces the recorder of the same
 * name.
 */
function pageWith(name: string, hooks: PageHooks = {}) {
  const record = (hook: string) => () => void calls.push(`${name} ${hook}`)
  return defineComponent({
    mixins: [{ onShow: record('mixin') }],
    // Without an `id` the line ends in a space: the relaunch test searches for "home load " with
    // it.
    onLoad: ({ id = '' }) => void calls.push(`${name} load ${id}`),
    onShow: record('show'),
    onHide: record('hide'),
    onUnload: record('unload'),
    unmounted: record('gone'),
    ...hooks,
    methods: { choose: (value: string) => calls.push(`${name} chose ${value}`) },
    render: () => h('p', name),
  })
}

const components = {
  '/t/t/home': pageWith('home'),
  '/t/t/list': pageWith('list'),
  '/t/t/blocking': pageWith('blocking', { onBackPress: ({ from }) => from !== 'code' }),
}

// Applies to all tests here; an address without "/old/" passes unchanged.
beforeAll(() => void interceptOpening('push', (url) => url.replace('/old/', '/t/')))

/**
 * Cuts off the first four characters: "t/t/list" becomes "list".
 */
const routes = () => pages.map(({ route }) => route.slice(4)).join(' ')

beforeEach(async () => {
  // Registered anew for each test, because some tests give "/t/t/list" other hooks and window
  // settings.
  for (const [path, page] of Object.entries(components)) setPage(path, page)
  setPage('/t/t/home', components['/t/t/home'], { meta: { isQuit: true } })
  await relaunch('/t/t/home')
  await settle()
  calls = []
})

test('push and back call the hooks of both pages in order', async () => {
  await push('/t/t/list?id=3')
  expect(calls).toEqual(['home hide', 'list load 3', 'list mixin', 'list show'])
  expect(topPage()).toMatchObject({ route: 't/t/list', fullPath: '/t/t/list?id=3' })

  calls = []
  expect(back()).toBe(true)
  expect(calls).toEqual(['list unload', 'home mixin', 'home show'])
})

test('a redirect to the same route replaces the page with a new instance', async () => {
  await push('/t/t/list?id=1')
  calls = []
  await redirect('/t/t/list?id=2')
  expect(routes()).toBe('home list')
  expect(calls).toContain('list load 2')
  // Home lies below the replaced page and must not come into view in between.
  expect(calls).not.toContain('home show')
})

test('a relaunch loads its page when the old ones are gone', async () => {
  await push('/t/t/list')
  calls = []
  await relaunch('/t/t/home')
  // "gone" is written on unmounting, later than the unload lines, and the new page's load has to
  // wait even for that.
  expect(calls.indexOf('home gone')).toBeLessThan(calls.indexOf('home load '))
  expect(calls.slice(0, 2)).toEqual(['list unload', 'home unload'])
  expect(routes()).toBe('home')
})

test('going back further than there are pages, twice at once or from the last page', async () => {
  await push('/t/t/list')
  await push('/t/t/list')
  // Nine steps from three pages stop at the first, which leaves nothing for the second call to
  // close.
  back(9)
  back()
  expect(routes()).toBe('home')
  expect(back()).toBe(false)
})

test('a page may block going back, depending on the origin', async () => {
  await push('/t/t/blocking')
  expect(back(1, 'system')).toBe(false)
  expect(back(1, 'header')).toBe(false)
  expect(back()).toBe(true)
})

test('the back key closes popups, the last opened first, before the page', async () => {
  await push('/t/t/list')
  const closed: string[] = []
  const releaseSheet = closeOnBack(() => closed.push('sheet'))
  // This closer releases itself while it is being called; the sheet's stays registered after its
  // call.
  const releaseQuestion = closeOnBack(() => {
    closed.push('question')
    releaseQuestion()
  })
  expect(back(1, 'system')).toBe(false)
  expect(back(1, 'system')).toBe(false)
  expect(closed).toEqual(['question', 'sheet'])
  // Until this release the sheet's closer would take the next back key as well, and the page would
  // stay.
  releaseSheet()
  expect(back(1, 'system')).toBe(true)
})

test('a page calls a method of the one below, while it is covered and after going back', async () => {
  await push('/t/t/list')
  await push('/t/t/home')
  const below = pageBelow()!
  await below.call('choose', 'red')
  back()
  // `below` is still the same page object, now on top, so the call reaches the same view.
  await below.call('choose', 'blue')
  await below.call('missing')
  expect(calls.filter((line) => line.includes('chose'))).toEqual([
    'list chose red',
    'list chose blue',
  ])
})

test.each(['/t/t/nowhere', ''])('"%s" is refused', async (url) => {
  const consoleError = vi.spyOn(console, 'error').mockImplementation(() => {})
  expect(await push(url)).toBe(false)
  expect(routes()).toBe('home')
  expect(consoleError).toHaveBeenCalledOnce()
  consoleError.mockRestore()
})

test('an old address is rewritten before the route is looked up', async () => {
  expect(await push('/old/t/list')).toBe(true)
  expect(topPage()!.route).toBe('t/t/list')
})

test('a page stays visible below a transparent page only', async () => {
  const visible = () => pages.map((page) => page.visible)
  setPage('/t/t/sheet', pageWith('sheet'), { window: { background: 'transparent' } })
  await push('/t/t/list')
  await push('/t/t/sheet')
  // Bottom page first: the opaque list hides home, while the transparent sheet leaves the list
  // visible.
  expect(visible()).toEqual([false, true, true])
  setForeground(false)
  expect(visible()).toEqual([false, false, false])
  setForeground(true)
  await push('/t/t/list')
  expect(visible()).toEqual([false, false, false, true])
})

test.each([
  [{}, 0],
  [{ onPullDownRefresh: () => {} }, 1],
])('a page with the hooks %o has %i pull-down gestures', async (hooks, count) => {
  // The window setting alone is not enough: without an `onPullDownRefresh` hook the page gets no
  // gesture.
  setPage('/t/t/list', pageWith('list', hooks), { window: { enablePullDownRefresh: true } })
  await push('/t/t/list')
  await settle()
  expect(elements('.pull-down')).toHaveLength(count)
})

test('going to the background and back hides and shows only the top page', async () => {
  const shown = vi.fn()
  onPageShow((page) => shown(page.route))
  await push('/t/t/list')
  calls = []
  setForeground(false)
  setForeground(true)
  expect(calls).toEqual(['list hide', 'list mixin', 'list show'])
  // One call comes from the push, the other from the return to the foreground.
  expect(shown.mock.calls.flat()).toEqual(['t/t/list', 't/t/list'])
})
