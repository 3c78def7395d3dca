/*
 * Checks how touch gestures behave while something on the screen is moving, covered or about to
 * appear: pulls to refresh, stacked popups, pages in transition and repeated taps. Most tests
 * drive a finger step by step, so that they can look at the page or change it before the finger
 * lifts. Some call the app's own modules to navigate or to show an indicator at an exact moment.
 * Where a tap must hit whatever lies at a point, it goes to coordinates instead of an element.
 */
import { appModules, button, delayRoute, dialog, expect, scroller, tab, tapOn } from './support'
import { tapAt, test, topPage, touch } from './support'
import type { Page } from './support'

const home = '/?os=ios#/pages/index/index?hideAdvertising=1'
const product = '/pages/product/detail?productId=1001'
const cups = '/pages/order/confirm?isBuyNow=1&skuId=140701&nums=2'
const middle = { x: 195, y: 400 }

const indicator = (page: Page) => page.locator('.pull-down-mark').last()

async function openHome(page: Page) {
  await page.goto(home)
  await expect(page.locator('.home-product-item').first()).toBeVisible()
}

/** Drags a finger and tells whether the refresh indicator has followed it. */
async function pulls(page: Page, start: typeof middle, distance: Partial<typeof middle>) {
  const finger = await touch(page, start)
  await finger.moveBy(distance)
  // Read while the finger is still down, because the indicator fades back to 0 after the release.
  const opacity = await indicator(page).evaluate(({ style }) => Number(style.opacity))
  await finger.lift()
  return opacity > 0
}

test('only a downward pull at the top of the page refreshes it', async ({ page }) => {
  await openHome(page)
  // The finger goes 320 sideways and 160 down. The downward part alone is not enough, as the
  // movement is mainly horizontal.
  expect(await pulls(page, { x: 30, y: 400 }, { x: 320, y: 160 })).toBe(false)

  // Registered before the pull, so that a request sent right at the release is not missed.
  const reload = page.waitForRequest('**/gateway/**/home/**')
  expect(await pulls(page, middle, { y: 250 })).toBe(true)
  await reload
  await expect(indicator(page)).toHaveCSS('opacity', '0')
  await expect(page.locator('.home-product-item').first()).toBeVisible()

  // The next pull is the same one that refreshed the page above. The scroll position is the sole
  // difference.
  await scroller(page).evaluate((element) => (element.scrollTop = 900))
  expect(await pulls(page, middle, { y: 250 })).toBe(false)
})

test('a pull in a popup or on its mask refreshes nothing', async ({ page }) => {
  await page.goto(`/?os=ios&as=6022#${product}`)
  await button(page, '加入购物车').first().tap()
  // Waits until the sheet has slid in completely. Then y 560 lies in the sheet and y 60 on the
  // mask above it.
  await expect(dialog(page)).toBeInViewport({ ratio: 1 })
  expect(await pulls(page, { x: 195, y: 560 }, { y: 250 })).toBe(false)
  expect(await pulls(page, { x: 195, y: 60 }, { y: 250 })).toBe(false)
})

test('a video in a row of a sheet plays over the whole page', async ({ page }) => {
  await page.goto(`/?os=ios&as=6022#${product}`)
  await page.getByText('推荐指数').tap()
  await dialog(page).getByRole('button', { name: '播放视频' }).first().tap()
  const player = page.locator('.qov-popup', { has: page.locator('video') })
  // Polled until the player starts at 0,0 and has the size of the viewport. A player confined to
  // its row or to the sheet would have a smaller box.
  await expect.poll(() => player.boundingBox()).toEqual({ x: 0, y: 0, ...page.viewportSize() })
  await player.getByRole('button', { name: '关闭' }).tap()
  await expect(player).toHaveCount(0)
  // Closing the video must leave the sheet open from which it was started.
  await expect(dialog(page)).toHaveAccessibleName('评价')
})

test('while a page slides out, taps reach the page below', async ({ page }) => {
  await openHome(page)
  // Measured while the home page is on top, because the tap below needs plain coordinates once
  // another page lies over it.
  const box = (await tab(page, '互动').boundingBox())!
  const app = await appModules(page)
  await app.evaluate(({ push }, address) => push(address), product)
  await expect(button(page, '加入购物车').first()).toBeInViewport({ ratio: 1 })

  // The finger touches the product page before that page starts to leave, so the gesture is still
  // under way when the navigation happens.
  const finger = await touch(page, middle)
  await finger.moveBy({ y: -40 })
  await app.evaluate(async ({ back }) => {
    back()
    // The slide's animation exists after a frame has passed. Pausing it then holds the page in
    // mid-transition, so the tap does not depend on timing.
    await new Promise(requestAnimationFrame)
    document.querySelector('.page-frame:last-child')!.getAnimations()[0]!.pause()
  })
  await finger.lift()
  await page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2)
  await expect(tab(page, '互动')).toHaveAttribute('aria-current')
})

