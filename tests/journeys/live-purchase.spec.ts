/*
 * Buys goods inside a live room and pays for them in three ways: from the balance, through a pay
 * app and at the bank's cashier. Each test opens the order sheet over the room, chooses a channel
 * and ends with the message that the order is paid. The first also watches from a second account
 * and finds the order in the list, while the others check that the buyer is back in the room with
 * the sheet closed.
 */
import { button, expect, test, topPage } from './support'
import type { Page } from './support'

const room = '#/sp-live/live-room/app?liveId=9002'

/**
 * Found by name, since the list of goods from which it is opened is a dialog too.
 */
const sheet = (page: Page) => page.getByRole('dialog', { name: '确认订单' })
const payButton = (page: Page) => sheet(page).getByRole('button', { name: '立即支付' })

async function openPurchase(page: Page) {
  await page.goto(`/?os=ios&as=6022${room}`)
  await button(page, /^直播商品/).tap()
  await page.getByRole('dialog').getByRole('button', { name: '立即抢购' }).first().tap()
  // Waits for the discount text, which shows that the payment choices have arrived in the sheet.
  await expect(sheet(page).getByText('满50元立减3元')).toBeVisible()
}

async function payWith(page: Page, channel: string) {
  await sheet(page).getByRole('radio', { name: channel }).tap()
  // A new choice can leave the button busy for a while, and the tap has to wait until that is
  // over.
  await expect(payButton(page)).not.toHaveAttribute('aria-busy')
  await payButton(page).tap()
}

test('a viewer buys in a room, another sees it in the chat, and the order is listed', async ({
  page,
  context,
}) => {
  const other = await context.newPage()
  await other.goto(`/?os=ios&as=6021${room}`)
  // The second viewer must be in the room before the purchase, or the message about it could pass
  // unseen.
  await expect(button(other, /^直播商品/)).toBeVisible()

  await openPurchase(page)
  await sheet(page).getByRole('button', { name: '增加' }).tap()
  await expect(payButton(page)).not.toHaveAttribute('aria-busy')
  // White space is removed first, so that an amount split over several elements is read whole: "¥
  // 12 .50" becomes 12.50. The listed order has to show the same amount.
  const [total] = /[\d.]+/.exec((await payButton(page).innerText()).replace(/\s/g, ''))!
  await payWith(page, '余额支付')
  // The password is entered on the page's own keypad, one button for each digit.
  for (const digit of '602200') await button(page, digit).tap()
  await expect(other.getByText('下单了1号商品')).toBeVisible()
  await expect(page.getByText('订单已完成支付')).toBeVisible()
  await button(page, '确认').tap()

  await button(page, '我的订单').tap()
  const order = topPage(page).locator('.order-item').first()
  await expect(order).toContainText('待发货')
  await expect(order).toContainText(total)
})

test('the video plays on under the sheet, and a pay app leads back to the room', async ({
  page,
}) => {
  await openPurchase(page)
  const playTime = () =>
    page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)
  const before = await playTime()
  // A changed position shows that the video is really running, which its mere presence under the
  // sheet would not.
  await expect.poll(playTime).not.toBe(before)

  await payWith(page, '支付宝支付')
  await button(page, '完成').tap()
  await expect(page.getByText('订单已完成支付')).toBeVisible()
  await button(page, '确认').tap()
  await expect(sheet(page)).toBeHidden()
})

test("the bank's cashier leads back to the room, which has found out that it is paid", async ({
  page,
}) => {
  await openPurchase(page)
  await button(page, '展开更多支付方式').tap()
  await payWith(page, '银行卡支付')
  // Until the page has slid in, a tap inside its frame misses.
  await topPage(page).locator('iframe').tap({ trial: true })
  await page.frameLocator('iframe').getByRole('link', { name: '确认付款' }).tap()
  // The payment has to be through before the page is left, as going back removes the frame in
  // which it runs.
  await expect(page.frameLocator('iframe').getByText('已支付')).toBeVisible()
  await button(page, '返回').tap()
  // The payment was made inside the frame, so the room has to learn of it by itself after the
  // return.
  await expect(page.getByText('订单已完成支付')).toBeVisible()
  await button(page, '确认').tap()
  await expect(sheet(page)).toBeHidden()
})
