import { appModules, button, callSandbox, expect, field, tab, test, topPage } from './support'
import type { Page } from './support'

const home = '#/pages/index/index?hideAdvertising=1'
const product = '#/pages/product/detail?productId=1001'
const headless = (url: string) =>
  `#/pages/richText/headlessWebview?url=${encodeURIComponent(url)}&notNeedLogin=1`

const typeAddress = (page: Page, hash: string) =>
  page.evaluate((hash) => (location.hash = hash), hash)

const storedUser = (page: Page) => page.evaluate(() => localStorage.getItem('myUserInfo'))

test('after the back key on the expiry dialog, buying asks for a login', async ({ page }) => {
  await page.goto(`/?os=ios&as=6022${home}`)
  await page.waitForLoadState('networkidle')
  await callSandbox(page, 'expire-login', { uid: 6022 })
  await typeAddress(page, product)
  await expect(page.getByText('登录已过期，请重新登录')).toBeVisible()
  await page.goBack()
  await expect.poll(() => storedUser(page)).toBe('{}')

  await button(page, '立即抢购').tap()
  await expect(page).toHaveURL(/user\/login/)
})

test('a page opened over the login page gets a login', async ({ page }) => {
  await page.goto(`/?os=ios${home}`)
  await tab(page, '我的').tap()
  await expect(topPage(page).getByText('使用手机号登录')).toBeVisible()
  await typeAddress(page, '#/sp-user/user/safe')
  await expect(page.locator('.user-login')).toHaveCount(2)

  await button(page, '使用手机号登录').tap()
  await field(page, '请输入手机号/用户名').fill('10000006022')
  await field(page, '请输入密码').fill('qov123456')
  await topPage(page).getByRole('checkbox').check()
  await button(page, '登录').tap()
  await expect(tab(page, '我的')).toBeVisible()
  await expect(page.locator('.user-login')).toHaveCount(0)
})

test('a logout also ends the login of another tab', async ({ page, context }) => {
  const user = await callSandbox(page, 'log-in', { uid: 6022 })
  await page.goto('/sandbox')
  await page.evaluate((user) => localStorage.setItem('myUserInfo', JSON.stringify(user)), user)
  const other = await context.newPage()
  await other.goto(`/?os=ios${home}&whichPage=mineRef`)
  await expect(other.getByText('林木')).toBeVisible()

  await page.goto('/?os=ios#/sp-user/user/setting')
  await topPage(page).getByText('退出登录').tap()
  await page.getByRole('alertdialog').getByRole('button').last().tap()

  await expect(other.getByText('林木')).toHaveCount(0)
  await tab(other, '我的').tap()
  await expect(other).toHaveURL(/user\/login/)
  expect(await storedUser(page)).toBe('{}')
})

test('from the address bar, only own web pages open without a title bar', async ({ page }) => {
  const foreign = 'https://foreign.test/'
  await page.route(foreign, (route) => route.fulfill({ body: 'foreign' }))
  const bar = topPage(page).locator('.title-bar')
  const frame = topPage(page).locator('iframe')

  await page.goto(`/?os=ios${headless(foreign)}`)
  await expect(frame).toHaveAttribute('src', foreign)
  await expect(bar).toBeVisible()

  await typeAddress(page, headless('/web/zhuanti/demo/'))
  await expect(frame).toHaveAttribute('src', /demo\/\?u=/)
  await expect(bar).toHaveCount(0)

  await typeAddress(page, headless(foreign))
  await expect(frame).toHaveAttribute('src', foreign)
  await expect(bar).toBeVisible()

  // The app itself may open any address without the bar, and a reload keeps that page.
  const modules = await appModules(page)
  await modules.evaluate(({ push }, address) => push(address), headless(foreign).slice(1))
  await expect(page).toHaveURL(/headlessWebview/)
  await page.reload()
  await expect(frame).toHaveAttribute('src', foreign)
  await expect(bar).toHaveCount(0)
})
