/*
 * Searches by a suggestion, checks sorting by price and loading on scroll, then repeats the search
 * from the history. `openSearch` starts the app anew each time, so the history has to outlast a
 * reload.
 */
import { button, expect, field, test } from './support'
import type { Page } from './support'

const cards = (page: Page) => page.locator('.search-results .goods-item')

async function prices(page: Page) {
  const texts = await cards(page).locator('.goods-item-price').allInnerTexts()
  // Takes the first number in the text, so ￥128.5 gives 128.5.
  return texts.map((text) => Number(/[\d.]+/.exec(text)![0]))
}

async function openSearch(page: Page) {
  await page.goto('/?os=ios#/pages/index/index?hideAdvertising=1')
  // On the second call the address may differ only in its hash, which loads nothing, so the reload
  // is explicit.
  await page.reload()
  await button(page, '搜索').tap()
  return field(page, '搜索')
}

test('search by a suggestion, sort, scroll to the end, and search again from the history', async ({
  page,
}) => {
  const box = await openSearch(page)
  await expect(page.getByText('搜索历史')).toHaveCount(0)
  await box.pressSequentially('包')
  await page.getByRole('button', { name: '包袋 搜索到' }).tap()
  await expect(box).toHaveValue('包袋')
  await expect(cards(page)).toHaveCount(10)

  const order = button(page, '价格')
  // The first tap sorts downwards: for 200 and 100, -1 × (200 - 100) is negative and keeps 200 in
  // front.
  for (const direction of [-1, 1]) {
    await order.tap()
    await expect(async () => {
      const shown = await prices(page)
      expect(shown).toHaveLength(10)
      expect(shown).toEqual(shown.toSorted((one, other) => direction * (one - other)))
    }).toPass()
  }

  // The wheel scrolls whatever lies under the pointer, so it is moved over the list first.
  await page.mouse.move(195, 500)
  await expect(async () => {
    await page.mouse.wheel(0, 600)
    await expect(page.getByText('到底啦～')).toBeVisible({ timeout: 100 })
  }).toPass({ intervals: [100] })
  expect(await cards(page).count()).toBeGreaterThan(20)

  await openSearch(page)
  await button(page, '包袋').tap()
  await expect(cards(page)).toHaveCount(10)
})
