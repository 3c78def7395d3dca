/*
 * Follows shared goods from one user to another, first from the cart and then from a page where
 * goods are picked for sharing. The sender ticks goods and sends a card; `openAsFriend` opens the
 * newest card in another tab of the same browser context, so both users meet in one sandbox world.
 * From then on the checks look at the friend's tab, up to the cart or the order page.
 */
import { button, cartLine, expect, field, openAsFriend, test, topPage } from './support'
import type { Page } from './support'

const [cups, serum] = ['手作陶瓷咖啡杯碟', '修护精华液 30ml']
const cart = '/pages/index/index?whichPage=cartRef&hideAdvertising=1'

async function sendToFriend(page: Page) {
  await button(page, '分享给好友').tap()
  await button(page, '发送').tap()
}

test('what one user shares, another one buys', async ({ page }) => {
  await page.goto(`/?os=ios&as=6022#${cart}`)
  for (const title of [cups, serum]) await cartLine(page, title).getByRole('checkbox').first().tap()
  await button(page, '分享').tap()
  await sendToFriend(page)

  const friend = await openAsFriend(page, '小满')
  await expect(topPage(friend)).toContainText('林木分享给你2件商品')
  await button(friend, '一键加购').tap()
  for (const title of [cups, serum]) {
    await expect(cartLine(friend, title)).toContainText('1位好友为您分享')
  }
  await cartLine(friend, cups).getByRole('checkbox').first().tap()
  await expect(topPage(friend)).toContainText('￥158.00')
  await button(friend, '结算').tap()
  await expect(friend).toHaveURL(/order\/confirm$/)
})

test('a friend sees which of the shared goods are no longer sold', async ({ page }) => {
  await page.goto('/?os=ios&as=6022#/sp-marketing/share-cart/order')
  // The four fare differently with the friend: two can be added, one fails, and one fails because
  // its activity is over.
  for (const name of ['轻盈通勤小包', cups, '首版复刻', '亲子两条装']) {
    await page.getByRole('checkbox', { name }).first().tap()
  }
  await button(page, '分享给好友(4)').tap()
  await field(page, '请输入').fill('都是我的心头好')
  await button(page, '分享').tap()
  await sendToFriend(page)

  const friend = await openAsFriend(page, '青禾')
  const card = (title: string) => friend.locator('.shared-goods').filter({ hasText: title })
  await expect(friend.getByText('1件商品已下架')).toBeVisible()
  await button(friend, '一键加购').tap()
  await expect(card(cups)).toContainText('加购成功')
  await expect(card('首版复刻')).toContainText('加购失败')
  await expect(card('亲子两条装')).toContainText('活动已结束加购失败')
  await button(friend, '购物车').tap()
  await expect(cartLine(friend, cups)).toBeVisible()
  // Four shared goods less two failures leave two lines, so a failed one must not slip into the
  // cart.
  await expect(topPage(friend).locator('.sku-cart')).toHaveCount(2)
})
