/*
 * Tests the order list of one user: cancelling and restoring, paying several orders together,
 * ordering while the list is open, searching and postponing. The helpers find an order's card by a
 * text in it and look at the top page, because pages below stay in the document and may show the
 * same order. The counts expected here rely on the user's six unpaid orders at the start of a
 * test.
 */
import { button, checkbox, dialog, expect, field, test, topPage } from './support'
import type { Page } from './support'

const card = (page: Page, text: string) => topPage(page).locator('.order-item', { hasText: text })
const action = (page: Page, text: string, name: string) =>
  card(page, text).getByRole('button', { name })
const stateTab = (page: Page, name: string) => topPage(page).getByRole('tab', { name })

test('cancels an order, deletes it and gets it back from the recycle bin', async ({ page }) => {
  const orderNo = 'Q60229000'
  await page.goto('/?os=ios&as=6022#/pages/order/list?state=0')
  // The number on the tab must fall from 6 to 5 with the cancellation.
  await expect(stateTab(page, '待付款')).toHaveText(/6/)
  await action(page, orderNo, '取消订单').tap()
  await button(page, '不想买了').tap()
  await expect(card(page, orderNo)).toHaveCount(0)
  await expect(stateTab(page, '待付款')).toHaveText(/5/)

  await stateTab(page, '全部').tap()
  await action(page, orderNo, '删除订单').tap()
  // Without exact, the name would also match longer ones that contain it.
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await expect(card(page, orderNo)).toHaveCount(0)

  await button(page, '回收站').tap()
  await action(page, orderNo, '恢复订单').tap()
  await expect(card(page, orderNo)).toHaveCount(0)
  await page.goBack()
  // Restoring undoes the deletion but not the cancellation.
  await expect(card(page, orderNo)).toContainText('已取消')
})

test('takes several orders to the cashier at once', async ({ page }) => {
  await page.goto('/?os=ios&as=6022#/pages/order/list?state=0')
  await checkbox(page, '全选').tap()
  await button(page, '合并支付').tap()
  // Selecting all includes an order paid with points, which can't be paid with others. Taking its
  // mark away lets the rest go on.
  await expect(page.getByText('积分订单不支持合并支付')).toBeVisible()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await card(page, '积分换购').getByLabel('选择订单').tap()
  await page.waitForTimeout(1000) // the button ignores a second tap for this long
  await button(page, '合并支付').tap()
  await expect(page).toHaveURL(/pages\/order\/pay/)
})

test('opens an order by the name of its product, and lists what is ordered meanwhile', async ({
  page,
}) => {
  const home = '/?os=ios&as=6022'
  await page.goto(`${home}#/pages/order/list?state=0`)
  await topPage(page).getByText('新月手拎牛皮包').tap()
  await expect(page).toHaveURL(/order\/detail/)

  await page.goto(`${home}#/pages/order/confirm?isBuyNow=1&skuId=140701&nums=1`)
  await button(page, '提交订单').tap()
  await expect(page).toHaveURL(/order\/pay/)
  // The first step back from the cashier leads to the order opened earlier, not to the
  // confirmation, and the second to the list below it.
  for (const place of [/order\/detail/, /order\/list/]) {
    await page.goBack()
    await expect(page).toHaveURL(place)
  }
  // The list was opened before the seventh order was placed, and must show it on the return.
  await expect(stateTab(page, '待付款')).toHaveText(/7/)
  await expect(topPage(page).locator('.order-item')).toHaveCount(7)
})

test('finds an order and postpones its delivery', async ({ page }) => {
  const orderNo = 'Q60228999'
  await page.goto('/?os=ios&as=6022#/pages/order/list')
  // The label asks for a recipient's name or phone number, but the field finds order numbers too.
  await field(page, '输入收件人姓名或手机号').fill(orderNo)
  await page.keyboard.press('Enter')
  await expect(topPage(page).locator('.order-item')).toHaveCount(1)
  await action(page, orderNo, '可以选择发货日期').tap()
  await dialog(page).getByRole('button', { name: '确定' }).tap()
  await expect(card(page, orderNo)).toContainText(/将于 .* 安排发货/)
  // With the first dialog gone, the check at the end can't be met by it.
  await expect(dialog(page)).toHaveCount(0)

  await action(page, orderNo, '更多').tap()
  await page.getByRole('menuitem', { name: '催发货' }).tap()
  await expect(dialog(page)).toContainText('已告知商家尽快安排发货')
})
