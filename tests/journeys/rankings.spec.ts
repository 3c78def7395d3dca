/*
 * Buys a product as user 6022 and checks the two campaigns that count the purchase: a ranking and
 * a reward for a number of orders. `myPlace` opens the product and its ranking, once before and
 * once after the payment, so that the two places can be compared.
 */
import { button, dialog, expect, test, topPage } from './support'
import type { Page } from './support'

const watch = '/?os=ios&as=6022#/pages/product/detail?productId=1101'

async function myPlace(page: Page) {
  await page.goto(watch)
  await topPage(page).getByText('下单即冲榜').tap()
  const place = topPage(page).getByText(/我的排名：\d/)
  // Drops everything but digits, so 我的排名：12 gives 12; another number in the same text would be
  // joined to it.
  return Number((await place.innerText()).replace(/\D/g, ''))
}

test('a purchase climbs a ranking and reaches a reward, which is among the gifts', async ({
  page,
}) => {
  const placeBefore = await myPlace(page)
  await page.goto('/?os=ios&as=6022#/sp-marketing/buy-reward/index?id=1')
  await expect(topPage(page)).toContainText(/再完成\s*1单\s*可获得如下奖励\s*不锈钢保温杯/)

  await page.goto(watch)
  await button(page, '立即抢购').tap()
  await dialog(page).getByRole('button', { name: '立即购买' }).tap()
  await expect(topPage(page)).toContainText(/商品金额\s*.528/)
  await button(page, '提交订单').tap()
  await expect(page.getByText('满50元立减3元')).toBeVisible()
  await topPage(page).getByRole('radio', { name: '余额支付' }).tap()
  await button(page, '确认支付').tap()
  // The password is typed on the on-screen keys, one tap for each digit.
  for (const digit of '602200') await button(page, digit).tap()
  await expect(topPage(page)).toContainText('支付成功')

  const place = await myPlace(page)
  // A smaller number is a better place.
  expect(place).toBeLessThan(placeBefore)
  await button(page, '查看榜单').tap()
  // Rows are counted from 0, so place 3 is the row at index 2.
  await expect(
    topPage(page)
      .locator('table')
      .last()
      .locator('tbody tr')
      .nth(place - 1),
  ).toContainText('林木')

  await page.goto('/?os=ios&as=6022#/sp-marketing/buy-reward/index?id=1')
  await expect(topPage(page)).toContainText('当前活动共计 3单')
  await topPage(page).locator('.campaign-record', { hasText: '保温杯' }).getByRole('button').tap()
  await expect(page).toHaveURL(/mygift/)
  await expect(topPage(page).getByText('不锈钢保温杯')).toBeVisible()
})
