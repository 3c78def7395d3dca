import { defineComponent, h, nextTick } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { startApp } from '../start'
import type { PageHooks } from './hooks'
import { back, closeOnBack, interceptOpening, onPageShow, pageBelow, pages, push } from './stack'
import { redirect, relaunch, setForeground, topPage } from './stack'

let heard: string[] = []

function pageWith(name: string, hooks: PageHooks = {}) {
  const hear = (hook: string) => () => void heard.push(`${name} ${hook}`)
  return defineComponent({
    mixins: [{ onShow: hear('mixin') }],
    onLoad: ({ id = '' }) => void heard.push(`${name} load ${id}`),
    onShow: hear('show'),
    onHide: hear('hide'),
    onUnload: hear('unload'),
    unmounted: hear('gone'),
    ...hooks,
    methods: { choose: (value: string) => heard.push(`${name} chose ${value}`) },
    render: () => h('p', name),
  })
}

const components = {
  '/t/t/home': pageWith('home'),
  '/t/t/list': pageWith('list'),
  '/t/t/stubborn': pageWith('stubborn', { onBackPress: ({ from }) => from !== 'code' }),
}

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: [
    ...Object.keys(components).map((path) => ({ path, meta: {}, window: {} })),
    { path: '/t/t/later', window: {} },
  ],
  entryPagePath: 't/t/home',
  loaders: Object.fromEntries(
    Object.entries(components).map(([path, page]) => [path, async () => ({ default: page })]),
  ),
  handlers: {},
  install: () => interceptOpening('push', (url) => url.replace('/old/', '/t/')),
})

const routes = () => pages.map(({ route }) => route.slice(4)).join(' ')

beforeEach(async () => {
  await relaunch('/t/t/home')
  await nextTick()
  heard = []
})

test('a page comes over another one and goes again', async () => {
  await push('/t/t/list?id=3')
  expect(heard).toEqual(['home hide', 'list load 3', 'list mixin', 'list show'])
  expect(topPage()).toMatchObject({ route: 't/t/list', fullPath: '/t/t/list?id=3' })

  heard = []
  expect(back()).toBe(true)
  expect(heard).toEqual(['list unload', 'home mixin', 'home show'])
})

test('a redirect to the same route is a new page in the place of the old one', async () => {
  await push('/t/t/list?id=1')
  heard = []
  await redirect('/t/t/list?id=2')
  expect(routes()).toBe('home list')
  expect(heard).toContain('list load 2')
  expect(heard).not.toContain('home show')
})

test('a relaunch loads its page when the old ones are gone', async () => {
  await push('/t/t/list')
  heard = []
  await relaunch('/t/t/home')
  expect(heard.indexOf('home gone')).toBeLessThan(heard.indexOf('home load '))
  expect(heard.slice(0, 2)).toEqual(['list unload', 'home unload'])
  expect(routes()).toBe('home')
})

test('going back further than there are pages, twice at once or from the last page', async () => {
  await push('/t/t/list')
  await push('/t/t/list')
  back(9)
  back()
  expect(routes()).toBe('home')
  expect(back()).toBe(false)
})

test('a page may refuse to go, told apart by who asks', async () => {
  await push('/t/t/stubborn')
  expect(back(1, 'system')).toBe(false)
  expect(back(1, 'header')).toBe(false)
  expect(back()).toBe(true)
})

test('the back key closes what lies open over a page, the last first, before the page', async () => {
  await push('/t/t/list')
  const closed: string[] = []
  const forget = closeOnBack(() => closed.push('sheet'))
  const forgetQuestion = closeOnBack(() => {
    closed.push('question')
    forgetQuestion()
  })
  expect(back(1, 'system')).toBe(false)
  expect(back(1, 'system')).toBe(false)
  expect(closed).toEqual(['question', 'sheet'])
  forget()
  expect(back(1, 'system')).toBe(true)
})

test('a page calls a method of the one below, while it is covered and after going back', async () => {
  await push('/t/t/list')
  await push('/t/t/home')
  const below = pageBelow()!
  await below.call('choose', 'red')
  back()
  await below.call('choose', 'blue')
  await below.call('missing')
  expect(heard.filter((line) => line.includes('chose'))).toEqual([
    'list chose red',
    'list chose blue',
  ])
})

test.each(['/t/t/later', '/t/t/nowhere', ''])('"%s" is refused', async (url) => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {})
  expect(await push(url)).toBe(false)
  expect(routes()).toBe('home')
  expect(complain).toHaveBeenCalledOnce()
  complain.mockRestore()
})

test('an old address is rewritten before the table is asked', async () => {
  expect(await push('/old/t/list')).toBe(true)
  expect(topPage()!.route).toBe('t/t/list')
})

test('the background hides the top page only, and is no second show for the others', async () => {
  const shown = vi.fn()
  onPageShow((page) => shown(page.route))
  await push('/t/t/list')
  heard = []
  setForeground(false)
  setForeground(true)
  expect(heard).toEqual(['list hide', 'list mixin', 'list show'])
  expect(shown.mock.calls.flat()).toEqual(['t/t/list', 't/t/list'])
})
