import type { Page } from '@playwright/test'
import { frameTime, rest } from './phone.ts'

const orderCount = 1000

/** Scrolls at the speed of a flick. */
export const scrollFrameTime = (page: Page, frames = 120) => frameTime(page, frames, 40)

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
  const home = await scrollFrameTime(page, 360) // through the flash sales and into the floors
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
