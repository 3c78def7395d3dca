/*
 * Runs a group purchase to both of its ends: filled by two accounts, or expired and refunded. The
 * helpers split the way to a paid place into opening the group, ordering a bag and paying from the
 * balance, and have to run in that order. The first test swaps the last step for another payment
 * channel on the friend's page, and the second moves the sandbox's clock once the payment is
 * through.
 */
import {
  button,
  callSandbox,
  dialog,
  expect,
  openAsFriend,
  test,
  topPage,
  typePassword,
} from './support'
import type { Page } from './support'

const openGroup = (page: Page, id: number) =>
  page.goto(`/?os=ios&as=6022#/sp-marketing/product/collage-detail?id=${id}`)

async function payByBalance(page: Page) {
  await topPage(page).getByRole('radio', { name: '余额支付' }).tap()
  await button(page, '确认支付').tap()
  await typePassword(page, '602200')
  // Waiting for the result keeps the caller from leaving the page while the payment is still
  // running.
  await expect(topPage(page)).toContainText('支付成功')
}

/** From the group's page to the cashier. */
async function joinWithBag(page: Page) {
  await button(page, '立即参团').tap()
  await expect(topPage(page)).toContainText('选择以下任意一件商品均可参团')
  // The same label now belongs to the goods in the list, and the first of them is taken.
  await button(page, '立即参团').first().tap()
  await dialog(page).getByRole('button', { name: '立即购买' }).tap()
  await expect(topPage(page)).toContainText(/商品金额\s*.559/)
  await button(page, '提交订单').tap()
  // Marks the cashier as loaded, so that callers can choose a payment method at once.
  await expect(page.getByText('满50元立减3元')).toBeVisible()
}

test('two accounts fill a group, and both see it complete', async ({ page }) => {
  await openGroup(page, 3)
  await expect(topPage(page)).toContainText('仅差2人即可拼成')
  await joinWithBag(page)
  await payByBalance(page)

  await openGroup(page, 3)
  // The payment has taken one of the two free places, so 2 has become 1. The friend's order below
  // takes the last one.
  await expect(topPage(page)).toContainText('仅差1人即可拼成')
  await button(page, '查看订单详情').tap()
  await expect(topPage(page)).toContainText('待成团')
  await page.goBack()
  await button(page, '邀请朋友参团').tap()
  await button(page, '发送').tap()

  const friend = await openAsFriend(page, '小满')
  await joinWithBag(friend)
  await topPage(friend).getByRole('radio', { name: '支付宝支付' }).tap()
  await button(friend, '确认支付').tap()
  await button(friend, '完成').tap()
  await expect(friend.getByText('订单已完成支付')).toBeVisible()
  await button(friend, '去查看').tap()
  // The cashier must be left before the loop sets a new address, or its own navigation could still
  // arrive afterwards.
  await expect(friend).not.toHaveURL(/order\/pay$/)

  for (const member of [friend, page]) {
    // Sets the hash alone, so each page keeps its account. openGroup has account 6022 in its
    // address and would switch the friend's page to it.
    await member.evaluate(() => (location.hash = '/sp-marketing/product/collage-detail?id=3'))
    await expect(topPage(member)).toContainText('10人已拼')
    await expect(topPage(member).locator('.campaign-stamp')).toHaveText('已成团')
    await button(member, '查看订单详情').tap()
    await expect(topPage(member)).toContainText('待发货')
  }
})

test('a group that ends short closes its order, and the money comes back', async ({ page }) => {
  await openGroup(page, 3)
  await joinWithBag(page)
  await payByBalance(page)
  const amount = topPage(page).getByText(/实付金额\D*\d/)
  // Drops all but digits and points, and the number loses trailing zeros: ¥12.00 becomes 12, so
  // the entry sought below reads + 12.
  const paid = parseFloat((await amount.innerText()).replace(/[^\d.]/g, ''))
  // Comes after the payment, so that the group runs out with a paid order in it.
  await callSandbox(page, 'move-clock', { hours: 48 })

  await openGroup(page, 3)
  await expect(topPage(page)).toContainText('开团失败')
  await expect(button(page, '立即参团')).toHaveCount(0)

  // Not the balance, because sample orders and gifts are refunded in these two days as well.
  await page.goto('/?os=ios&as=6022#/sp-user/wallet/index')
  const income = topPage(page).locator('.wallet-entry-row .is-income')
  // An exact match with a count of one shows that the money came back, and that it did not come
  // back twice.
  await expect(income.getByText(`+ ${paid}`, { exact: true })).toHaveCount(1)
})
