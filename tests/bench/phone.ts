import type { Browser, Page } from '@playwright/test'

const cpuSlowdown = 4
const mobileNetwork = {
  offline: false,
  latency: 60,
  downloadThroughput: 9_000_000 / 8,
  uploadThroughput: 1_500_000 / 8,
}

declare global {
  /** Resolves with the time of the first painted frame in which the selector matches. */
  function painted(selector: string): Promise<number>
}

/** Runs in the browser before the app does. */
function prepareWindow(user: string) {
  localStorage.setItem('myUserInfo', user)
  globalThis.painted = (selector) =>
    new Promise((resolve, reject) => {
      setTimeout(reject, 30_000, new Error(`${selector} did not appear`))
      // Polling in every frame would itself keep the processor busy.
      const changes = new MutationObserver(() => {
        if (!document.querySelector(selector)) return
        changes.disconnect()
        // At the highest priority, so that work which the app puts off until after the paint doesn't count.
        const afterPaint = () =>
          scheduler.postTask(() => resolve(performance.now()), { priority: 'user-blocking' })
        requestAnimationFrame(afterPaint)
      })
      changes.observe(document, {
        subtree: true,
        childList: true,
        attributeFilter: ['class', 'inert'],
      })
    })
}

/** A slow phone on a 4G line, logged in, with an empty cache. */
export async function openPhone(browser: Browser, baseURL: string, uid: number) {
  const page = await browser.newPage({ baseURL })
  const login = await page.request.post('/sandbox/log-in', { form: { uid } })
  await page.addInitScript(prepareWindow, await login.text())
  const session = await page.context().newCDPSession(page)
  await session.send('Network.enable')
  await session.send('Network.emulateNetworkConditions', mobileNetwork)
  await session.send('Emulation.setCPUThrottlingRate', { rate: cpuSlowdown })
  return page
}

/** Lets animations, late requests and prefetching end, so that they don't count for the next step. */
export const rest = (page: Page, time = 1200) => page.waitForTimeout(time)

/** Taps an element, and answers the milliseconds until each of the selectors is on screen. */
export async function tap(page: Page, target: string, ...selectors: string[]) {
  const times = await page
    .locator(target)
    .first()
    .evaluate((element: HTMLElement, selectors) => {
      const start = performance.now()
      const times = selectors.map(async (selector) => (await painted(selector)) - start)
      element.click()
      return Promise.all(times)
    }, selectors)
  await rest(page)
  return times
}

export async function open(page: Page, route: string) {
  await page.goto('about:blank')
  await page.goto(`/index.html?os=ios#${route}`)
  await rest(page, 3000)
}

/** The time that nine of ten frames stay below, while the top page scrolls by `step` pixels in each. */
export const frameTime = (page: Page, count: number, step = 0) =>
  page.locator('.page-frame:last-of-type .page-scroller').evaluate(
    async (scroller, { count, step }) => {
      const frames: number[] = []
      let last = await new Promise(requestAnimationFrame)
      while (frames.length < count) {
        if (step) scroller.scrollTop += step
        const time = await new Promise(requestAnimationFrame)
        frames.push(time - last)
        last = time
      }
      return frames.sort((a, b) => a - b)[Math.floor(count * 0.9)]!
    },
    { count, step },
  )
