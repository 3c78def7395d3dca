/*
 * Checks how logins begin, end and spread: an expired one, a guest who logs in on the way to a
 * shared page, and a logout seen by a second tab. `typeAddress` changes the hash in the running
 * app, whereas `goto` with another query starts it anew. `storedUser` reads the saved login, which
 * is `{}` once it has ended. The last test deals with the title bar above embedded web pages.
 */
import { appModules, button, callSandbox, delayRoute, expect } from './support'
import { logIn, tab, test, topPage } from './support'
import type { Page } from './support'

const home = '#/pages/index/index?hideAdvertising=1'
const product = '#/pages/product/detail?productId=1001'
/**
 * Encoding keeps the inner address in one parameter: `/web/zhuanti/demo/` becomes
 * `%2Fweb%2Fzhuanti%2Fdemo%2F`, and a `&` in it couldn't end the value early.
 */
const headless = (url: string) =>
  `#/pages/richText/headlessWebview?url=${encodeURIComponent(url)}&notNeedLogin=1`

const typeAddress = (page: Page, hash: string) =>
  page.evaluate((hash) => (location.hash = hash), hash)

const storedUser = (page: Page) => page.evaluate(() => localStorage.getItem('myUserInfo'))

test('after the back key on the expiry dialog, buying asks for a login', async ({ page }) => {
  await page.goto(`/?os=ios&as=6022${home}`)
  // Lets the home page finish its requests while the login is still valid, so that the product
  // page is the one to meet the expiry.
  await page.waitForLoadState('networkidle')
  await callSandbox(page, 'expire-login', { uid: 6022 })
  await typeAddress(page, product)
  await expect(page.getByText('登录已过期，请重新登录')).toBeVisible()
  await page.goBack()
  // Leaving the dialog by the back key must clear the saved login too, or the purchase below would
  // go on with the expired one.
  await expect.poll(() => storedUser(page)).toBe('{}')

  await button(page, '立即抢购').tap()
  await expect(page).toHaveURL(/user\/login/)
})

test('a page opened over the login page gets a login', async ({ page }) => {
  await page.goto(`/?os=ios${home}`)
  await tab(page, '我的').tap()
  await expect(topPage(page).getByText('使用手机号登录')).toBeVisible()
  await typeAddress(page, '#/sp-user/user/safe')
  // One login page came from the tab and one from the typed address; a single login has to remove
  // both.
  await expect(page.locator('.user-login')).toHaveCount(2)

  await logIn(page, '10000006022')
  await expect(page).toHaveURL(/user\/safe/)
  await expect(page.locator('.user-login')).toHaveCount(0)
})

/** What a friend has shared, and the taps that ask for a login if the page itself doesn't. */
const links: [name: string, address: string, ...taps: string[]][] = [
  ['coupon', '/sp-user/user/couponrecord?activecode=7c1e0b52a9d34f68&active=0&couponType=1'],
  ['gift', '/sp-marketing/gift/receive?giveGiftsNo=G50000003'],
  ['group-buy', '/sp-marketing/product/collage-detail?id=1', '立即参团', '立即购买'],
  ['relay', '/sp-marketing/buy-relay/index?jielongGroupId=1'],
  ['product', '/pages/product/detail?productId=1001', '加入购物车'],
]

for (const [name, address, ...taps] of links) {
  test(`a guest who logs in for a friend's ${name} gets to see it`, async ({ page }) => {
    await page.goto(`/?os=ios#${address}`)
    // For links without taps this loop does nothing, and the login must appear by itself.
    for (const label of taps) await button(page, label).tap()
    await logIn(page, '10000006021')

    // Only the path is compared, without the query.
    await expect(page).toHaveURL(new RegExp(address.split('?')[0]!))
    // A single step back must reach the home page, so the login page may not be left in the
    // history.
    await page.goBack()
    await expect(tab(page, '首页')).toBeVisible()
  })
}

test('a guest who logs in to claim a card finds it claimed, also on a slow network', async ({
  page,
}) => {
  await delayRoute(page, '/invite_code/receive', 1000)
  await page.goto('/?os=ios#/sp-user/user/card?iCode=SV9T4Q')
  await button(page, '确认领取').tap()
  await logIn(page, '10000006021')
  // The pattern fits the label both before and after the claim, so the same button is followed
  // while its text changes.
  await expect(button(page, /领取/)).toHaveText('已领取')
})

test('a guest who logs in for a shared live room gets there, to the credit of the friend', async ({
  page,
}) => {
  await page.goto('/?os=ios#/sp-live/live-room/app?liveId=9001&sId=6022')
  // The request may be sent during the login, so the wait starts before it. The `sId` of the link
  // must come back as `userId`.
  const credit = page.waitForRequest(/click_shares_live/)
  await logIn(page, '10000006021')
  expect((await credit).postData()).toContain('userId=6022')
  await expect(page).toHaveURL(/live-control/)
})

test('a logout also ends the login of another tab', async ({ page, context }) => {
  const user = await callSandbox(page, 'log-in', { uid: 6022 })
  // Local storage belongs to an origin, so a page of the same origin is opened before the login is
  // written.
  await page.goto('/sandbox')
  await page.evaluate((user) => localStorage.setItem('myUserInfo', JSON.stringify(user)), user)
  const other = await context.newPage()
  await other.goto(`/?os=ios${home}&whichPage=mineRef`)
  await expect(other.getByText('林木')).toBeVisible()

  await page.goto('/?os=ios#/sp-user/user/setting')
  await topPage(page).getByText('退出登录').tap()
  await page.getByRole('alertdialog').getByRole('button').last().tap()

  // Nothing has reloaded or touched the other tab, so it must learn of the logout by itself.
  await expect(other.getByText('林木')).toHaveCount(0)
  await tab(other, '我的').tap()
  await expect(other).toHaveURL(/user\/login/)
  expect(await storedUser(page)).toBe('{}')
})

test('from the address bar, only own web pages open without a title bar', async ({ page }) => {
  const foreign = 'https://foreign.test/'
  // Answers the foreign address locally, so the test needs no outside server.
  await page.route(foreign, (route) => route.fulfill({ body: 'foreign' }))
  const bar = topPage(page).locator('.title-bar')
  const frame = topPage(page).locator('iframe')

  await page.goto(`/?os=ios${headless(foreign)}`)
  await expect(frame).toHaveAttribute('src', foreign)
  await expect(bar).toBeVisible()

  await typeAddress(page, headless('/web/zhuanti/demo/'))
  // An own page is loaded with a `u` parameter added, while the foreign address above must arrive
  // unchanged.
  await expect(frame).toHaveAttribute('src', /demo\/\?u=/)
  await expect(bar).toHaveCount(0)

  await typeAddress(page, headless(foreign))
  await expect(frame).toHaveAttribute('src', foreign)
  await expect(bar).toBeVisible()

  // The app itself may open any address without the bar, and a reload keeps that page.
  const modules = await appModules(page)
  // `push` takes a path without the leading `#`, which `slice(1)` removes.
  await modules.evaluate(({ push }, address) => push(address), headless(foreign).slice(1))
  await expect(page).toHaveURL(/headlessWebview/)
  await page.reload()
  await expect(frame).toHaveAttribute('src', foreign)
  await expect(bar).toHaveCount(0)
})
