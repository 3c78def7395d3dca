/*
 * Sends after-sale requests of several kinds and checks the questions that the app puts before it
 * accepts them. Each test opens the form directly, with its order number in the address, and each
 * uses an order of its own, so none depends on what another has submitted. Apart from the freight
 * subsidy, all end with the message 提交成功.
 */
import { button, expect, test } from './support'

test('applies for a refusal, after confirming the notice of the precheck', async ({ page }) => {
  await page.goto('/?os=ios&as=6022#/sp-order/aftersale/apply?orderNo=Q60228996')
  // The pattern is tied to the start alone, since the button's name may go on after these words.
  await page.getByRole('button', { name: /^拒收/ }).tap()
  await page.getByLabel('需退款').tap()
  await page.getByRole('button', { name: /申请原因/ }).tap()
  await button(page, '不喜欢/不想要').tap()
  await button(page, '提交').tap()
  // The first tap on submit just brings up the notice. The request goes through after this
  // confirmation.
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

test('asks for the SKU of an exchange, then warns of low stock and lists the terms', async ({
  page,
}) => {
  await page.goto('/?os=ios&as=6022#/sp-order/aftersale/apply?orderNo=Q60228995')
  await page.getByRole('button', { name: /^我要换货/ }).tap()
  await page.getByText('请点击按钮选择您要换货的规格').tap()
  await page.getByRole('button', { name: /申请原因/ }).tap()
  await button(page, '尺码/款式不合适').tap()
  await button(page, '提交').tap()
  // One tap on submit leads through three confirmations, each with its own button: 确定, 继续提交 and
  // 同意并提交.
  await button(page, '确定').tap()
  await button(page, '继续提交').tap()
  await button(page, '同意并提交').tap()
  await expect(page.getByText('提交成功')).toBeVisible()
})

test('sends an edited request only after a change', async ({ page }) => {
  // `saleNo` names the request that is being edited. The form opens filled in, so submit stays
  // disabled until something differs.
  const query = 'orderNo=Q60208999&saleNo=S70000004&reApply=1'
  await page.goto(`/?os=ios&as=6020#/sp-order/aftersale/apply?${query}`)
  await expect(button(page, '提交')).toBeDisabled()
  await page.getByPlaceholder('商品问题描述').fill('颜色不合适')
  await button(page, '提交').tap()
  await expect(page.getByText('提交成功')).toBeVisible()
})

test('keeps the fixed reason of a refund before shipment', async ({ page }) => {
  // The reason comes with the address, and the test submits without choosing one. Whether the
  // goods arrived is preset to 未收到 but can still be changed.
  const query = 'orderNo=Q60228998&action=5&reason=未发货'
  await page.goto(`/?os=ios&as=6022#/sp-order/aftersale/apply?${query}`)
  await expect(page.getByLabel('未收到')).toBeChecked()
  await page.getByLabel('已收到').tap()
  await button(page, '提交').tap()
  await expect(page.getByText('提交成功')).toBeVisible()
})

test('asks about the lottery, the puzzle and the goods’ seal before a return', async ({ page }) => {
  await page.goto('/?os=ios&as=6020#/sp-order/aftersale/apply?orderNo=Q60208992')
  // The questions come at different moments: the lottery as soon as this kind is chosen, the
  // puzzle after submit, and the seal once the puzzle is confirmed.
  await button(page, /^我要退货退款/).tap()
  await expect(page.getByText('抽奖机会将失效')).toBeVisible()
  await button(page, '确认').tap()
  await button(page, /申请原因/).tap()
  await button(page, '不喜欢/不想要').tap()
  await button(page, '提交').tap()
  await expect(page.getByText('申请退款会影响您的拼图')).toBeVisible()
  await button(page, '确认').tap()
  await expect(page.getByText('请确认塑封完好')).toBeVisible()
  await button(page, '继续提交').tap()
  await expect(page.getByText('提交成功')).toBeVisible()
})
