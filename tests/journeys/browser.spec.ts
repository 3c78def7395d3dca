/*
 * Covers what depends on the browser: code that fails to load, the history, the window's size and
 * the frame inside the sandbox's panel. Most tests begin with `openHome`, which waits for the tab
 * bar and returns a function that opens the about page from the app's own code. Failures are
 * staged with routes or a replaced browser method and then lifted, to show that the app recovers.
 */
import { appModules, button, callSandbox, expect, failRoute, tab, test } from './support'
import type { Page } from './support'

const home = '/?os=ios#/pages/index/index?hideAdvertising=1'
const about = '/sp-user/user/about'
/**
 * The build puts a changing part after the name, so the pattern leaves it open.
 */
const aboutCode = /\/about-[^/]+\.js$/

async function openHome(page: Page) {
  await page.goto(home)
  await expect(tab(page, '首页')).toBeVisible()
  const app = await appModules(page)
  // `void` drops the promise of the navigation, so the test goes on at once, even when the page's
  // code can't be loaded.
  return () => app.evaluate(({ push }, address) => void push(address), about)
}

test('a page whose code is gone can be left, and its retry reloads the app', async ({ page }) => {
  const deploy = await failRoute(page, aboutCode)
  const openAbout = await openHome(page)
  await openAbout()
  await button(page, '返回').tap()
  await expect(page.locator('.page-frame')).toHaveCount(1)

  await openAbout()
  // The missing code comes back just when the document is requested again. A retry that didn't
  // reload the app would fail once more.
  await page.route(
    ({ pathname }) => pathname === '/',
    (route) => deploy().then(() => route.fallback()),
  )
  const reloaded = page.waitForEvent('load')
  await button(page, /点击重新加载/).tap()
  await reloaded
  // After the reload there are two frames again: the about page and the one below it.
  await expect(page.locator('.page-frame')).toHaveCount(2)
  await expect(button(page, 'QOV用户协议')).toBeVisible()
})

test('a tab whose code could not be loaded opens after a tap', async ({ page }) => {
  const restore = await failRoute(page, /\/tabs-[^/]+\.js$/)
  await openHome(page)
  await tab(page, '互动').tap()
  const retry = button(page, /点击重新加载/)
  await expect(retry).toBeVisible()
  // The route is restored before the tap, so the retry finds the code.
  await restore()
  await retry.tap()
  await expect(page.getByText('搜索好物')).toBeVisible()
})

test('after a failed history traversal, later pages still get their entry', async ({ page }) => {
  const openAbout = await openHome(page)
  await page.evaluate(() => {
    // The replacement removes itself on its first call, which uncovers the browser's own method.
    // So one traversal fails and the later ones work.
    navigation.traverseTo = () => {
      Reflect.deleteProperty(navigation, 'traverseTo')
      return { committed: Promise.reject(new DOMException('', 'AbortError')) }
    }
  })
  await openAbout()
  await button(page, '返回').tap()
  await expect(page).toHaveURL(/pages\/index\/index$/)

  await openAbout()
  await expect(page).toHaveURL(/about$/)
  // This leads back to the first page just if the about page was given a history entry of its own.
  await page.goBack()
  await expect(page.locator('.page-frame')).toHaveCount(1)
})

test('styles and code agree on the width of the column', async ({ page }) => {
  await openHome(page)
  const app = await appModules(page)
  // Up to 480 pixels the column fills the window. In the wide windows it is narrower, and it grows
  // from 360 to 480 as their height goes from 650 to 1200.
  for (const [width, height, column] of [
    [320, 568, 320],
    [480, 600, 480],
    [1366, 650, 360],
    [1440, 844, 390],
    [1920, 1200, 480],
  ] as const) {
    await page.setViewportSize({ width, height })
    const stageWidth = async () => (await page.locator('.page-stage').boundingBox())!.width
    await expect.poll(stageWidth).toBeCloseTo(column, 0)
    // The styles follow the window at once, the code with its resize event.
    const codeWidth = () => app.evaluate(({ rpxToPx }) => rpxToPx(750))
    // 750 rpx span the whole column, so the code's figure must meet the same width as the measured
    // one. With 0 digits, the two may differ by less than half a pixel.
    await expect.poll(codeWidth).toBeCloseTo(column, 0)
  }
})

test('a wide panel shows the app as the chosen account, with a history of its own', async ({
  page,
}) => {
  await callSandbox(page, 'set-home-popup', { id: 0 }) // none, so that the tabs stay free
  await page.goto('/sandbox')
  await expect(page.locator('#accounts')).toContainText('林木')
  // The app's address carries `as=`, so no frame may have it while the panel is narrow.
  const opened = page.frames().map((frame) => frame.url())
  expect(opened.join(), 'a narrow panel loads no app').not.toContain('as=')

  await page.setViewportSize({ width: 1280, height: 720 })
  const app = page.frameLocator('iframe')
  await app.getByRole('button', { name: '同意', exact: true }).click()
  await page.locator('aside').getByText('小满').click()
  await app.getByRole('button', { name: '我的', exact: true }).click()
  await expect(app.getByText('ID：6021')).toBeVisible()

  await app.getByRole('button', { name: '账号设置' }).click()
  // The panel moves to another section between two steps in the app. The app's back button must
  // then leave its own page and not undo the panel's step, which the last line confirms.
  await page.getByRole('navigation').getByText('钱包').click()
  await app.getByRole('button', { name: '返回' }).click()
  await expect(app.getByText('ID：6021')).toBeVisible()
  expect(page.url()).toContain('#feature-wallet')
})
