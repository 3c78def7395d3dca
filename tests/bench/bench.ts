import { test } from '@playwright/test'
import type { Browser, Page } from '@playwright/test'

const slowness = 4
const rounds = 9
const settled = 400

const median = (values: number[]) =>
  Math.round(values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!)

async function openSlowly(browser: Browser) {
  const page = await browser.newPage()
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowness })
  await page.goto('/')
  await page.waitForSelector('.card')
  await page.waitForTimeout(settled)
  return page
}

/** Milliseconds from the tap until the next picture of the screen is painted. */
async function tap(page: Page, target: string) {
  const time = await page.evaluate((selector) => {
    const shown = [...document.querySelectorAll('.page-frame')].at(-1)!
    const start = performance.now()
    shown.querySelector<HTMLElement>(selector)!.click()
    return new Promise<number>((resolve) => {
      requestAnimationFrame(() => {
        const painted = new MessageChannel()
        painted.port1.onmessage = () => resolve(performance.now() - start)
        painted.port2.postMessage(null)
      })
    })
  }, target)
  await page.waitForTimeout(settled)
  return time
}

async function thereAndBack(page: Page) {
  const push: number[] = []
  const back: number[] = []
  for (let round = 0; round < rounds; round++) {
    push.push(await tap(page, '.card'))
    back.push(await tap(page, '.detail-back'))
  }
  return { push: median(push), back: median(back) }
}

test('the page stack on a phone four times slower than this machine', async ({ browser }) => {
  const cold: number[] = []
  for (let round = 0; round < 5; round++) {
    const page = await openSlowly(browser)
    cold.push(
      await page.evaluate(
        () => performance.getEntriesByName('first-contentful-paint')[0]!.startTime,
      ),
    )
    await page.close()
  }

  const page = await openSlowly(browser)
  const shallow = await thereAndBack(page)
  for (let depth = 0; depth < 20; depth++) await tap(page, '.card')
  const deep = await thereAndBack(page)

  console.log(`
push                 ${shallow.push} ms
back                 ${shallow.back} ms
push, 20 pages deep  ${deep.push} ms
first card, cold     ${median(cold)} ms
`)
})
