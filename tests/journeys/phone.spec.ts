/*
 * Walks the account safety page through three linked steps: a phone is bound, a pay password is
 * set, and that password is replaced by way of an SMS code. The code for the reset is read for the
 * number bound in the first step, so the steps can't be reordered. The last check leaves the app
 * and reads the account from the sandbox page.
 */
import { button, expect, field, readSmsCode, test } from './support'
import type { Page } from './support'

const phone = '10000006099'
const safety = '/?os=ios&as=6024#/sp-user/user/safe'

const row = (page: Page, label: string) => page.getByRole('button', { name: label })

/** Requests an SMS code and types it in. */
async function enterSmsCode(page: Page) {
  await button(page, '获取验证码').click()
  await expect(page.getByText('发送成功，请注意查收')).toBeVisible()
  // The code is looked up only after the success message has shown, since reading earlier could
  // find none for this request.
  await field(page, '请输入验证码').fill(await readSmsCode(page, phone))
}

async function setPayPassword(page: Page, password: string) {
  await page.getByLabel('新密码').fill(password)
  await page.getByLabel('再次确认').fill(password)
  await button(page, '提交').click()
}

test('bind a phone, set a pay password, and reset it by SMS code', async ({ page }) => {
  await page.goto(safety)
  await row(page, '手机号码').click()
  await field(page, '请输入手机号码').fill(phone)
  await enterSmsCode(page)
  await button(page, '确定').click()
  await expect(page.getByText('绑定成功')).toBeVisible()
  await expect(row(page, '手机号码')).toContainText(phone)

  await row(page, '支付密码').click()
  await setPayPassword(page, '602400')
  await expect(page.getByText('设置成功')).toBeVisible()
  await expect(row(page, '支付密码')).toContainText('已设置')

  await row(page, '支付密码').click()
  await button(page, '忘记密码').click()
  await enterSmsCode(page)
  await button(page, '下一步').click()
  await setPayPassword(page, '602401')
  await expect(page.getByText('修改成功')).toBeVisible()
  await expect(page).toHaveURL(/user\/safe/)

  await page.goto('/sandbox')
  // 602401 differs from the first password 602400 in its last digit, so this match shows that the
  // reset was stored.
  await expect(page.locator('#accounts li').filter({ hasText: phone })).toContainText('602401')
})
