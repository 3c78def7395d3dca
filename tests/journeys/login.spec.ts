/*
 * Tests logging in with a phone number and what happens around it: a restart, a login that is
 * called off, and one that expires. The tests start logged out at the home page and reach the
 * login by tapping a tab. The expiry is brought about from the sandbox's panel, in the entry with
 * the same phone number.
 */
import { button, expect, field, logIn, openPanel, readSmsCode, tab, test } from './support'
import type { Page } from './support'

const phone = '10000006021'
const name = '小满'
const home = '#/pages/index/index?hideAdvertising=1'

/** A popup may lie over the home page at any time. */
test.beforeEach(({ page }) =>
  page.addLocatorHandler(page.getByRole('button', { name: '关闭' }), (close) => close.click()),
)

async function logInByCode(page: Page) {
  await page.getByText('使用手机号登录').click()
  await page.getByText('短信验证登录').click()
  await field(page, '请输入手机号').fill(phone)
  await page.getByText('获取验证码').click()
  await expect(page.getByText('发送成功，请注意查收')).toBeVisible()

  // The code is read after the message that it was sent, as there may be none before.
  await field(page, '请输入验证码').fill(await readSmsCode(page, phone))
  await page.getByRole('checkbox').check()
  await button(page, '登录').click()
}

test('a login by SMS code survives a restart', async ({ page }) => {
  await page.goto(`/?os=android${home}`)
  await button(page, '同意').click()
  await tab(page, '我的').click()
  await expect(page).toHaveURL(/user\/login/)

  await logInByCode(page)
  await tab(page, '我的').click()
  await expect(page.getByText(name)).toBeVisible()

  await page.goto(`/?os=android${home}`)
  // Going to an address that differs in its hash alone doesn't load the document again, so the
  // reload makes the restart certain.
  await page.reload()
  await tab(page, '我的').click()
  await expect(page.getByText(name)).toBeVisible()
})

test('a cancelled login is not asked for again until the next tap', async ({ page }) => {
  await page.goto(`/?os=ios${home}`)
  await tab(page, '我的').click()
  await expect(page).toHaveURL(/user\/login/)
  await page.goBack()
  await expect(page.getByText('用户昵称', { exact: true }).last()).toBeVisible()
  await expect(page).toHaveURL(/pages\/index\/index/)

  // This tab opens without a login, and the address stays that of the home page.
  await tab(page, '互动').click()
  await expect(page.getByRole('heading', { name: '互动中心' })).toBeVisible()
  await expect(page).toHaveURL(/pages\/index\/index/)
  // Each of these taps asks for the login anew, although the one before was cancelled.
  for (const label of ['购物车', '首页']) {
    await tab(page, label).click()
    await expect(page).toHaveURL(/user\/login/)
    await page.goBack()
    await expect(tab(page, label)).toBeVisible()
  }
})

test('an expired login asks once and its login page cannot be left', async ({ page }) => {
  await page.goto(`/?os=ios${home}`)
  await tab(page, '我的').click()
  await logIn(page, phone)
  await tab(page, '我的').click()
  await expect(page.getByText(name)).toBeVisible()

  const panel = await openPanel(page)
  const account = panel.locator('#accounts li').filter({ hasText: phone })
  await account.getByText('令登录过期').click()
  await tab(page, '互动').click()
  await tab(page, '我的').click()
  // Two tabs were tapped with the expired login, yet one message may show.
  await expect(page.getByText('登录已过期，请重新登录')).toHaveCount(1)
  await page.getByText('去登录').click()
  await expect(page).toHaveURL(/user\/login/)

  await page.goBack()
  // Gives the page time to leave, or the checks below could pass before the step back has had its
  // effect.
  await page.waitForTimeout(300)
  await expect(page).toHaveURL(/user\/login/)
  await expect(page.getByText('使用手机号登录')).toBeVisible()
})
