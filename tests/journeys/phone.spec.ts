import { expect, test } from '@playwright/test'
import type { Page } from '@playwright/test'

const phone = '10000006099'
const safety = '/?os=ios&as=6024#/sp-user/user/safe'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const row = (page: Page, label: string) => page.getByRole('button', { name: label })

/** Asks for a code and types what the phone then shows. */
async function proveWithCode(page: Page, hint: string) {
  await button(page, '获取验证码').click()
  await expect(page.getByText('发送成功，请注意查收')).toBeVisible()
  const panel = await page.context().newPage()
  await panel.goto('/sandbox')
  const message = panel.locator('#messages li').filter({ hasText: phone }).first()
  const code = /\d{6}/.exec((await message.innerText()).replaceAll(phone, ''))![0]
  await panel.close()
  await page.getByPlaceholder(hint).fill(code)
}

async function setPayPassword(page: Page, password: string) {
  await page.getByLabel('新密码').fill(password)
  await page.getByLabel('再次确认').fill(password)
  await button(page, '提交').click()
}

test('bind a phone, set a pay password, and forget it', async ({ page }) => {
  await page.goto(safety)
  await row(page, '手机号码').click()
  await page.getByPlaceholder('请输入手机号码').fill(phone)
  await proveWithCode(page, '请输入验证码')
  await button(page, '确定').click()
  await expect(page.getByText('绑定成功')).toBeVisible()
  await expect(row(page, '手机号码')).toContainText(phone)

  await row(page, '支付密码').click()
  await setPayPassword(page, '602400')
  await expect(page.getByText('设置成功')).toBeVisible()
  await expect(row(page, '支付密码')).toContainText('已设置')

  await row(page, '支付密码').click()
  await button(page, '忘记密码').click()
  await proveWithCode(page, '请输入验证码')
  await button(page, '下一步').click()
  await setPayPassword(page, '602401')
  await expect(page.getByText('修改成功')).toBeVisible()
  await expect(page).toHaveURL(/user\/safe/)

  await page.goto('/sandbox')
  await expect(page.locator('#accounts li').filter({ hasText: phone })).toContainText('602401')
})
