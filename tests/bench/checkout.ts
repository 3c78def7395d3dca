import { expect } from '@playwright/test'
import type { Page } from '@playwright/test'
import { rest, tap } from './phone.ts'

const goodsCount = 30
const insurance = '.product-line-costs-offer'

/** Ticks one insurance in a confirmation that repeats an insurable product as 30 goods. */
export async function tickInsurance(page: Page) {
  await page.route('**/auth/confirm_order', async (route) => {
    const json = await (await route.fetch()).json()
    const [goods] = json.data.goodsList
    json.data.goodsList = Array.from({ length: goodsCount }, (_, index) => ({
      ...goods,
      goodsId: goods.goodsId + index,
    }))
    json.data.actualTotalPrice *= goodsCount
    await route.fulfill({ json })
  })
  await page.evaluate(() => (location.hash = '/pages/order/confirm?skuId=100101&nums=1'))
  await expect(page.locator(insurance)).toHaveCount(goodsCount, { timeout: 30_000 })
  await rest(page)

  const total = page.locator('.confirm-submit-bar .price')
  const before = await total.textContent()
  // The tick and the total are drawn by the same update.
  const [time] = await tap(page, insurance, `${insurance}[aria-checked="true"]`)
  expect(await total.textContent()).not.toBe(before)
  await page.goBack()
  await rest(page)
  return { 'insurance, 30 goods (ms)': time }
}
