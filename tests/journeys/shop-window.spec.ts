/*
 * Covers the home page's long feed, with its pinned tabs and floors that load on the way down, and
 * the wish pool. The feed journeys scroll the top page's own scroller, not the window, and compare
 * positions or classes before and after a tap. The wish journey goes through the app and then
 * looks for the result in the sandbox's panel.
 */
import { button, dialog, expect, openPanel, scroller, test, topPage } from './support'

test('a floor tab brings its floor below the pinned row', async ({ page }) => {
  await page.goto('/?os=ios#/pages/index/index?hideAdvertising=1')
  const floorTab = (name: string) => page.getByRole('tab', { name })
  // The tabs are some way down, so each try scrolls another 1500 pixels and gives them 300 ms to
  // show.
  await expect(async () => {
    await scroller(page).evaluate((element) => element.scrollBy(0, 1500))
    await expect(floorTab('今日特卖')).toBeVisible({ timeout: 300 })
  }).toPass({ intervals: [0] })

  await floorTab('慢下来的家').tap()
  const floor = page.locator('#everyFloorId3')
  await expect(floor.locator('.goods-item').first()).toBeInViewport()
  // The gap between the row's lower edge and the floor's top must be under 3 pixels: a row at 40
  // that is 50 high and a floor at 91 give 1. Polling waits for the scrolling to end.
  const row = (await page.getByRole('tablist').boundingBox())!
  await expect
    .poll(async () => Math.abs((await floor.boundingBox())!.y - row.y - row.height))
    .toBeLessThan(3)
  await expect(floorTab('慢下来的家')).toHaveAttribute('aria-selected', 'true')
})

test('the slot tabs stay pinned when another slot is chosen', async ({ page }) => {
  await page.goto('/?os=ios#/pages/index/index?hideAdvertising=1')
  const goods = page.locator('.home-product-item')
  // Until some goods are there, the page may be too short to scroll this far.
  await expect(goods.nth(1)).toBeAttached()
  await scroller(page).evaluate((element) => element.scrollTo(0, 1500))
  const slots = page.locator('.home-active-index-bar')
  await expect(slots).toHaveClass(/is-fixed/)
  await button(page, /即将开始/)
    .first()
    .tap()
  await expect(goods.first()).toContainText('开售提醒我')
  await expect(slots).toHaveClass(/is-fixed/)
})

test('a feed below two other pages does not mistake its floors for near', async ({ page }) => {
  let hasAsked = false
  // Listens before the page opens, so that an early request counts too.
  page.on('request', (request) => {
    if (request.url().includes('/floor/list')) hasAsked = true
  })
  await page.goto('/?os=ios#/pages/index/index?hideAdvertising=1')
  await expect(page.locator('.home-floor-list')).toBeAttached()
  await scroller(page).evaluate((element) => element.scrollBy(0, 50))
  for (const [route, text] of [
    ['product/freezing-price', '¥'],
    ['product/wish-list', '许愿池'],
  ]) {
    // A new hash loads no new document, so the feed stays alive beneath the pages put on top.
    await page.evaluate((path) => (location.hash = path), `/sp-marketing/${route}`)
    await expect(topPage(page)).toContainText(text!)
  }
  // This check doesn't wait; the two page changes before it gave a wrong request its time.
  expect(hasAsked).toBe(false)
})

test('a new user is guided through the wish pool, and then sends a wish', async ({ page }) => {
  await page.goto('/?os=ios&as=6021#/sp-marketing/product/wish-list')
  for (const step of ['没找到想要的', '想要什么', '再多说两句', '完成']) {
    await dialog(page).getByRole('button', { name: step }).tap()
  }
  await button(page, '我想要').tap()
  await topPage(page).getByLabel('商品名称').fill('能装电脑的托特包')
  await topPage(page).getByText('商品一级分类').tap()
  await page.getByRole('radio', { name: '服饰箱包' }).tap()
  await button(page, '提交').tap()
  await button(page, '我知道了').tap()
  await expect(page).toHaveURL(/wish-list$/)
  const panel = await openPanel(page)
  await expect(panel.locator('#wishes')).toContainText('能装电脑的托特包')
})
