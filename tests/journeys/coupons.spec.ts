import { button, expect, openAsFriend, test, topPage } from './support'
import type { Page } from './support'

const card = (page: Page, name: string) => topPage(page).locator('.coupon-card', { hasText: name })

test('a friend receives a given coupon, and its giver sees who', async ({ page }) => {
  await page.goto('/?os=ios&as=6022#/sp-user/user/coupon')
  await card(page, '会员月度礼券').first().getByText('转赠他人').tap()
  await button(page, '3天').tap()
  await button(page, '立即赠送').tap()
  await button(page, '发送').tap()

  const friend = await openAsFriend(page, '小满')
  await button(friend, '立即领取').tap()
  await button(friend, '立即查看').tap()
  await expect(card(friend, '会员月度礼券')).toContainText('立即使用')

  await page.goto('/?as=6022&os=ios#/sp-user/user/coupon?tab=2')
  await button(page, '会员月度礼券').tap()
  await expect(topPage(page).locator('.give-receiver')).toContainText('小满')
})
