/*
 * Mounts the launch advert with a canned answer and checks when it reports that it is closed, and
 * when the splash screen in front of it goes. `start` supplies the answer and mounts the view,
 * `fire` imitates the media events that the test has to raise itself, and `settle` moves the time
 * on. The `closed` mock is shared, so it is cleared before each test.
 */
import { answer, element, mount, networkError, settle, tap, text } from '@tests/support'
import { beforeEach, expect, test, vi } from 'vitest'
import { isSplashOpen } from '@/kit/splash'
import { jump } from '@/utils/jump'
import AdvertisingView from './advertising-view.vue'

vi.mock('@/utils/jump')

const picture = { showUrl: '/a.jpg', type: 'image' }
const video = { showUrl: '/a.mp4', type: 'video' }
const closed = vi.fn()

async function start(advert: object | null) {
  answer('', advert)
  mount(AdvertisingView, { props: { onAdvertClosed: closed } })
  await settle()
}

const fire = (tag: string, event: string) =>
  element(`.advertising-view ${tag}`).dispatchEvent(new Event(event))

beforeEach(() => {
  vi.clearAllMocks()
  // The element's own `animate` starts no real animation. Vitest calls the returned function after
  // the test, which keeps a second splash element out of the next one.
  const splash = Object.assign(document.createElement('div'), { id: 'splash', animate: () => ({}) })
  document.body.append(splash)
  return () => splash.remove()
})

test.each([
  [picture, 'img', 'load'],
  [video, 'video', 'loadeddata'],
])('%o counts down behind the splash screen until it has loaded', async (advert, tag, event) => {
  await start(advert)
  expect(text('.advertising-view')).toBe('跳过 3')
  await settle(1000)
  expect(text('.advertising-view')).toBe('跳过 2')
  expect(isSplashOpen()).toBe(true)
  fire(tag, event)
  expect(isSplashOpen()).toBe(false)
  // Loading doesn't restart the countdown: 1000 ms before it and 2000 ms after it make the three
  // seconds.
  await settle(1999)
  expect(closed).not.toHaveBeenCalled()
  await settle(1)
  expect(closed).toHaveBeenCalledTimes(1)
})

test.each([
  ['there is none', { type: 'image' }, 0],
  ['the answer is empty', null, 0],
  ['the request fails', networkError, 0],
  ['the answer takes long', new Promise(() => {}), 1500],
  ['the picture takes long', picture, 1500],
])('closes when %s', async (_, advert, timeout) => {
  await start(advert)
  // A timeout of 0 means that the view has closed by the end of `start`. The others must still be
  // open at 1499 ms and closed at 1500 ms.
  if (timeout) {
    await settle(timeout - 1)
    expect(closed).not.toHaveBeenCalled()
    await settle(1)
  }
  expect(closed).toHaveBeenCalled()
})

test('closes when the picture is broken', async () => {
  await start(picture)
  fire('img', 'error')
  expect(closed).toHaveBeenCalled()
})

test('a tap on the advert follows its link; skipping does not', async () => {
  await start({ ...picture, jump: '{"key":"signIn"}' })
  await tap('跳过 3')
  expect(closed).toHaveBeenCalledTimes(1)
  expect(jump).not.toHaveBeenCalled()
  // The parent here only counts the calls and leaves the view mounted, so it can be tapped again
  // after skipping.
  await tap('查看详情')
  expect(closed).toHaveBeenCalledTimes(2)
  expect(jump).toHaveBeenCalledWith('{"key":"signIn"}', expect.anything())
})
