import { expect, test } from '@playwright/test'
import type { Page } from '@playwright/test'

const [tote, hairTies, pearls, passport] = [
  '加厚帆布托特包',
  '真丝发圈 六只装',
  '海水珍珠项链耳环套装 海外直邮',
  '牛皮护照夹 附卡包',
]

const top = (page: Page) => page.locator('.page-frame').last()
const button = (page: Page, name: string) => top(page).getByRole('button', { name, exact: true })
const tick = (page: Page, name: string) => top(page).getByRole('checkbox', { name, exact: true })
const line = (page: Page, title: string) =>
  top(page)
    .locator('.sku-cart')
    .filter({ has: page.getByRole('checkbox', { name: title, exact: true }) })

/** A button that has just been tapped does not hear the next tap. */
const settle = (page: Page, answer: string) =>
  expect(async () => {
    await button(page, '结算').tap()
    await expect(page.getByText(answer)).toBeVisible({ timeout: 1000 })
  }).toPass()

test('fill the cart, change it, settle it', async ({ page }) => {
  const cart = '/pages/index/index?whichPage=cartRef&hideAdvertising=1'
  await page.goto(`/?os=ios&as=6023#${cart}`)
  await expect(line(page, tote)).toBeVisible()
  const card = top(page).locator('.goods-item').filter({ hasText: '护手霜身体乳组合' }).first()
  await card.getByRole('button', { name: '抢购' }).tap()
  await button(page, '加购物车').tap()
  await expect(line(page, '护手霜身体乳组合')).toBeVisible()

  await line(page, tote).getByRole('button', { name: '通勤款' }).tap()
  await top(page).getByRole('dialog').getByRole('button', { name: '出行大号' }).tap()
  await button(page, '确定').tap()
  await expect(line(page, tote)).toContainText('出行大号')

  await button(page, '专属商品').tap()
  await expect(tick(page, '专属商品')).toBeInViewport()

  for (const title of [tote, hairTies, pearls, passport]) await tick(page, title).tap()
  await tick(page, '专属商品').tap()
  await expect(page.getByText('下单商品包含精选商品、专属商品时，请分开下单')).toHaveCount(2)
  await settle(page, '多个跨境商品不可合并付款')
  await tick(page, pearls).tap()
  await settle(page, `${hairTies}2件起购`)
  const total = top(page).locator('.cart-bar .line-price')
  const before = Number((await total.innerText()).slice(1))
  await line(page, hairTies).getByRole('button', { name: '增加' }).tap()
  await expect(total).toHaveText(`￥${before + 109}.00`)

  await settle(page, '确认订单')
  for (const text of [tote, '出行大号', hairTies, 'X2', passport, `${before + 109}`]) {
    await expect(top(page)).toContainText(text)
  }
  await page.goBack()
  await expect(tick(page, hairTies)).toBeChecked()
  await expect(tick(page, pearls)).not.toBeChecked()
})
