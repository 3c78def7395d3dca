/*
 * Passes a coupon from one account to another and spends it there. The giver's page and the
 * friend's page stay open side by side: the gift has to be sent before the friend opens it, and
 * the order has to exist before either coupon list can show the outcome.
 */
import { button, dialog, expect, openAsFriend, test, topPage } from './support'
import type { Page } from './support'

/**
 * Matches by contained text, so several coupons of one name all match. The giver's list is
 * therefore narrowed with first().
 */
const card = (page: Page, name: string) => topPage(page).locator('.coupon-card', { hasText: name })

test('a friend receives a given coupon and orders with it', async ({ page }) => {
  await page.goto('/?os=ios&as=6022#/sp-user/user/coupon')
  await card(page, '会员月度礼券').first().getByText('转赠他人').tap()
  await button(page, '3天').tap()
  await button(page, '立即赠送').tap()
  await button(page, '发送').tap()
  await page.goBack()
  await expect(card(page, '会员月度礼券').first()).toContainText('转赠中')

  const friend = await openAsFriend(page, '小满')
  await button(friend, '立即领取').tap()
  await button(friend, '立即查看').tap()
  await expect(card(friend, '会员月度礼券')).toContainText('立即使用')

  await friend.goto('/?as=6021#/pages/order/confirm?isBuyNow=1&goodIds=1407&skuId=140701&nums=1')
  await expect(button(friend, /^优惠券/)).toContainText('-￥12.00')
  await button(friend, /^优惠券/).tap()
  await expect(dialog(friend).getByRole('button', { pressed: true })).toHaveAccessibleName(
    '会员月度礼券',
  )
  await button(friend, '关闭').tap()
  // The response is awaited before the next goto, because leaving the page could cut off the
  // request that creates the order.
  const ordering = friend.waitForResponse(/order\/trade\/create/)
  await button(friend, '提交订单').tap()
  await ordering
  await friend.goto('/?as=6021&os=ios#/sp-user/user/coupon?tab=1')
  await expect(card(friend, '会员月度礼券')).toContainText('关联订单号')

  // The parameters stand in another order than in the first address. That makes it a different
  // URL, so the document is loaded again instead of just changing its hash.
  await page.goto('/?as=6022&os=ios#/sp-user/user/coupon?tab=2')
  await button(page, '会员月度礼券').tap()
  await expect(topPage(page).locator('.give-receiver')).toContainText('小满')
})
