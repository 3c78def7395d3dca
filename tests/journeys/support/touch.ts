import { setTimeout as sleep } from 'node:timers/promises'
import { expect } from '@playwright/test'
import type { Locator, Page } from '@playwright/test'

interface Point {
  x: number
  y: number
}

const frame = 16
/** How long a tapping finger stays down, in ms. */
const contact = 60
/** In ms. Chromium makes no click of a tap that follows a drag sooner. */
const clickPause = 350

async function pointOf(target: Point | Locator): Promise<Point> {
  if ('x' in target) return target
  const { x, y, width, height } = (await target.boundingBox())!
  return { x: x + width / 2, y: y + height / 2 }
}

/** Puts a finger down. The events go through the browser's input, so it scrolls as a phone does. */
export async function touch(page: Page, start: Point | Locator) {
  const session = await page.context().newCDPSession(page)
  let at = await pointOf(start)
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [at] })

  return {
    async moveBy({ x = 0, y = 0 }: Partial<Point>, steps = 10) {
      for (let step = 0; step < steps; step++) {
        at = { x: at.x + x / steps, y: at.y + y / steps }
        await session.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [at] })
        await sleep(frame)
      }
    },

    async lift() {
      await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
      await session.detach()
    },
  }
}

/** Drags a finger from a point, or from the middle of an element, by a distance in pixels. */
export async function swipe(page: Page, start: Point | Locator, distance: Partial<Point>) {
  const finger = await touch(page, start)
  await finger.moveBy(distance)
  await finger.lift()
  await sleep(clickPause)
}

const lastTaps = new WeakMap<Page, Point>()

/**
 * Lets all locators tap as people do, who first look at what has appeared where they tapped last. The
 * app ignores whoever doesn't.
 */
export function lookBeforeTapping(page: Page) {
  const locators = Object.getPrototypeOf(page.locator('body')) as Locator
  const { tap } = locators
  if (tap === lookAndTap) return
  tapAtOnce = tap
  locators.tap = lookAndTap
}

let tapAtOnce: Locator['tap']

async function lookAndTap(this: Locator, options: Parameters<Locator['tap']>[0] = {}) {
  const page = this.page()
  if (!options.force) await tapAtOnce.call(this, { ...options, trial: true })
  const point = await pointOf(this)
  const last = lastTaps.get(page)
  if (last && Math.hypot(point.x - last.x, point.y - last.y) < 20) await page.waitForTimeout(500)
  lastTaps.set(page, point)
  await tapAtOnce.call(this, options)
}

/** Taps at a time (as of `Date.now`). A busy machine only hands the tap over later. */
export async function tapAt(page: Page, target: Point | Locator, time: number) {
  const point = await pointOf(target)
  await sleep(time - Date.now())
  const session = await page.context().newCDPSession(page)
  const send = (type: 'touchStart' | 'touchEnd', at: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchStart' ? [point] : [],
      timestamp: at / 1000,
    })
  await send('touchStart', time - contact)
  await send('touchEnd', time)
  await session.detach()
}

/** Taps on in one place, also when `opened` has appeared, which must stay. The gap is in ms. */
export async function tapOn(page: Page, target: Point | Locator, gap: number, opened: Locator) {
  if (!('x' in target)) await target.scrollIntoViewIfNeeded()
  const point = await pointOf(target)
  let time = Date.now()
  for (let furtherTaps = 0; furtherTaps < 5; time += gap) {
    await tapAt(page, point, time)
    if (furtherTaps) await expect(opened).toBeVisible()
    if (await opened.isVisible()) furtherTaps++
  }
}
