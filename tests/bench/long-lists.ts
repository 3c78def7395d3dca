import type { Page } from '@playwright/test'
import { frameTime, rest } from './phone.ts'

const orderCount = 1000
const postCount = 500

/** Scrolls at the speed of a flick. */
export const scrollFrameTime = (page: Page, frames = 120) => frameTime(page, frames, 40)

/** Answers a list with its first page, repeated under new keys. */
const answerMany = (page: Page, url: string, count: number, keyOf: (index: number) => object) =>
  page.route(url, async (route) => {
    const result = (await (await route.fetch()).json()) as { data: { list: object[] } }
    const { list: samples } = result.data
    const list = Array.from({ length: count }, (_, index) => ({
      ...samples[index % samples.length],
      ...keyOf(index),
    }))
    await route.fulfill({ json: { ...result, data: { list, have: false } } })
  })

async function scrollList(page: Page, address: string, row: string, count: number) {
  await page.goto('about:blank')
  await page.goto(`/index.html?os=ios#${address}`)
  await page
    .locator(row)
    .nth(count - 1)
    .waitFor({ state: 'attached', timeout: 90_000 })
  await rest(page)
  return scrollFrameTime(page)
}

/** Compares the scrolling of the home feed, which must be open, with that of two long lists. */
export async function longLists(page: Page) {
  const home = await scrollFrameTime(page, 360) // through the flash sales and into the floors
  await answerMany(page, '**/order/query?*', orderCount, (index) => ({ orderNo: `B${index}` }))
  await answerMany(page, '**/new_list/search', postCount, (index) => ({ id: index + 1 }))
  const column = '/sp-user/circle/second-index?columnId=11'
  return {
    'home scroll, frame (ms)': home,
    '1,000 orders, frame (ms)': await scrollList(
      page,
      '/pages/order/list',
      '.order-item',
      orderCount,
    ),
    '500 posts, frame (ms)': await scrollList(
      page,
      column,
      '.circle-material-content-item',
      postCount,
    ),
  }
}
