import { createApp, h } from 'vue'
import type { App } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { request } from '@/kit/http'
import { Page } from '@/kit/pages/page'
import type { SeckillTag } from '@/service/home'
import { changeCurrentUser } from '@/service/user/app'
import { jump } from '@/utils/jump'
import { requestHooks } from '@/utils/init-hooks'
import Home from '../home.vue'
import { cacheLayout } from './layout-cache'

vi.mock('@/kit/http')
vi.mock('@/utils/jump')
for (const method of ['info', 'error'] as const) vi.spyOn(console, method).mockReturnValue()

/** What the back end says, by the end of the path; an error is a dead network. */
let answers: Record<string, unknown>
let asked: string[]
let app: App

const minute = 60_000
const noon = Date.UTC(2030, 4, 1, 4)
const page = new Page('/pages/x', { path: '/pages/x', window: {} })
const Host = {
  props: ['page'],
  render: (host: { $slots: { default(): unknown } }) => host.$slots.default(),
}

const slot = (id: number, status: number, startTime: string): SeckillTag => ({
  id,
  tagName: startTime.slice(0, 5),
  tips: status === 30 ? '正在抢购' : '即将开始',
  status,
  startTime: `2030-05-01 ${startTime}`,
  endTime: '2030-05-02 00:00:00',
})

const shop = (navName: string) => ({ navigations: [{ id: 1, navName }] })

beforeEach(() => {
  vi.useFakeTimers({ now: noon })
  page.shown = true
  asked = []
  answers = {
    'v2/config': shop('包袋'),
    'banner/list': [],
    tags: { tags: [slot(1, 30, '10:00:00'), slot(2, 20, '14:00:00')] },
    goods_list: [{ id: 5, title: '手提包' }],
  }
  vi.mocked(request).mockImplementation(async ({ url }) => {
    const path = Object.keys(answers).find((end) => url.split('?')[0]!.endsWith(end))
    asked.push(url)
    const data = path && (await answers[path])
    if (data instanceof Error) return { status: 0, text: '', header: () => null }
    return { status: 200, text: JSON.stringify({ code: 0, data }), header: () => null }
  })
  changeCurrentUser({})
  cacheLayout(undefined, { config: undefined, banners: undefined })
})

afterEach(() => app.unmount())

const settle = () => vi.advanceTimersByTimeAsync(0)

async function open() {
  app = createApp({ render: () => h(Host, { page }, () => h(Home, { ref: 'home' })) })
  installGlobalComponents(app)
  installFramework(app, { hooks: requestHooks })
  const root = document.body.appendChild(document.createElement('div'))
  const view = app.mount(root)
  await settle()
  return {
    home: view.$refs.home as InstanceType<typeof Home>,
    root,
    text: () => root.textContent,
    async tap(selector: string) {
      root.querySelector<HTMLElement>(selector)!.click()
      await settle()
    },
  }
}

const asks = (end: string) => asked.filter((url) => url.split('?')[0]!.endsWith(end)).length

test('goods do not wait for the look of the shop, and a refresh makes earlier answers worthless', async () => {
  let answerLate = (_shop: unknown) => {}
  answers['v2/config'] = new Promise((resolve) => (answerLate = resolve))
  const { home, text } = await open()
  expect(asks('goods_list')).toBe(1)

  answers['v2/config'] = shop('鞋履')
  await home.init()
  answerLate(shop('美妆'))
  await settle()
  expect(text()).toContain('鞋履')
  expect(text()).not.toContain('美妆')
})

test('a dead network costs the user one tap, and never what is there already', async () => {
  const { 'v2/config': look, tags } = answers
  answers['v2/config'] = answers.tags = new Error()
  const { home, text, tap } = await open()
  expect(text()).toContain('加载失败啦，点击重试')

  answers['v2/config'] = look
  await tap('.home-failed')
  expect(text()).toContain('包袋')
  expect(text()).toContain('网络链接失败点击重新加载')

  answers.tags = tags
  await tap('.home-slot-area-state')
  expect(text()).toContain('手提包')

  answers['v2/config'] = answers.tags = new Error()
  await home.init()
  expect(text()).toContain('包袋')
  expect(text()).toContain('10:00')
})