test('a masked loading indicator blocks taps', async ({ page }) => {
  await openHome(page)
  const app = await appModules(page)
  const loading = await app.evaluateHandle(({ showLoading }) =>
    showLoading('请求支付中', { mask: true }),
  )
  // Without force, Playwright would wait until the tab can receive the tap, which the mask
  // prevents. Forced, the tap goes to that point and ends on the mask.
  await tab(page, '互动').tap({ force: true })
  await loading.evaluate(({ hide }) => hide())
  await expect(tab(page, '首页')).toHaveAttribute('aria-current')
  // An ordinary tap succeeds only if nothing covers the tab, so this also shows that the mask is
  // gone.
  await tab(page, '互动').tap()
})

/**
 * Each row holds an address, the button to tap there and the accessible name of the dialog that it
 * opens.
 */
const openers = [
  ['/sp-marketing/collect/review?recordId=1', '立即开抢', '报名成功'],
  ['/sp-marketing/check-in/index?id=1', '活动规则', '活动规则'],
  ['/sp-user/circle/index', '发布', '发布'],
  ['/sp-user/circle/detail?id=1', /^分享/, '分享'],
  ['/pages/product/detail?productId=1001', '加入购物车', '选择规格'],
] as const

for (const [address, opener, opened] of openers) {
  test(`whoever taps on at ${opener} of ${address} keeps what it opens`, async ({ page }) => {
    await page.goto(`/?os=ios&as=6022#${address}`)
    const popup = page.getByRole('dialog', { name: opened })
    // Taps go on at the place of the button while the popup appears, where a late one could hit
    // the popup or its mask and close it again.
    await tapOn(page, button(page, opener).first(), 400, popup)
    await expect(popup).toBeInViewport()
  })
}

test('whoever taps on at 提交订单 pays nothing unasked', async ({ page }) => {
  await page.goto(`/?os=ios&as=6022#${cups}`)
  const app = await appModules(page)
  // With this setting the last tap of the test pays without a typed password. A stray tap on the
  // cashier could therefore do the same.
  await app.evaluate(({ setFreePay }) =>
    setFreePay({ closed: 0, freePayDays: 7, freePayAmt: 500, pwd: '602200' }),
  )
  const payments: string[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/trade/order/pay')) payments.push(request.url())
  })

  // The three delays shift the cashier's arrival against the taps. With 1000 ms, the tap at 600 ms
  // falls while the order is still being created.
  for (const wait of [0, 1000, 2000]) {
    const endDelay = await delayRoute(page, '/order/trade/create', wait)
    // A trial tap runs the checks without tapping. It waits until the button stands still, so the
    // box measured next is its final place.
    await button(page, '提交订单').tap({ trial: true })
    const { x, y, width, height } = (await button(page, '提交订单').boundingBox())!
    const place = { x: x + width / 2, y: y + height / 2 }
    // Not awaited yet: it watches frame by frame while the taps go out, and resolves to the time
    // at which the pay button was first found.
    const cashierShown = page.evaluate(async () => {
      const pay = '.page-frame:last-of-type .order-pay .qov-button'
      while (!document.querySelector(pay)) await new Promise(requestAnimationFrame)
      return Date.now()
    })
    const start = Date.now()
    await tapAt(page, place, start)
    await tapAt(page, place, start + 600)
    // This tap is timed from the cashier's appearance, 350 ms after it, whatever the delay of the
    // order was.
    await tapAt(page, place, (await cashierShown) + 350)
    // Leaves a second for a payment request to show up, since an immediate check for none would
    // pass too early.
    await page.waitForTimeout(1000)
    expect(payments, `with an order that takes ${wait} ms`).toEqual([])
    await endDelay()
    // The last round stays at the cashier, where the deliberate payment follows.
    if (wait < 2000) await app.evaluate(({ push }, address) => push(address), cups)
  }
  await button(page, '确认支付').tap()
  await expect(topPage(page)).toContainText('支付成功')
})
