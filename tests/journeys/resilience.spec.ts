/*
 * Breaks one thing the app depends on in each test, such as storage, a script or a valid address,
 * and checks what the user or the log service gets to see. Faults in storage are planted by init
 * scripts, which run before the page's own scripts.
 */
import { button, expect, failRoute, test, topPage } from './support'

const product = '#/pages/product/sku-list?id=1001'

test('the app starts when storage is denied', async ({ page }) => {
  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      // Merely reading `window.localStorage` throws here, so a guard around `getItem` or `setItem`
      // alone would come too late.
      get() {
        throw new DOMException('denied', 'SecurityError')
      },
    }),
  )
  await page.goto(`/?os=android${product}`)
  await button(page, '同意').tap()
  await expect(page.locator('#splash')).toHaveCount(0)
})

test('the client id stays the same when storage is full', async ({ page }) => {
  await page.addInitScript(() => {
    // Only writing fails; reading still works. The prototype is shared, so session storage is
    // affected as well.
    Storage.prototype.setItem = () => {
      throw new DOMException('full', 'QuotaExceededError')
    }
  })
  const ids: string[] = []
  // A request without the header adds nothing to the list.
  page.on('request', (request) => ids.push(...[request.headers()['x-client-id'] ?? []].flat()))
  await page.goto(`/?os=ios${product}`)
  // One id would trivially equal itself, so at least two are awaited.
  await expect.poll(() => ids.length).toBeGreaterThan(1)
  expect(new Set(ids).size).toBe(1)
})

test('the splash offers a retry when the privacy prompt cannot be loaded', async ({ page }) => {
  const restore = await failRoute(page, /privacy-prompt.*\.js$/)
  await page.goto('/?os=android')
  await expect(button(page, /点击重新加载/)).toBeVisible()
  await restore()
  await button(page, /点击重新加载/).tap()
  await expect(button(page, '同意')).toBeVisible()
})

test('errors outside components reach the log service', async ({ page, expectError }) => {
  // Both patterns are announced before the errors are thrown.
  expectError(/in a timer/)
  expectError(/in a promise/)
  const records: string[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/log/jsError')) records.push(request.postDataJSON().data)
  })
  await page.goto(`/?os=ios&as=6022${product}`)
  await expect(topPage(page)).toBeVisible()
  await page.addScriptTag({
    content: `setTimeout(() => { throw new Error('in a timer') })
      Promise.reject(new Error('in a promise'))
      Promise.reject('')`,
  })
  // The records may arrive in either order, so they are sorted before the comparison.
  await expect
    .poll(() => records.map((record) => JSON.parse(record).errStr).sort())
    .toEqual(['Error: in a promise', 'Error: in a timer'])
})

test('the order page refuses a negative quantity in its address', async ({ page }) => {
  await page.goto('/?os=ios&as=6022#/pages/order/confirm?goodIds=1001&skuId=1&nums=-5')
  await expect(page.getByText('购买数量有误')).toBeVisible()
})
