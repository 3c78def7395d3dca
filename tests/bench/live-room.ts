import type { Page } from '@playwright/test'
import { rest } from './phone.ts'

const liveId = 9001
const messagesPerSecond = 100
const likeInterval = 200

export async function enterRoom(page: Page) {
  await page.evaluate((id) => (location.hash = `/sp-live/live-room/app?liveId=${id}`), liveId)
  await page.locator('.live-system-line').waitFor()
  await page.waitForFunction(() => document.querySelector('video')?.currentTime)
}

/** Finds the place once, because asking a busy page for it would space the taps out. */
async function tapper(page: Page, selector: string) {
  const { x, y, width, height } = (await page.locator(selector).boundingBox())!
  return () => page.touchscreen.tap(x + width / 2, y + height / 2)
}

export const floodChat = (page: Page, seconds: number) =>
  page.request.post('/sandbox/live-flood', { form: { liveId, count: seconds * messagesPerSecond } })

export async function keepLiking(page: Page, seconds: number) {
  const like = await tapper(page, '.live-likes')
  for (const end = Date.now() + seconds * 1000; Date.now() < end;) {
    await Promise.all([like(), rest(page, likeInterval)])
  }
}

/** The longest time from a touch to the next painted frame, the wait for the processor included. */
async function slowestTap(page: Page, act: () => Promise<void>) {
  const durations = await page.evaluateHandle(() => {
    const durations: number[] = []
    new PerformanceObserver((list) => {
      const taps = list
        .getEntries()
        .filter((entry) => (entry as PerformanceEventTiming).interactionId)
      durations.push(...taps.map(({ duration }) => duration))
    }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit)
    return durations
  })
  await act()
  await rest(page, 500)
  return Math.max(16, ...(await durations.jsonValue()))
}

/** Taps in a room with video, a hundred messages a second and flying likes. */
export async function busyRoom(page: Page) {
  await page.goto('about:blank')
  await page.goto('/index.html?os=ios')
  await rest(page)
  await enterRoom(page)
  await floodChat(page, 12)
  await keepLiking(page, 2)
  return {
    'busy room, like (ms)': await slowestTap(page, () => keepLiking(page, 5)),
    'busy room, menu (ms)': await slowestTap(page, await tapper(page, '[aria-label="更多"]')),
  }
}
