/*
 * Checks that an order is made once, at the price shown, and with the coupon, points and identity
 * card that the user chose. The first test compares the stock before and after, the second
 * disturbs the pricing with failed and held requests, and the third leaves the order page and
 * returns. `shownTotal` and `stockOf` read the figures, and both wait until the app or the sandbox
 * has answered.
 */
import {
  button,
  cartLine,
  dialog,
  expect,
  failRoute,
  field,
  holdRoute,
  tab,
  test,
  topPage,
} from './support'
import type { Page } from './support'

const bag = '新月手拎牛皮包'

async function stockOf(page: Page, skuId: number) {
  // The wait is set up before the page opens, so the answer can't slip by. The right one is known
  // by its content, not by its address.
  const answer = page.waitForResponse(async (response) => {
    // A late answer to the page that is being left has no body any more.
    const body = response.url().includes('/gateway/') ? await response.text().catch(() => '') : ''
    return body.includes('"skuList"')
  })
  // The part before the hash differs from the other addresses here. If just the hash changed, the
  // browser would keep the document and not load the app anew.
  await page.goto(`/?as=6022&os=ios&stock#/pages/product/detail?productId=1001`)
  const { data } = await (await answer).json()
  // The list of SKUs may be at the top of the answer or inside `skuInfo`.
  const skus: { skuId: number; stock: number }[] = data.skuList ?? data.skuInfo.skuList
  return skus.find((sku) => sku.skuId === skuId)!.stock
}

test('the cart is ordered with a coupon and points', async ({ page }) => {
  const stock = await stockOf(page, 100101)
  await page.goto('/?os=ios&as=6022#/pages/index/index?whichPage=cartRef&hideAdvertising=1')
  await cartLine(page, bag).getByRole('checkbox').first().tap()
  await button(page, '结算').tap()
  // The coupon's discount shows that the pricing is done, so the total read next is not an early
  // one.
  await expect(button(page, /^优惠券/)).toContainText('-￥')
  const total = topPage(page).locator('.confirm-submit-bar .price')
  const beforePoints = await total.textContent()

  await button(page, /^积分抵扣/).tap()
  await expect(dialog(page)).toContainText('-￥')
  await dialog(page)
    .getByText(/^\s*使用积分抵扣/)
    .tap()
  await button(page, '确定').tap()
  await expect(total).not.toHaveText(beforePoints!)
  // The order page shows two decimals, so a total of ￥598.5 would have to be looked for as 598.50.
  const amount = Number((await total.textContent())!.slice(1)).toFixed(2)
  await button(page, '提交订单').tap()
  await expect(button(page, '确认支付')).toBeVisible()

  await button(page, '返回').tap()
  await expect(cartLine(page, bag)).toHaveCount(0)
  await tab(page, '我的').tap()
  await button(page, '好的').tap() // the notice of the account's new grade
  await button(page, /剩余付款时间/).tap()
  await expect(topPage(page)).toContainText(`应付款 ￥${amount}`)
  await expect(topPage(page)).toContainText(/优惠券\s*-￥.*使用积分/s)
  expect(await stockOf(page, 100101)).toBe(stock - 1)
})

async function shownTotal(page: Page) {
  // While a price is being worked out the button is busy, and the total may still be the old one.
  await expect(button(page, '提交订单')).not.toHaveAttribute('aria-busy')
  return Number(
    (await page.locator('.confirm-submit-bar .price').innerText()).replace(/[^\d.]/g, ''),
  )
}

test('after a failed and a slow pricing, the order costs what is shown', async ({ page }) => {
  const orders: string[] = []
  // Listening from the start catches every attempt to create an order, including one that a tap
  // sets off too early.
  page.on('request', (sent) => sent.url().includes('trade/create') && orders.push(sent.url()))
  await page.goto('/?os=ios&as=6022#/pages/order/confirm?isBuyNow=1&skuId=141701&nums=1')
  const atHome = await shownTotal(page)

  const restore = await failRoute(page, '/confirm_order')
  await topPage(page).getByText('文三路').tap()
  const failure = page.waitForEvent('requestfailed')
  await topPage(page).getByText('青年路').tap()
  await failure
  await restore()
  // The pricing for the new address failed, so the total must still be that of the old one.
  expect(await shownTotal(page)).toBe(atHome)

  const release = await holdRoute(page, '/confirm_order')
  // With the new price still missing, this tap asks for it again. The second tap comes while the
  // request is held, and neither may create an order.
  await button(page, '提交订单').tap()
  await expect(button(page, '提交订单')).toHaveAttribute('aria-busy')
  await button(page, '提交订单').tap()
  release()
  const direct = await shownTotal(page)
  expect(direct).toBeGreaterThan(atHome)

  await topPage(page).getByText('运费更优惠').tap()
  await button(page, '确定').tap()
  // The cheaper way of delivery must lower the total, and up to here no order may have been sent.
  const total = await shownTotal(page)
  expect(total).toBeLessThan(direct)
  expect(orders).toEqual([])

  // The button ignores a tap within a second of the last.
  await page.waitForTimeout(1000)
  // Two quick taps must lead to a single order, which the count at the end confirms.
  await button(page, '提交订单').dblclick()
  await expect(page).toHaveURL(/order\/pay$/)
  await page.goto('/?os=ios&as=6022#/pages/order/list?state=0')
  await expect(topPage(page)).toContainText(String(total))
  expect(orders).toHaveLength(1)
})

test('the chosen identity card stays in the order when a new one is refused', async ({ page }) => {
  const top = topPage(page)
  await page.goto('/?os=ios&as=6022#/pages/order/confirm?isBuyNow=1&skuId=130701&nums=1')
  await top.getByText('姓名: 林木').tap()
  await top.getByText('林建平').tap()
  await top.getByText('姓名: 林建平').tap()
  await button(page, '+ 新增身份信息').tap()
  await field(page, '请输入姓名').fill('林木')
  await field(page, '请输入身份证号码').fill('990101199208150035')
  await button(page, '保存').tap()
  await expect(dialog(page)).toContainText('该身份证已添加')
  await button(page, '关闭').tap()
  // Each step back uncovers another page, known by its button: first the list of identities, then
  // the order. Waiting for the button to be idle lets each page settle before the next step.
  for (const heading of ['+ 新增身份信息', '提交订单']) {
    await page.goBack()
    await expect(button(page, heading)).not.toHaveAttribute('aria-busy')
  }
  await expect(top).toContainText('姓名: 林建平')
})
