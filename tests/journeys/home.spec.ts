import { expect, test } from '@playwright/test'
import type { Page } from '@playwright/test'

const withoutAdvert = '#/pages/index/index?hideAdvertising=1'

const tab = (page: Page, label: string) =>
  page.getByRole('navigation').getByRole('button', { name: label })
const goods = (page: Page) => page.locator('.product-item').first()

test('the first start, from the consent past the advert to the first goods', async ({ page }) => {
  let feedHasBegun = false
  await page.route('**/gateway/**/home/**', (route) => {
    feedHasBegun = true
    return route.continue()
  })
  await page.goto('/?os=android')
  await page.getByRole('button', { name: '同意', exact: true }).tap()
  await expect(page.getByRole('button', { name: '跳过 2' })).toBeVisible()
  await expect(tab(page, '首页')).toHaveCount(0)
  expect(feedHasBegun).toBe(false)

  await page.getByRole('button', { name: '跳过' }).tap()
  await expect(goods(page)).toBeInViewport()
  await expect(page).toHaveURL(/pages\/index\/index$/)
})

test('the advert leads where it says, and the feed waits behind it', async ({ page }) => {
  await page.goto('/?os=ios')
  await page.getByRole('button', { name: '查看详情' }).tap()
  await expect(page.frameLocator('iframe').locator('body')).toContainText('￥')
  await page.goBack()
  await expect(goods(page)).toBeVisible()
})

test('a menu row opens its page, and the tab is still there after it', async ({ page }) => {
  await page.goto(`/?os=ios${withoutAdvert}`)
  await tab(page, '互动').tap()
  await page.getByRole('button', { name: '搜索好物' }).tap()
  await expect(page).toHaveURL(/product\/search$/)
  await page.goBack()
  await expect(tab(page, '互动')).toHaveAttribute('aria-current')
  await expect(page.getByRole('button', { name: '搜索好物' })).toBeVisible()
})

test('a start without a network goes on when it is back', async ({ page }) => {
  await page.route('**/gateway/**', (route) => route.abort())
  await page.goto('/?os=ios')
  const retry = page.getByText('加载失败啦，点击重试')
  await expect(retry).toBeVisible()
  await page.unroute('**/gateway/**')
  await retry.tap()
  await expect(goods(page)).toBeVisible()
})
