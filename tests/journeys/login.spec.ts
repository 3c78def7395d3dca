import { expect, test } from '@playwright/test'
import type { Page } from '@playwright/test'

const phone = '10000006021'
const name = '小满'
const home = '#/pages/index/index?hideAdvertising=1'

const tab = (page: Page, label: string) => page.getByRole('button', { name: label, exact: true })
const field = (page: Page, hint: string) => page.getByPlaceholder(hint)

/** A popup may lie over the home page at any time. */
test.beforeEach(({ page }) =>
  page.addLocatorHandler(page.getByRole('button', { name: '关闭' }), (close) => close.click()),
)

async function openPanel(page: Page) {
  const panel = await page.context().newPage()
  await panel.goto('/sandbox')
  return panel
}

async function logInByCode(page: Page) {
  const panel = await openPanel(page)
  await page.getByText('使用手机号登录').click()
  await page.getByText('短信验证登录').click()
  await field(page, '请输入手机号').fill(phone)
  await page.getByText('获取验证码').click()
  await expect(page.getByText('发送成功，请注意查收')).toBeVisible()

  const message = panel.locator('#messages li').filter({ hasText: phone }).first()
  const code = /\d{6}/.exec((await message.innerText()).replaceAll(phone, ''))![0]
  await panel.close()
  await field(page, '请输入验证码').fill(code)
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await expect(page).toHaveURL(/pages\/index\/index/)
}

test('log in by a texted code, and still be there after a restart', async ({ page }) => {
  await page.goto(`/?os=android${home}`)
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await tab(page, '我的').click()
  await expect(page).toHaveURL(/user\/login/)

  await logInByCode(page)
  await tab(page, '我的').click()
  await expect(page.getByText(name)).toBeVisible()

  await page.goto(`/?os=android${home}`)
  await page.reload()
  await tab(page, '我的').click()
  await expect(page.getByText(name)).toBeVisible()
})

test('a login given up stays given up until the next tap', async ({ page }) => {
  await page.goto(`/?os=ios${home}`)
  await tab(page, '我的').click()
  await expect(page).toHaveURL(/user\/login/)
  await page.goBack()
  await expect(page.getByText('登录', { exact: true }).last()).toBeVisible()
  await expect(page).toHaveURL(/pages\/index\/index/)

  await tab(page, '互动').click()
  await expect(page.getByRole('heading', { name: '互动中心' })).toBeVisible()
  await expect(page).toHaveURL(/pages\/index\/index/)
  for (const label of ['购物车', '首页']) {
    await tab(page, label).click()
    await expect(page).toHaveURL(/user\/login/)
    await page.goBack()
    await expect(tab(page, label)).toBeVisible()
  }
})

test('an expired login asks once and cannot be walked around', async ({ page }) => {
  await page.goto(`/?os=ios${home}`)
  await tab(page, '我的').click()
  await page.getByText('使用手机号登录').click()
  await field(page, '请输入手机号/用户名').fill(phone)
  await field(page, '请输入密码').fill('qov123456')
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await tab(page, '我的').click()
  await expect(page.getByText(name)).toBeVisible()

  const panel = await openPanel(page)
  const account = panel.locator('#accounts li').filter({ hasText: phone })
  await account.getByText('令登录过期').click()
  await tab(page, '互动').click()
  await tab(page, '我的').click()
  await expect(page.getByText('登录已过期，请重新登录')).toHaveCount(1)
  await page.getByText('去登录').click()
  await expect(page).toHaveURL(/user\/login/)

  await page.goBack()
  await page.waitForTimeout(300)
  await expect(page).toHaveURL(/user\/login/)
  await expect(page.getByText('使用手机号登录')).toBeVisible()
})
