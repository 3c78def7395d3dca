/*
 * Fills a cart, runs into each rule that forbids a joint checkout, and resolves them one by one
 * until the order page opens. The order of the steps matters, because every refusal depends on
 * what is ticked at that moment.
 */
import { button, cartLine, checkbox, dialog, expect, test, topPage } from './support'
import type { Page } from './support'

const [tote, hairTies, pearls, passport] = [
  '加厚帆布托特包',
  '真丝发圈 六只装',
  '海水珍珠项链耳环套装 海外直邮',
  '牛皮护照夹 附卡包',
]

/** A button ignores a second tap within a second, so the tap is repeated until it counts. */
const checkOut = (page: Page, expectedText: string) =>
  expect(async () => {
    // Once the order page has opened, the button is gone. A repeated attempt then skips the tap
    // and just looks for the text.
    if (await button(page, '结算').isVisible()) await button(page, '结算').tap({ timeout: 2000 })
    await expect(page.getByText(expectedText)).toBeVisible({ timeout: 1000 })
  }).toPass()

test('fill the cart, change it and check out', async ({ page }) => {
  const cart = '/pages/index/index?whichPage=cartRef&hideAdvertising=1'
  await page.goto(`/?os=ios&as=6023#${cart}`)
  await expect(cartLine(page, tote)).toBeVisible()
  const card = topPage(page).locator('.goods-item').filter({ hasText: '护手霜身体乳组合' }).first()
  await card.getByRole('button', { name: '抢购' }).tap()
  await button(page, '加购物车').tap()
  await expect(cartLine(page, '护手霜身体乳组合')).toBeVisible()

  await cartLine(page, tote).getByRole('button', { name: '通勤款' }).tap()
  await dialog(page).getByRole('button', { name: '出行大号' }).tap()
  await button(page, '确定').tap()
  await expect(cartLine(page, tote)).toContainText('出行大号')

  await button(page, '专属商品').tap()
  // The tap on the tab must scroll the cart to that group.
  await expect(checkbox(page, '专属商品')).toBeInViewport()

  for (const title of [tote, hairTies, pearls, passport]) await checkbox(page, title).tap()
  await checkbox(page, '专属商品').tap()
  await expect(page.getByText('下单商品包含精选商品、专属商品时，请分开下单')).toHaveCount(2)
  await checkOut(page, '多个跨境商品不可合并付款')
  // The second tap unticks the pearls. The passport holder stays, and the complaint about several
  // cross-border goods no longer stands in the way.
  await checkbox(page, pearls).tap()
  await checkOut(page, `${hairTies}2件起购`)
  const total = topPage(page).locator('.cart-bar .product-line-price')
  // The first character is the currency sign, which Number can't read.
  const before = Number((await total.innerText()).slice(1))
  await cartLine(page, hairTies).getByRole('button', { name: '增加' }).tap()
  // One more set of hair ties costs 109, so the order page later shows ￥218.00 for two.
  await expect(total).toHaveText(`￥${before + 109}.00`)

  await checkOut(page, '确认订单')
  for (const text of [tote, '出行大号', hairTies, 'X2', passport, '￥218.00']) {
    await expect(topPage(page)).toContainText(text)
  }
  await page.goBack()
  // Coming back from the order page must leave the ticks as they were.
  await expect(checkbox(page, hairTies)).toBeChecked()
  await expect(checkbox(page, pearls)).not.toBeChecked()
})
