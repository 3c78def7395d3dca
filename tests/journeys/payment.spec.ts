/*
 * Tests the ways to pay for an order: by balance, pay app, mini program, a friend, or in two
 * parts. Most tests place the same order to reach the cashier, choose a channel and then play the
 * other side, be it the password, the pay app or the friend. Some lose an answer or delay a
 * payment, and the cashier must still learn that the order is paid. The last one checks the code
 * on the poster that asks a friend to pay.
 */
import jsQR from 'jsqr'
import { appModules, button, callSandbox, dialog, expect, openAsFriend, openPanel } from './support'
import { test, topPage, typePassword } from './support'
import type { Page } from './support'

const paidDialog = (page: Page) => page.getByText('订单已完成支付')
const channel = (page: Page, name: string) => topPage(page).getByRole('radio', { name })

async function amountIn(page: Page, selector: string) {
  const element = topPage(page).locator(selector).first()
  await expect(element).toContainText(/\d/)
  // The layout may split an amount over lines, so the white space goes first: "¥ 50" and ".00"
  // become "¥50.00", which gives 50.
  const text = await element.innerText()
  return Number(/[\d.]+/.exec(text.replace(/\s/g, ''))![0])
}

/** Orders a cup. The cashier pays only after its discounts have come. */
async function openCashier(page: Page, uid = 6022, os = 'ios') {
  await page.goto(`/?os=${os}&as=${uid}#/pages/order/confirm?isBuyNow=1&skuId=140701&nums=2`)
  if (os === 'android') await button(page, '同意').tap()
  await button(page, '提交订单').tap()
  await expect(page.getByText('满50元立减3元')).toBeVisible()
}

/**
 * Stops after the tap on the pay button. What follows depends on the channel and is left to the
 * test.
 */
async function payWith(page: Page, name: string) {
  await channel(page, name).tap()
  await button(page, '确认支付').tap()
}

test('the balance pays, and the success page follows', async ({ page }) => {
  await openCashier(page)
  await payWith(page, '余额支付')
  await typePassword(page, '602200')
  await expect(topPage(page)).toContainText('支付成功')
})

test('the balance falls once, although the first answer is lost', async ({ page }) => {
  await openCashier(page)
  const balance = () => amountIn(page, '.payment-channel-row')
  // What one payment leaves: 200 less 50 makes 150, while a double one would leave 100.
  const left = (await balance()) - (await amountIn(page, '.payment-amount-due .price'))
  // The back end takes the money before the answer is dropped. This happens once, so the second
  // attempt gets its answer.
  await page.route('**/trade/order/pay', (route) => route.fetch().then(() => route.abort()), {
    times: 1,
  })
  await payWith(page, '余额支付')
  await typePassword(page, '602200')
  await expect(page.getByText('当前网络不给力')).toBeVisible()
  // Typing the last digit again completes the same password and sends it once more.
  await button(page, '删除').tap()
  await typePassword(page, '0')
  await expect(paidDialog(page)).toBeVisible()

  // Loads the balance afresh from the back end. The comparison allows for rounding, since the
  // amounts are floating-point numbers.
  await page.reload()
  expect(await balance()).toBeCloseTo(left)
})

test('a pay app is cancelled first, and then pays after a question', async ({ page }) => {
  await openCashier(page)
  await payWith(page, '支付宝支付')
  // The wait begins before the cancelling that sets off the query, and the test goes on when the
  // answer has arrived in full.
  const checked = page.waitForResponse(/pay_query/)
  await button(page, '取消').tap()
  await (await checked).finished()
  // The button ignores a second tap within a second.
  await expect(async () => {
    // A failed tap is ignored, because in a later round the dialog of an earlier tap may already
    // cover the button. The check below decides.
    await button(page, '确认支付')
      .tap({ timeout: 2000 })
      .catch(() => {})
    await expect(dialog(page)).toContainText('已被您发起过支付', { timeout: 2000 })
  }).toPass()
  await dialog(page).getByRole('button', { name: '确认支付' }).tap()
  await button(page, '完成').tap()
  await expect(paidDialog(page)).toBeVisible()
})

