/*
 * Checks that receipts are drawn at their full size even when the pictures of the goods can't be
 * loaded, and that one can be saved.
 */
import { button, dialog, expect, test } from './support'
import type { Locator } from './support'

/**
 * The natural size is 0 by 0 until an image has loaded, which is why callers poll it.
 */
const sizeOf = (picture: Locator) =>
  picture.evaluate((image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight])

test('draws the receipts although the goods’ pictures fail, and saves one', async ({ page }) => {
  await page.route('**/picture/goods/**', (route) => route.abort())
  await page.goto('/?os=ios&as=6022#/sp-order/order/show?orderNo=Q60228974')
  // Taps again if no dialog appears within 1.5 seconds.
  await expect(async () => {
    await button(page, '查看商品回执').last().tap()
    await expect(dialog(page)).toBeVisible({ timeout: 1500 })
  }).toPass()
  await expect.poll(() => sizeOf(dialog(page).locator('img').last())).toEqual([750, 1272])
  await button(page, '取消').tap()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await button(page, '查看订单回执').tap()
  await expect.poll(() => sizeOf(page.getByAltText('订单回执'))).toEqual([750, 1342])
  await button(page, '保存回执').tap()
  await expect(page.getByText('图片已保存相册')).toBeVisible()
})
