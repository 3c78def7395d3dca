import { expect, test } from '@playwright/test'
import type { Page } from '@playwright/test'

/** The small app of the benchmark has pages long enough to scroll. */
const app = '/tests/bench/index.html'

const top = (page: Page) => page.locator('.page-frame').last()
const offset = (page: Page) =>
  top(page)
    .locator('.page-scroller')
    .evaluate(({ scrollTop }) => scrollTop)

/** Taps the same thing on each page that comes. */
const tapOn = (page: Page, target: string, times = 1) =>
  page.evaluate(
    async ([selector, count]) => {
      for (let tap = 0; tap < count; tap++) {
        const shown = document.querySelector('.page-frame:not([inert])')!
        shown.querySelector<HTMLElement>(selector)!.click()
        await new Promise((resolve) => setTimeout(resolve, 50))
      }
    },
    [target, times] as const,
  )

test('forty pages deep every page below keeps its place', async ({ page }) => {
  await page.goto(app)
  await page.locator('.card').first().waitFor()
  await top(page)
    .locator('.page-scroller')
    .evaluate((scroller) => (scroller.scrollTop = 1234))
  await tapOn(page, '.card')
  await top(page).locator('.detail-back').waitFor()
  await tapOn(page, '.card', 39)
  await expect(page.locator('.page-frame')).toHaveCount(41)

  await tapOn(page, '.detail-back', 40)
  await expect(page.locator('.page-frame')).toHaveCount(1)
  expect(await offset(page)).toBe(1234)
})

test('the browser goes back like the phone, and a reload loses no page', async ({ page }) => {
  await page.goto(`${app}#/bench/detail?id=7`)
  await expect(top(page)).toContainText('轻盈通勤小包 7')
  await tapOn(page, '.card', 2)
  await expect(page.locator('.page-frame')).toHaveCount(3)
  expect(page.url()).toMatch(/#\/bench\/detail$/)

  await page.reload()
  await expect(top(page)).toContainText('轻盈通勤小包 1')
  await page.goBack()
  await page.goBack()
  await expect(page.locator('.page-frame')).toHaveCount(1)
  await expect(top(page)).toContainText('轻盈通勤小包 7')

  await tapOn(page, '.detail-back')
  await expect(page).toHaveURL(/#\/bench\/list$/)
})

test('a transparent page leaves the one below in sight, but not within reach', async ({ page }) => {
  const below = page.locator('.detail-back')
  const outOfReach = page.locator('[inert] .detail-back')
  await page.goto(`${app}#/bench/detail?id=7`)
  await expect(below).toBeVisible()

  await page.evaluate(() => (location.hash = '#/bench/overlay'))
  await expect(page.getByText('over the page')).toBeVisible()
  await page.waitForTimeout(500)
  await expect(outOfReach).toBeVisible()

  await page.goBack()
  await expect(outOfReach).toHaveCount(0)
  await expect(below).toBeVisible()
})
