import { createApp } from 'vue'
import type { App } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isSplashOpen } from '@/kit/splash'
import { selectStartPage } from '@/service/user/user/campaigns'
import { jump } from '@/utils/jump'
import AdvertisingView from './advertising-view.vue'

vi.mock('@/service/user/user/campaigns')
vi.mock('@/utils/jump')

const picture = { showUrl: '/a.jpg', type: 'image' as const }
const film = { showUrl: '/a.mp4', type: 'video' as const }
const closed = vi.fn()
let app: App

HTMLElement.prototype.animate = vi.fn().mockReturnValue({})

async function start(answer: Promise<object>) {
  vi.mocked(selectStartPage).mockReturnValue(answer as ReturnType<typeof selectStartPage>)
  app.mount('#app')
  await pass(0)
}

const pass = (time: number) => vi.advanceTimersByTimeAsync(time)
const find = (selector: string) => document.querySelector<HTMLElement>(selector)
const arrive = (selector: string, event: string) => find(selector)!.dispatchEvent(new Event(event))

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  document.body.innerHTML = '<div id="splash"></div><div id="app"></div>'
  app = createApp(AdvertisingView, { onAdvertClosed: closed })
})
afterEach(() => app.unmount())

test.each([
  [picture, 'img', 'load'],
  [film, 'video', 'loadeddata'],
])('%o counts down under the logo until it can be seen', async (advert, element, event) => {
  await start(Promise.resolve(advert))
  expect(find('.advertising-view')!.textContent).toBe('跳过 3')
  await pass(1000)
  expect(find('.advertising-view')!.textContent).toBe('跳过 2')
  expect(isSplashOpen()).toBe(true)
  arrive(element, event)
  expect(isSplashOpen()).toBe(false)
  await pass(1999)
  expect(closed).not.toHaveBeenCalled()
  await pass(1)
  expect(closed).toHaveBeenCalledTimes(1)
})

test.each([
  ['there is none', () => Promise.resolve({ type: 'image' }), 0],
  ['nobody tells which', () => Promise.reject({}), 0],
  ['the answer takes long', () => new Promise<object>(() => {}), 1500],
  ['the picture takes long', () => Promise.resolve(picture), 1500],
])('goes on at once when %s', async (_, answer, patience) => {
  await start(answer())
  if (patience) {
    await pass(patience - 1)
    expect(closed).not.toHaveBeenCalled()
    await pass(1)
  }
  expect(closed).toHaveBeenCalled()
})

test('a broken picture is not waited for', async () => {
  await start(Promise.resolve(picture))
  arrive('img', 'error')
  expect(closed).toHaveBeenCalled()
})

test('a tap follows the link, but not the one on the way past it', async () => {
  await start(Promise.resolve({ ...picture, jump: '{"key":"signIn"}' }))
  find('.advertising-view-skip')!.click()
  expect(closed).toHaveBeenCalledTimes(1)
  expect(jump).not.toHaveBeenCalled()
  find('.advertising-view-link')!.click()
  expect(closed).toHaveBeenCalledTimes(2)
  expect(jump).toHaveBeenCalledWith('{"key":"signIn"}', expect.anything())
})