test('a short balance pays one part, and a late pay app the rest', async ({ page }) => {
  await openCashier(page, 6023, 'android')
  const total = await amountIn(page, '.payment-amount-due .price')
  await expect(page.getByText('可用余额不足，需组合支付')).toBeVisible()
  await payWith(page, '余额支付')
  // The balance covers 30, so the second part must ask for the rest: of 50.00 that would be 20.00.
  await expect(topPage(page).getByRole('heading', { name: '付款方式二' })).toContainText(
    (total - 30).toFixed(2),
  )
  // The second part has discounts of its own to wait for before it can be paid.
  await expect(topPage(page).getByText('满50元立减3元')).toBeVisible()
  await payWith(page, '支付宝支付')
  // With this choice the payment is still open when the pay app closes. The panel confirms it
  // afterwards, and the reload lets the page find out.
  await page.getByRole('radio', { name: '稍后' }).tap()
  await button(page, '完成').tap()

  const panel = await openPanel(page)
  await panel.locator('#payments').getByRole('button', { name: '确认付款' }).click()
  await expect(panel.locator('#payments li').first()).toContainText('已支付')
  await page.reload()
  await expect(paidDialog(page)).toBeVisible()
})

test('the mini program pays as the same user and leads back', async ({ page, context }) => {
  await openCashier(page)
  const opening = context.waitForEvent('page')
  await payWith(page, '微信支付')
  const miniProgram = await opening
  await button(miniProgram, '完成').tap()
  await expect(miniProgram.getByText('实付金额')).toBeVisible()
  // Sends the click straight to the element, without the checks for visibility and position that a
  // tap makes.
  await button(miniProgram, '返回APP').dispatchEvent('click')
  await expect(paidDialog(page)).toBeVisible()
})

test('a pay app that is not installed is named', async ({ page }) => {
  await openCashier(page)
  // Must come before the channel is used, as it changes whether the pay app is there.
  await callSandbox(page, 'switch-alipay')
  await payWith(page, '支付宝支付')
  await expect(page.getByText('请先安装支付宝')).toBeVisible()
})

test('a friend pays from the shared card, and the order turns paid', async ({ page }) => {
  await openCashier(page)
  await payWith(page, '好友代付')
  await button(page, '立即分享').tap()
  await button(page, '发送').tap()

  const friend = await openAsFriend(page, '阿岚')
  await channel(friend, '快捷支付').tap()
  await button(friend, '立即支付').tap()
  await friend.frameLocator('iframe').getByRole('link', { name: '确认付款' }).tap()
  await expect(friend.frameLocator('iframe').getByText('已支付')).toBeVisible()
  await button(friend, '返回').tap()
  await expect(topPage(friend)).toContainText('订单已被支付')

  // The query names its two values in another order than the cashier's address did, so the
  // document is loaded anew instead of just changing its hash.
  await page.goto('/?as=6022&os=ios#/pages/order/list?state=10')
  await expect(topPage(page).locator('.order-item').first()).toContainText('手作陶瓷咖啡杯碟')
})

test("the poster's code scans back to the pay token", async ({ page }) => {
  await page.goto('/?os=ios&as=6022')
  const token = 'https://pay.example/bax08431xkq2ldmv7t1e55a9'
  // Runs inside the page with the app's own modules, so the poster is drawn by the code that users
  // get.
  const pixels = await (
    await appModules(page)
  ).evaluate(async ({ drawPayPoster }, token) => {
    const picture = new Image()
    picture.src = await drawPayPoster({ token, amount: '50.00', user: { uid: 6022 } })
    await picture.decode()
    const context = new OffscreenCanvas(670, 850).getContext('2d')!
    context.drawImage(picture, 0, 0)
    // Cuts out the square of 400 by 400 pixels that has to hold the code. At four bytes each that
    // makes 640,000 bytes, the length jsQR expects for this size.
    return context.getImageData(136, 292, 400, 400).data
  }, token)
  expect(jsQR(new Uint8ClampedArray(pixels), 400, 400)?.data).toBe(token)
})
