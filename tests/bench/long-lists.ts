import type { Page } from '@playwright/test'
import { rest } from './phone.ts'

const scroller = '.page-frame:not([inert]) .page-scroller'
const orderCount = 1000

/** Scrolls at the speed of a flick, and answers the time that nine frames of ten stay below. */
const scrollFrameTime = (page: Page) =>
  page.locator(scroller).evaluate(async (element) => {
    const frames: number[] = []
    let last = await new Promise(requestAnimationFrame)
    while (frames.length < 120) {
      element.scrollTop += 40
      const time = await new Promise(requestAnimationFrame)
      frames.push(time - last)
      last = time
    }
    return frames.sort((a, b) => a - b)[108]!
  })

/** Answers the order list with its first page, repeated under new numbers. */
const answerManyOrders = (page: Page) =>
  page.route('**/order/query?*', async (route) => {
    const result = (await (await route.fetch()).json()) as { data: { list: object[] } }
    const { list: samples } = result.data
    const list = Array.from({ length: orderCount }, (_, index) => ({
      ...samples[index % samples.length],
      orderNo: `B${index}`,
    }))
    await route.fulfill({ json: { ...result, data: { list, have: false } } })
  })

/** Compares the scrolling of the home feed, which must be open, with that of a long order list. */
export async function longLists(page: Page) {
  const home = await scrollFrameTime(page)
  await answerManyOrders(page)
  await page.goto('about:blank')
  await page.goto('/index.html?os=ios#/pages/order/list')
  await page
    .locator('.order-item')
    .nth(orderCount - 1)
    .waitFor({ state: 'attached', timeout: 90_000 })
  await rest(page)
  return {
    'home scroll, frame (ms)': home,
    '1,000 orders, frame (ms)': await scrollFrameTime(page),
  }
}
