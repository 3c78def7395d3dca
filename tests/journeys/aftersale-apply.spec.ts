import { button, expect, test } from './support'

test('applies for a refusal, after confirming the notice of the precheck', async ({ page }) => {
  await page.goto('/?os=ios&as=6022#/sp-order/aftersale/apply?orderNo=Q60228996')
  await page.getByRole('button', { name: /^拒收/ }).tap()
  await page.getByLabel('需退款').tap()
  await page.getByRole('button', { name: /申请原因/ }).tap()
  await button(page, '不喜欢/不想要').tap()
  await button(page, '提交').tap()
  await button(page, '确认申请').tap()
  await expect(page.getByText('提交成功')).toBeVisible()
})

test('pays a failed freight subsidy once the account is corrected', async ({ page }) => {
  await page.goto('/?os=ios&as=6020#/sp-user/user/refundworry?orderNo=Q60208996')
  await page.getByRole('button', { name: /支付宝账号/ }).tap()
  await page.getByPlaceholder('请填写支付宝账号绑定的姓名').fill('林小满')
  await page.getByPlaceholder('请填写提现的支付宝账号').fill('10000006020')
  await button(page, '确定').tap()
  await expect(page.getByText('已补贴至您的支付宝账号 10000006020')).toBeVisible()
})
