import type { Page } from '@playwright/test'
import { rest } from './phone.ts'

/** `/index.html` is the app as built; at `/` the sandbox adds its own script. */
const address = '/index.html?os=ios#/pages/index/index?hideAdvertising=1'

interface LayoutShift extends PerformanceEntry {
  value: number
}

declare global {
  var firstCard: Promise<number>
}

/** Runs in the browser. Counts every request that began before the first card was painted. */
async function readStart() {
  const time = await firstCard
  const requests = performance
    .getEntriesByType('resource')
    .filter(({ startTime }) => startTime < time) as PerformanceResourceTiming[]
  const code = requests.filter(({ name }) => /\.(js|css)$/.test(name))
  const shifts = new PerformanceObserver(() => {})
  shifts.observe({ type: 'layout-shift', buffered: true })
  return {
    time,
    requests: requests.length + 1,
    kilobytes: code.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1000,
    shift: (shifts.takeRecords() as LayoutShift[]).reduce((sum, { value }) => sum + value, 0),
  }
}

/** Starts the app without the advert and measures the way to the first product card. */
export async function start(page: Page, card: string) {
  await page.addInitScript((card) => {
    globalThis.firstCard = painted(`body:not(:has(#splash:not([inert]))) ${card}`)
  }, card)
  await page.goto('about:blank')
  await page.goto(address, { waitUntil: 'commit' })
  await page.evaluate(() => firstCard)
  await rest(page, 2500)
  return page.evaluate(readStart)
}
