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
