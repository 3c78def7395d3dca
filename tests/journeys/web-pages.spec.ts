/*
 * Drives the app in a browser through web pages that it embeds in an iframe, and checks how the
 * app around the frame responds.
 */
import { button, expect, test } from './support'

const demo = '/pages/richText/appWebview?url=%2Fweb%2Fzhuanti%2Fdemo%2F'

test('an own web page opens the picture preview of the app', async ({ page }) => {
  await page.goto(`/?os=ios#${demo}`)
  await page.frameLocator('iframe').getByRole('button', { name: '看大图' }).click()
  await expect(page.getByRole('dialog').locator('img').first()).toBeVisible()
})

test('both agreements can be read before anything is agreed to', async ({ page }) => {
  // Locators are resolved anew at each use, so this pair serves both agreements.
  const title = page.getByRole('dialog').getByRole('heading')
  const text = page.frameLocator('iframe').locator('body')
  await page.goto('/?os=android')

  await page.getByRole('link', { name: '《用户协议》' }).click()
  await expect(title).toHaveText('《用户协议》')
  await expect(text).toContainText('下单与支付')
  await page.goBack()
  await expect(title).toHaveCount(0)

  await page.getByRole('link', { name: '《隐私协议》' }).click()
  await expect(text).toContainText('我们收集的信息')
  await page.getByRole('button', { name: '关闭' }).click()
  await expect(title).toHaveCount(0)
  await button(page, '同意').click()
  await expect(page).toHaveURL(/pages\/index\/index/)
})

test('the back button leaves a web page whatever links were followed in it', async ({ page }) => {
  await page.goto('/?os=ios')
  // Changing only the hash keeps the document loaded, so the page from the line above stays
  // beneath for the back button.
  await page.evaluate((demo) => (location.hash = demo), demo)
  const frame = page.frameLocator('iframe')
  // The script runs in the iframe's own document, so the frame navigates and not the app.
  const follow = (path: string) =>
    frame.locator('body').evaluate((_body, path) => location.assign(path), path)
  await follow('/web/zhuanti/trip/')
  await expect(frame.locator('body')).toContainText('￥')
  await follow('/web/zhuanti/home/')

  // Two links were followed, so a single step back in history could end on the trip page inside
  // the frame.
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page).toHaveURL(/pages\/index\/index$/)
})
