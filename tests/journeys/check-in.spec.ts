/*
 * Checks in with a photo and follows the result through the places that show it, then opens a
 * product from a check-in's condition. The poster is judged by its content: its pixels are decoded
 * and the code on it must lead back to this activity and user.
 */
import jsQR from 'jsqr'
import sharp from 'sharp'
import { button, callSandbox, checkbox, dialog, expect, field, tab, test, topPage } from './support'

test('a check-in with a photo makes a poster, and shows in notes, calendar and prizes', async ({
  page,
}) => {
  await callSandbox(page, 'set-home-popup', { id: 0 }) // none, so that the tabs stay free
  await page.goto('/?os=ios&as=6021')
  await tab(page, '互动').tap()
  await page.getByText('21天慢生活打卡').tap()
  await button(page, '去打卡').tap()
  await field(page, '请输入内容').fill('给窗台的花换了水')
  // The wait for the file dialog begins before the tap that opens it, or the event could be
  // missed.
  const chooser = page.waitForEvent('filechooser')
  await button(page, '添加图片').tap()
  await (await chooser).setFiles('sandbox/pictures/picture/scenes/vase-window.webp')
  await expect(button(page, '查看图片')).toBeVisible()
  await button(page, '提交打卡').tap()

  // The picture is fetched inside the page, where its address is valid. Its bytes return as a
  // plain array of numbers, which survives the way from the browser to the test.
  const poster = await dialog(page)
    .locator('img')
    .evaluate(async ({ src }: HTMLImageElement) => [
      ...new Uint8Array(await (await fetch(src)).arrayBuffer()),
    ])
  const pixels = sharp(Buffer.from(poster)).ensureAlpha().raw()
  const { data, info } = await pixels.toBuffer({ resolveWithObject: true })
  // jsQR answers null when it finds no code. The check below then fails on an undefined value.
  const code = jsQR(new Uint8ClampedArray(data), info.width, info.height)
  expect(code?.data).toMatch(/#\/sp-marketing\/check-in\/index\?scene=aid=1,uid=6021$/)

  await button(page, '保存图片').tap()
  await expect(page.getByText('图片已保存相册')).toBeVisible()
  await checkbox(page, '只看我发的').tap()
  // A list with one pattern demands a single article, so notes of other users must be gone.
  await expect(topPage(page).locator('article')).toHaveText([/小满.*给窗台的花换了水/])

  await button(page, '已累计打卡1天').tap()
  await expect(topPage(page)).toContainText(/打卡成功~.*给窗台的花换了水/)
  await page.goBack()
  await button(page, '全部奖品').tap()
  await button(page, '去查看').tap()
  await expect(topPage(page)).toContainText('340')
})

test("a tap on the picture of a condition's goods opens the product", async ({ page }) => {
  await page.goto('/?os=ios&as=6024#/sp-marketing/check-in/submit?id=2')
  await button(page, '去下单').last().tap()
  const card = topPage(page).locator('.goods-item').first()
  // A plain tap would hit the middle of the card. This position, near its upper left corner, hits
  // the picture.
  await card.tap({ position: { x: 80, y: 80 } })
  await expect(page).toHaveURL(/pages\/product\/detail/)
})
