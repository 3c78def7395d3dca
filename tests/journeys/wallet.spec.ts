/*
 * Withdraws money twice, once through each channel, then lets one payout fail in the sandbox's
 * panel and looks for both in the records. Both withdrawals end in `confirmWithPassword`, which
 * needs the amount to be filled in already.
 */
import { button, expect, field, openPanel, test, topPage, typePassword } from './support'
import type { Page } from './support'

async function confirmWithPassword(page: Page) {
  // A button ignores a second tap within a second, and a fast machine is back that soon.
  await expect(async () => {
    // The key 6 shows whether the keypad is up; a retry taps again only if it isn't.
    if (!(await button(page, '6').isVisible())) await button(page, '确认转入').tap()
    await expect(button(page, '6')).toBeVisible({ timeout: 3000 })
  }).toPass()
  await typePassword(page, '602200')
}

test('withdraws compensation through both channels, and finds the records', async ({ page }) => {
  await page.goto('/?os=ios&as=6022#/sp-user/wallet/index?currentTab=1')
  await button(page, '申请提现').tap()
  // Typed key by key, as a user would. The third decimal is dropped: the record below shows 12.34.
  await field(page, '请输入提现金额').pressSequentially('12.345')
  await confirmWithPassword(page)
  await button(page, '确认收款').tap()
  await expect(page.getByText('提现申请已提交')).toBeVisible()
  await expect(topPage(page)).toContainText('可提现金额:￥286.16')

  await topPage(page).getByText('微信零钱').first().tap()
  await page.getByRole('radio', { name: '支付宝' }).tap()
  await field(page, '请输入提现金额').fill('20')
  await field(page, '请填写支付宝账号绑定的姓名').fill('林木')
  // The `&` must come through whole, as the record's page shows at the end.
  await field(page, '请填写提现的支付宝账号').fill('lin&mu@example.com')
  await confirmWithPassword(page)
  await button(page, '完成').tap()
  await expect(topPage(page)).toContainText('￥316.16')
  await expect(topPage(page)).toContainText('申请中金额：￥50.00')

  const panel = await openPanel(page)
  await panel.getByRole('button', { name: '打款失败' }).first().click()
  // Two payouts were waiting, one from each channel, so failing one leaves one.
  await expect(panel.getByRole('button', { name: '打款失败' })).toHaveCount(1)

  await button(page, '提现记录').tap()
  const rows = topPage(page).locator('.wallet-entry-row')
  await expect(rows.nth(1)).toContainText('微信提现-12.34')
  // The newest record comes first, so this is the second withdrawal.
  await rows.first().tap()
  await expect(topPage(page)).toContainText('到账失败')
  await expect(topPage(page)).toContainText('lin&mu@example.com')
})
