/*
 * Follows what the share sheet of product 1001 hands out back to the product: the QR code in a
 * saved poster and the copied link. Both tests start with `share` and end with `leadsToProduct`,
 * which opens the link as a fresh visit. The second test also checks that a forwarded poster turns
 * up on the sandbox page.
 */
import jsQR from 'jsqr'
import sharp from 'sharp'
import { button, expect, test } from './support'
import type { Page } from './support'

const title = '新月手拎牛皮包 轻盈通勤小包'

async function share(page: Page) {
  await page.goto('/?os=ios&as=6021#/pages/product/detail?productId=1001')
  await button(page, '分享').first().tap()
}

/** The link opens as on a new Android phone, which asks for consent first. */
async function leadsToProduct(page: Page, link: string) {
  // An address that differs only in its hash would not load the document again, so a blank page
  // comes in between.
  await page.goto('about:blank')
  await page.goto(link)
  await button(page, '同意').tap()
  await expect(page.locator('.goods-detail')).toContainText(title)
}

test('the QR code of a saved poster opens the product', async ({ page }) => {
  await share(page)
  await button(page, '生成分享海报').tap()
  await expect(page.getByAltText('海报')).toBeVisible()
  // The wait begins before the tap, or a quick download could be missed.
  const download = page.waitForEvent('download')
  await button(page, '保存图片').tap()

  // jsQR expects four bytes per pixel without any encoding, here 763 × 1296 × 4 = 3955392 bytes.
  const picture = sharp(await (await download).path())
    .ensureAlpha()
    .raw()
  const { data, info } = await picture.toBuffer({ resolveWithObject: true })
  expect(info).toMatchObject({ width: 763, height: 1296 })
  const code = jsQR(new Uint8ClampedArray(data), info.width, info.height)!
  // The code carries the product's id and, as `uid`, the 6021 that `share` opened the app with.
  expect(code.data).toMatch(/#\/pages\/product\/detail\?scene=pid=1001,uid=6021$/)
  await leadsToProduct(page, code.data)
})

test('a poster arrives in the chat, and a copied link opens', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await share(page)
  await button(page, '复制链接').tap()
  await expect(page.getByText('内容已复制')).toBeVisible()
  const link = await page.evaluate(() => navigator.clipboard.readText())

  await button(page, '生成分享海报').tap()
  await expect(page.getByAltText('海报')).toBeVisible()
  await button(page, '转发图片').tap()
  await button(page, '发送').tap()
  await page.goto('/sandbox')
  await expect(page.locator('#cards img').first()).toHaveAttribute('src', /^data:image/)
  await leadsToProduct(page, link)
})
