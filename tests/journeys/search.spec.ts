import { expect, test } from '@playwright/test'
import type { Page } from '@playwright/test'

const cards = (page: Page) => page.locator('.search-results .goods-item')

async function prices(page: Page) {
  const texts = await cards(page).locator('.goods-item-price').allInnerTexts()
  return texts.map((text) => Number(/[\d.]+/.exec(text)![0]))
}

async function openSearch(page: Page) {
  await page.goto('/?os=ios#/pages/index/index?hideAdvertising=1')
  await page.reload()
  await page.getByRole('button', { name: '搜索', exact: true }).tap()
  return page.getByPlaceholder('搜索')
}

test('from a typed letter to the last page of the results, and found again', async ({ page }) => {
  const box = await openSearch(page)
  await expect(page.getByText('搜索历史')).toHaveCount(0)
  await box.pressSequentially('包')
  await page.getByRole('button', { name: '包袋 搜索到' }).tap()
  await expect(box).toHaveValue('包袋')
  await expect(cards(page)).toHaveCount(10)

  const order = page.getByRole('button', { name: '价格', exact: true })
  for (const direction of [-1, 1]) {
    await order.tap()
    await expect(async () => {
      const shown = await prices(page)
      expect(shown).toHaveLength(10)
      expect(shown).toEqual(shown.toSorted((one, other) => direction * (one - other)))
    }).toPass()
  }

  await page.mouse.move(195, 500)
  await expect(async () => {
    await page.mouse.wheel(0, 600)
    await expect(page.getByText('到底啦～')).toBeVisible({ timeout: 100 })
  }).toPass({ intervals: [100] })
  expect(await cards(page).count()).toBeGreaterThan(20)

  await openSearch(page)
  const lastPage = page.locator('.page-frame').last()
  await lastPage.getByRole('button', { name: '包袋', exact: true }).tap()
  await expect(cards(page)).toHaveCount(10)
})