test('a slot turns when its time has come, and the user stays where they are', async () => {
  const { root, tap } = await open()
  const chosen = () => root.querySelector('[aria-current]')!.textContent
  await tap('.home-active-index-item:last-child')
  expect(chosen()).toBe('14:00即将开始')

  answers.tags = { tags: [slot(1, 30, '10:00:00'), slot(2, 30, '14:00:00')] }
  await vi.advanceTimersByTimeAsync(119 * minute)
  expect(asks('tags')).toBe(1)
  await vi.advanceTimersByTimeAsync(2 * minute)
  expect(chosen()).toBe('14:00正在抢购')
  expect([asks('tags'), asks('goods_list')]).toEqual([2, 2])

  answers.tags = { tags: [slot(1, 30, '10:00:00')] }
  await vi.advanceTimersByTimeAsync(10 * 60 * minute)
  expect(root.textContent).toMatch(/10:00\s*正在抢购/)
  expect(asks('goods_list')).toBe(3)
})

test.each([
  ['before its time', '2030-05-01 12:00:10', true, false],
  ['in its time', '2030-05-01 11:00:00', true, true],
  ['when it is off', '2030-05-01 11:00:00', false, false],
])('the home is grey %s', async (_, start, enable, isGray) => {
  const homeGray = { enable, range: [start, '2030-05-01 12:01:00'] }
  answers['v2/config'] = { styleJson: JSON.stringify({ homeGray }) }
  const { root } = await open()
  const layer = () => !!root.querySelector('.home-gray-layer')
  expect(layer()).toBe(isGray)
  await vi.advanceTimersByTimeAsync(30_000)
  expect(layer()).toBe(enable)
  await vi.advanceTimersByTimeAsync(minute)
  expect(layer()).toBe(false)
})

const hasPicture = vi.fn(async () => {})
HTMLImageElement.prototype.decode = hasPicture

const popup = { id: 3, timeInterval: 1, image: 'a.jpg', jump: '{"key":"nav"}', closeType: 0 }

test('a popup shows to users only, and its picture leads further', async () => {
  answers['pop/get'] = [popup]
  const { home, root, tap } = await open()
  expect(asks('pop/get')).toBe(0)

  hasPicture.mockRejectedValueOnce(new Error())
  changeCurrentUser({ token: 'T1', uid: 7 })
  await settle()
  expect(root.querySelector('.home-popups')).toBeNull()

  await home.init()
  await settle()
  await tap('.home-popups button')
  expect(asks('pop/click')).toBe(1)
  expect(vi.mocked(jump).mock.lastCall![0]).toBe(popup.jump)
  expect(root.querySelector('.home-popups:not(.popup-leave-active)')).toBeNull()
})

test('a lucky bag takes the place of the popups', async () => {
  changeCurrentUser({ token: 'T1', uid: 7 })
  answers['index/lottery'] = { lotteryId: 1, luckyNo: '8' }
  await open()
  expect(asks('pop/get')).toBe(0)
})

test('eight quick taps on the hidden corner lead to any web page, but to nothing else', async () => {
  const { root, tap } = await open()
  const button = (text: string) =>
    [...root.querySelectorAll('button')].find(({ textContent }) => textContent.trim() === text)

  async function tapCorner(times: number) {
    for (let taps = 0; taps < times; taps++) await tap('.home-end-mark > b')
    await vi.dynamicImportSettled()
  }

  async function openPage(address: string) {
    await tapCorner(8)
    button('输入')!.click()
    await settle()
    const field = root.querySelector('input')!
    field.value = address
    field.dispatchEvent(new Event('input'))
    button('确认')!.click()
    await vi.advanceTimersByTimeAsync(2000)
  }

  await tapCorner(7)
  await vi.advanceTimersByTimeAsync(2000)
  await tapCorner(1)
  expect(button('输入')).toBeUndefined()

  vi.mocked(jump).mockClear()
  await openPage('javascript:alert(1)')
  await openPage('')
  await openPage(' https://a.cn/?b=1%25 ')
  const url = encodeURIComponent('https://a.cn/?b=1%25')
  expect(vi.mocked(jump).mock.calls).toEqual([[{ key: 'h5', value: { url } }]])
})

test('the shop looks at once as it did, but not to another user', async () => {
  await open()
  app.unmount()
  answers['v2/config'] = answers.tags = new Promise(() => {})
  const { text } = await open()
  expect(text()).toContain('包袋')
  expect(text()).not.toContain('手提包')

  app.unmount()
  changeCurrentUser({ token: 'T1', uid: 7 })
  expect((await open()).text()).not.toContain('包袋')
})
