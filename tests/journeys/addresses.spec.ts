/*
 * Follows one address from a pasted line of text through an edit until it is the default,
 * returning to the list after each save.
 */
import { button, expect, field, test, topPage } from './support'

test('a pasted address is added, edited and made the default', async ({ page }) => {
  await page.goto('/?os=ios&as=6022#/sp-user/address/list')
  await button(page, '新增地址').tap()
  await page.getByRole('button', { name: '智能识别' }).tap()
  // The text lacks 省 and 市 and has spaces in the phone number. The list must show the full region
  // and `10000008866`.
  await page.getByLabel('整段地址').fill('湖南长沙岳麓区麓山南路36号 沈青 100 0000 8866')
  await button(page, '识别').tap()
  await expect(field(page, '请输入姓名')).toHaveValue('沈青')
  await button(page, '保存').tap()
  await expect(page).toHaveURL(/address\/list/)

  const entries = topPage(page).locator('.address-entry')
  // The phone number stays the same through the edit, and a locator searches anew on each use, so
  // `entry` still finds the address after it has changed or moved.
  const entry = entries.filter({ hasText: '10000008866' })
  await expect(entry).toContainText('湖南省长沙市岳麓区麓山南路36号')
  await entry.getByLabel('编辑').tap()
  await page.getByRole('button', { name: '所在区域' }).tap()
  await page.getByRole('button', { name: '天心区' }).tap()
  await button(page, '确定').tap()
  await page.getByLabel('详细地址').fill('书院路 9 号')
  await button(page, '保存').tap()
  await expect(page).toHaveURL(/address\/list/)
  await expect(entry).toContainText('湖南省长沙市天心区书院路 9 号')

  await button(page, '管理').tap()
  await entry.getByRole('checkbox', { name: '默认地址' }).tap()
  await expect(entries.first()).toContainText('沈青')
  // The exact match leaves out longer labels such as 默认地址. A count of one shows that the former
  // default has lost its mark.
  await expect(entries.getByText('默认', { exact: true })).toHaveCount(1)
})
