/*
 * Drives the swiper through synthetic pointer events and a fake clock, and reads the result from
 * the visible slide, the indicator and the recorded listeners. `show` mounts it with autoplay off
 * unless a test turns it on. `drag` and `pressLong` build on `point`, whose time stamps follow the
 * fake clock, so waiting between events decides whether a gesture counts as a flick, a slow drag
 * or a long press.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { addresses, element, elements, loading, mount, settle, tap, toast } from '@tests/support'
import { deferred } from '@tests/support'
import QovSwiper from './swiper.vue'

const listeners = {
  onClick: vi.fn(),
  onChange: vi.fn(),
  onGoProductDetail: vi.fn(),
}

const show = (props: object) =>
  mount(QovSwiper, { props: { autoplay: false, ...props, ...listeners } })

const currentSlide = () => element('[aria-hidden=false] img').getAttribute('src')
const count = () => element('.qov-swiper-indicator').textContent.trim()

async function point(type: string, clientX: number, target = element('.qov-swiper-track')) {
  // The drag code ignores a pointer that isn't primary.
  const event = new PointerEvent(type, { bubbles: true, isPrimary: true, clientX })
  // An event's own time stamp ignores the fake clock.
  target.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: performance.now() }))
  await settle()
}

async function drag(distance: number, end = 'pointerup') {
  await point('pointerdown', 200)
  await point('pointermove', 200 + distance)
  // Keeps the drag too slow for a flick: 150 px in 1000 ms is 0.15 px/ms, below the limit of 0.3.
  // So the distance decides, and it has to exceed a third of the width, 300 / 3 = 100 px.
  vi.advanceTimersByTime(1000)
  await point(end, 200 + distance)
}

async function pressLong() {
  await point('pointerdown', 100, element('.qov-swiper-picture'))
  // Longer than the 500 ms that make a long press.
  await settle(600)
  await point('pointerup', 100, element('.qov-swiper-picture'))
  // This click has to be swallowed, or it would close the popup that the press has just opened.
  elements('.qov-popup-mask')[0]?.click() // now under the finger
  // Outlasts the 300 ms in which a click is still swallowed, so the next tap gets through.
  await settle(600)
}

beforeEach(() => {
  // Drags are measured against this width, and the rectangle below puts every element at the top
  // of the viewport, where it counts as visible.
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(300)
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 0, 300, 300))
})

afterEach(() => void vi.clearAllMocks())

// The third drag goes back from "/a": a circular swiper moves on to "/c", the other one stays. The
// last drag then leads to "/a" or "/b".
test.each([
  [true, ['/b', '/a', '/c', '/a']],
  [false, ['/b', '/a', '/a', '/b']],
])('dragging changes the slide (circular: %s)', async (circular, expected) => {
  show({ list: ['/a', '/b', '/c'], circular })
  const seen = []
  for (const distance of [-150, 150, 150, -150]) {
    await drag(distance)
    seen.push(currentSlide())
  }
  expect(seen).toEqual(expected)
})

test('a short or cancelled drag keeps the slide', async () => {
  show({ list: ['/a', '/b'] })
  // 50 px is less than a third of the width and, over a second, no flick either. The next drag is
  // long enough, but a cancelled one never changes the slide.
  await drag(-50)
  await drag(-150, 'pointercancel')
  expect(currentSlide()).toBe('/a')
  expect(listeners.onChange).not.toHaveBeenCalled()
})

test('the indicator follows `current`, and a list of another length starts at its first slide', async () => {
  // `current` counts from zero and may be text, so '2' shows as 3/5.
  const { props } = show({ list: ['/a', '/b', '/c', '/d', '/e'], mode: 'number', current: '2' })
  expect(count()).toBe('3/5')
  props.current = 4
  await settle()
  expect([count(), currentSlide()]).toEqual(['5/5', '/e'])
  // Five new pictures keep the position at 5/5; only the change to three below resets it.
  props.list = ['/f', '/g', '/h', '/i', '/j']
  await settle()
  expect([count(), currentSlide()]).toEqual(['5/5', '/j'])
  props.list = ['/k', '/l', '/m']
  await settle()
  expect([count(), currentSlide()]).toEqual(['1/3', '/k'])
})

test('autoplay runs only while the swiper is on screen', async () => {
  // Timers may exist before the swiper is mounted, so the end of the test compares with this count
  // instead of zero.
  const timersBefore = vi.getTimerCount()
  const { root, unmount } = show({
    list: ['/a', '/b'],
    autoplay: true,
    interval: '4000',
    circular: false,
  })
  const pass = async () => {
    await settle(4000)
    return currentSlide()
  }
  expect(await pass()).toBe('/b')
  root.toggleAttribute('inert', true)
  expect(await pass()).toBe('/b')
  root.toggleAttribute('inert', false)
  // From the last slide autoplay returns to the first, although `circular` is false.
  expect(await pass()).toBe('/a')
  // Only one call gets this answer, so it can hold back just this pass.
  vi.spyOn(window, 'matchMedia').mockReturnValueOnce({ matches: true } as MediaQueryList)
  expect(await pass()).toBe('/a')
  // The bottom edge is now at -400 + 300 = -100, above the viewport.
  vi.mocked(Element.prototype.getBoundingClientRect).mockReturnValue(new DOMRect(0, -400, 300, 300))
  expect(await pass()).toBe('/a')
  unmount()
  expect(vi.getTimerCount()).toBe(timersBefore)
})

const video = { image: '/cover', type: 'video', url: '/video.mp4?a=1&b=2' }

test('the play button opens the video and emits a click on its slide', () => {
  show({ list: ['/a', video], current: 1 })
  element('[aria-hidden=false] [aria-label=播放视频]').click()
  expect(listeners.onClick).toHaveBeenCalledExactlyOnceWith(1)
  // The video's address has a query of its own, which must arrive as part of `url`.
  const url = encodeURIComponent(video.url)
  expect(addresses()).toEqual([`/sp-marketing/previewVideo/preview-video?url=${url}`])
})

// The download is offered only for a video with an address; a picture's `url` doesn't count.
test.each([
  ['a video', video, true],
  ['a video without an address', { ...video, url: undefined }, false],
  ['a picture', { image: '/a', url: '/page' }, false],
])('a long press on %s', async (_what, item, offers) => {
  const { root } = show({ list: [item] })
  await pressLong()
  expect(root.textContent.includes('下载视频')).toBe(offers)
})

test.each([
  [200, '保存成功'],
  [404, '下载失败，请尝试重新下载'],
])('a video whose download answers %i: %s', async (status, message) => {
  // Holds the answer back, so that the loading text and the blocker can be seen before the
  // download ends.
  const download = deferred()
  vi.spyOn(window, 'fetch').mockImplementation(async () => {
    await download.promise
    return new Response('video', { status })
  })
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(() => {})
  show({ list: [video] })
  await pressLong()
  await tap('下载视频')
  expect([loading(), elements('.feedback-blocker').length]).toEqual(['下载中...', 1])
  download.resolve()
  await settle()
  expect([loading(), toast()]).toEqual([undefined, message])
})

// The saving is the market price less the price, from the lower end of each range: 100 - 69.5 =
// 30.5. A missing market price gives 0. "起" appears only if the maximum is above the price, so 30
// to 30 has none. The last case would show 0.19999999999999998 if plain floating-point subtraction
// were printed.
test.each([
  [
    { price: 69.5, maxPrice: 80, marketPrice: '100.00', maxMarketPrice: 100 },
    '¥69.5起¥100.00立省¥30.5｜抢购>',
  ],
  [{ price: '12.50', maxPrice: null, marketPrice: null }, '¥12.50立省¥0｜抢购>'],
  [{ price: 30, maxPrice: 30, marketPrice: 30 }, '¥30¥30立省¥0｜抢购>'],
  [{ price: 0.1, marketPrice: 0.3, maxMarketPrice: 1 }, '¥0.1¥0.3起立省¥0.2｜抢购>'],
])('a card of %o reads %s', async (product, text) => {
  show({ list: [product], isProductCard: true })
  await settle()
  const card = element('.qov-swiper-product-card')
  expect(card.textContent.replace(/\s/g, '')).toBe(text)
  card.click()
  expect(listeners.onGoProductDetail).toHaveBeenCalledWith(product)
  expect(listeners.onClick).toHaveBeenCalledWith(0)
})

test('`img-loaded` fires once for each picture, although a loop repeats them', async () => {
  const { emitted, props } = show({ list: ['a.png', 'b.png'] })
  async function loadAll() {
    await settle()
    // Includes the copies that the loop adds, which load as well but must not be reported again.
    for (const picture of elements('img')) picture.dispatchEvent(new Event('load'))
    // `splice(0)` empties the record, so the next call sees only new events.
    return emitted.splice(0).flatMap(([event, index]) => (event === 'img-loaded' ? [index] : []))
  }
  expect(await loadAll()).toEqual([0, 1])
  props.list = ['a.png', 'c.png']
  // "a.png" keeps its place and was already reported, so only index 1 is new.
  expect(await loadAll()).toEqual([1])
})
