/*
 * Tests how pages are stacked, in an app reduced to that. Opening a page puts a frame over the
 * others, and the tests count these frames, read their product numbers and go back by button or
 * browser. Several act while a page is still opening, since scroll positions, history and focus
 * must be right at that moment too.
 */
import { expect, scroller, test, topPage } from './support'
import type { Page } from './support'

/** A small app with only the page stack, and pages long enough to scroll. */
const app = '/stack/index.html'

const scrollTop = (page: Page) => scroller(page).evaluate((element) => element.scrollTop)

/** Taps the same selector on each page that opens. */
const tapOn = (page: Page, target: string, times = 1) =>
  page.evaluate(
    async ([selector, count]) => {
      for (let tap = 0; tap < count; tap++) {
        // Looks for the uncovered frame before each tap, because the tap before it has changed
        // which one that is.
        const shown = document.querySelector('.page-frame:not(.is-covered, .is-parked)')!
        shown.querySelector<HTMLElement>(selector)!.click()
        // Leaves the stack time to open or close a page before the next search.
        await new Promise((resolve) => setTimeout(resolve, 50))
      }
    },
    [target, times] as const,
  )

test('forty pages deep every page below keeps its scroll position', async ({ page }) => {
  await page.goto(app)
  await page.locator('.card').first().waitFor()
  await scroller(page).evaluate((element) => (element.scrollTop = 1234))
  await tapOn(page, '.card')
  await topPage(page).locator('.detail-back').waitFor()
  // The list, the first detail page and 39 more make 41 frames. Forty taps back leave the list.
  await tapOn(page, '.card', 39)
  await expect(page.locator('.page-frame')).toHaveCount(41)

  await tapOn(page, '.detail-back', 40)
  await expect(page.locator('.page-frame')).toHaveCount(1)
  expect(await scrollTop(page)).toBe(1234)
})

test('the browser goes back like the phone, and a reload loses no page', async ({ page }) => {
  await page.goto(`${app}#/stack/detail?id=7`)
  await expect(topPage(page)).toContainText('轻盈通勤小包 7')
  await tapOn(page, '.card', 2)
  await expect(page.locator('.page-frame')).toHaveCount(3)
  // The address shows no id, yet the reload below must bring back the same product, so the id
  // can't depend on the address.
  expect(page.url()).toMatch(/#\/stack\/detail$/)

  await page.reload()
  await expect(topPage(page)).toContainText('轻盈通勤小包 1')
  await page.goBack()
  await page.goBack()
  await expect(page.locator('.page-frame')).toHaveCount(1)
  await expect(topPage(page)).toContainText('轻盈通勤小包 7')

  // No page lies below this one, as the test began with it. Back then leads to the list.
  await tapOn(page, '.detail-back')
  await expect(page).toHaveURL(/#\/stack\/list$/)
})

test('while a page slides in, the one below takes neither taps nor keys', async ({ page }) => {
  await page.goto(`${app}#/stack/detail?id=7`)
  await page.locator('.detail-back').focus()
  const reached = await page.evaluate(async () => {
    const card = document.querySelector<HTMLElement>('.card')!
    const { x, y } = card.getBoundingClientRect()
    card.click()
    await new Promise(requestAnimationFrame)
    const opening = document.querySelector('.page-frame:last-of-type')!.getAnimations()[0]!
    // Holds the animation at its very start, where the new page has not yet moved over the old
    // one. The check then doesn't depend on the speed of the machine.
    opening.pause()
    opening.currentTime = 0
    const [below, focused] = [document.elementFromPoint(x + 9, y + 9)!, document.activeElement!]
    opening.play()
    // The point lies 9 pixels inside the card that was tapped, and the back button had the focus
    // before. Null for both means that neither is found within a page any more.
    return [below, focused].map((element) => element.closest('.page-window'))
  })
  expect(reached).toEqual([null, null])
})

test('a back key, a reload and a hidden tab find a page that is not painted yet', async ({
  page,
}) => {
  const frames = page.locator('.page-frame')
  await page.goto(`${app}#/stack/detail?id=7`)
  await tapOn(page, '.card')
  await expect(frames).toHaveCount(2)

  /** Opens two pages and acts before the next frame. */
  const openTwoAnd = (act: 'back' | 'reload') =>
    page.evaluate((act) => {
      const cards = document.querySelectorAll<HTMLElement>('.page-frame:last-of-type .card')
      // Both clicks run in one script, so no frame is painted between them. Indexes count from 0,
      // so these open products 4 and 5.
      cards[3]!.click()
      cards[4]!.click()
      if (act === 'back') history.back()
      else location.reload()
    }, act)

  await openTwoAnd('back')
  // Two frames and two new ones, less one for the step back, make 3, with product 4 on top.
  await expect(frames).toHaveCount(3)
  await expect(topPage(page)).toContainText('轻盈通勤小包 4')

  const reloaded = page.waitForEvent('load')
  await openTwoAnd('reload')
  await reloaded
  // The reload loses neither of the two pages just opened: 3 and 2 make 5.
  await expect(frames).toHaveCount(5)
  await expect(topPage(page)).toContainText('轻盈通勤小包 5')
  for (const count of [4, 3, 2, 1]) {
    await page.goBack()
    await expect(frames).toHaveCount(count)
  }

  await page.evaluate(() => (window.requestAnimationFrame = () => 0)) // as in a hidden tab
  await tapOn(page, '.card')
  // The callback is never run now, so the history must reach the second page without waiting for a
  // frame.
  await expect.poll(() => page.evaluate(() => history.state.position)).toBe(2)
})

test('a transparent page leaves the one below visible but inert', async ({ page }) => {
  const below = page.locator('.detail-back')
  const inertBelow = page.locator('[inert] .detail-back')
  await page.goto(`${app}#/stack/detail?id=7`)
  await expect(below).toBeVisible()

  await page.evaluate(() => (location.hash = '#/stack/overlay'))
  await expect(page.getByText('over the page')).toBeVisible()
  // Lets the opening finish, so that the lower page is checked at rest and not during the slide.
  await page.waitForTimeout(500)
  await expect(inertBelow).toBeVisible()

  await page.goBack()
  await expect(inertBelow).toHaveCount(0)
  await expect(below).toBeVisible()
})
