/*
 * Takes one refund from waiting for the merchant to paid and rated, with sandbox calls in the
 * merchant's place.
 */
import { button, callSandbox, expect, test, topPage } from './support'

test('a refund is followed from the list to its wallet bill, and rated', async ({ page }) => {
  const saleNo = 'S70000021'
  await page.goto('/?os=ios&as=6022#/pages/order/list?state=80')
  const card = page.locator('.aftersale-order-item').filter({ hasText: saleNo })
  await expect(card).toContainText('仅退款-待商家处理')

  // The list is already open when the sale moves on, so the detail page has to show a state that
  // the list has not.
  await callSandbox(page, 'accept-sale', { saleNo })
  await callSandbox(page, 'complete-sale', { saleNo })
  await card.getByRole('button', { name: '查看详情' }).tap()
  await button(page, /^\s*已退款/).tap()
  await expect(topPage(page)).toContainText('Q60228994')
  await page.goBack()

  await button(page, '订单评价').tap()
  const choices = { 收到商品情况: '质量很好', 发货快递情况: '发货很快', 售后服务情况: '处理及时' }
  for (const [title, label] of Object.entries(choices)) {
    // The name joins the title and the stars, as in `收到商品情况3星`.
    await button(page, `${title}3星`).tap()
    await button(page, label).tap()
  }
  await button(page, '提交').tap()
  await expect(card.last()).toContainText('退款成功')

  await card.last().getByRole('button', { name: '订单评价' }).tap()
  // A rating that was sent can be opened again but not changed: the choice is still pressed and
  // there is no submit button.
  await expect(button(page, '处理及时')).toHaveAttribute('aria-pressed', 'true')
  await expect(button(page, '提交')).toHaveCount(0)
})
