/*
 * Covers the start of the app: consent and advert on a first run, the advert's link, a return to
 * the tab that was left, and a start without a network. Each test ends at the home feed or at a
 * tab, after a detour that could have lost it. The two tests with the advert stop the page's clock
 * before loading and let it run on once they have left the advert.
 */
import { button, expect, failRoute, tab, test } from './support'
import type { Page } from './support'

const withoutAdvert = '#/pages/index/index?hideAdvertising=1'

const goods = (page: Page) => page.locator('.home-product-item').first()

/** The advert closes by itself within seconds, which a busy machine would miss. */
async function pauseClock(page: Page) {
  // The clock starts ten minutes back because pauseAt can move time forward but not back. A start
  // at the present would already lie past the moment of the pause.
  await page.clock.install({ time: Date.now() - 600_000 })
  await page.clock.pauseAt(Date.now())
}

test('the first start: consent, advert, then the first goods', async ({ page }) => {
  // The route handler notes that the feed was asked for and passes the request on, so the feed
  // still loads after the advert.
  let feedRequested = false
  await page.route('**/gateway/**/home/**', (route) => {
    feedRequested = true
    return route.continue()
  })
  await pauseClock(page)
  await page.goto('/?os=android')
  await button(page, '同意').tap()
  await expect(page.getByRole('button', { name: '跳过 3' })).toBeVisible()
  // The clock stands still, so exactly one second passes and the countdown goes from 3 to 2.
  await page.clock.runFor(1000)
  await expect(page.getByRole('button', { name: '跳过 2' })).toBeVisible()
  await expect(tab(page, '首页')).toHaveCount(0)
  // Checked while the advert is still up: neither the consent nor the advert may have let a feed
  // request through.
  expect(feedRequested).toBe(false)

  await page.getByRole('button', { name: '跳过' }).tap()
  // From here the page needs running timers again, which a paused clock would hold back.
  await page.clock.resume()
  await expect(goods(page)).toBeInViewport()
  await expect(page).toHaveURL(/pages\/index\/index$/)
})

test('the advert opens its link, and going back shows the feed', async ({ page }) => {
  await pauseClock(page)
  await page.goto('/?os=ios')
  await page.getByRole('button', { name: '查看详情' }).tap()
  await page.clock.resume()
  await expect(page.frameLocator('iframe').locator('body')).toContainText('￥')
  await page.goBack()
  await expect(goods(page)).toBeVisible()
})

test('a menu row opens its page, and the tab is still there after it', async ({ page }) => {
  // This address goes past the advert, so the tab can be tapped straight away.
  await page.goto(`/?os=ios${withoutAdvert}`)
  await tab(page, '互动').tap()
  await page.getByRole('button', { name: '搜索好物' }).tap()
  await expect(page).toHaveURL(/product\/search$/)
  await page.goBack()
  // The page under the search has to come back with the same tab chosen, not with the first one.
  await expect(tab(page, '互动')).toHaveAttribute('aria-current')
  await expect(page.getByRole('button', { name: '搜索好物' })).toBeVisible()
})

test('a start without a network can be retried', async ({ page }) => {
  const restoreNetwork = await failRoute(page, '/gateway/')
  await page.goto('/?os=ios')
  const retry = page.getByText('加载失败啦，点击重试')
  await expect(retry).toBeVisible()
  // The network has to be back before the retry, or the second attempt would fail like the first.
  await restoreNetwork()
  await retry.tap()
  await expect(goods(page)).toBeVisible()
})
