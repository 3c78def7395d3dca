import { expect, test } from '@playwright/test'
import type { Page } from '@playwright/test'

const [cups, serum] = ['手作陶瓷咖啡杯碟', '修护精华液 30ml']
const cart = '/pages/index/index?whichPage=cartRef&hideAdvertising=1'

const top = (page: Page) => page.locator('.page-frame').last()
const button = (page: Page, name: string) => top(page).getByRole('button', { name, exact: true })
const line = (page: Page, title: string) =>
  top(page).locator('.sku-cart').filter({ hasText: title })

/** Each journey starts the app twice. */
test.describe.configure({ timeout: 60_000 })

/** The messenger app hands the card to a friend, who opens it as themselves. */
async function openAsFriend(page: Page, friend: string) {
  const panel = await page.context().newPage()
  await panel.goto('/sandbox')
  const opening = page.context().waitForEvent('page')
  await panel.locator('li').filter({ hasText: '打开' }).first().getByText(friend).click()
  const opened = await opening
  await opened.getByRole('button', { name: '同意', exact: true }).tap()
  return opened
}

async function sendToFriend(page: Page) {
  await button(page, '分享给好友').tap()
  await page.getByRole('button', { name: '发送', exact: true }).tap()
}

test('what one user shares, another one buys', async ({ page }) => {
  await page.goto(`/?os=ios&as=6022#${cart}`)
  for (const title of [cups, serum]) await line(page, title).getByRole('checkbox').first().tap()
  await button(page, '分享').tap()
  await sendToFriend(page)

  const friend = await openAsFriend(page, '小满')
  await expect(top(friend)).toContainText('林木分享给你2件商品')
  await button(friend, '一键加购').tap()
  for (const title of [cups, serum]) {
    await expect(line(friend, title)).toContainText('1位好友为您分享')
  }
  await line(friend, cups).getByRole('checkbox').first().tap()
  await expect(top(friend)).toContainText('￥158.00')
  await button(friend, '结算').tap()
  await expect(friend).toHaveURL(/order\/confirm$/)
})

test('of bought goods that are gone a friend learns which ones', async ({ page }) => {
  await page.goto('/?os=ios&as=6022#/sp-marketing/share-cart/order')
  await page.getByText('全选').tap()
  await button(page, '分享给好友(4)').tap()
  await page.getByPlaceholder('请输入').fill('都是我的心头好')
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
  await expect(line(friend, cups)).toBeVisible()
  await expect(top(friend).locator('.sku-cart')).toHaveCount(2)
})
