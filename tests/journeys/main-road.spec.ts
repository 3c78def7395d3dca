/*
 * Walks one customer's whole way through the shop in a single test, from the login over cart and
 * payment to the receipt of the parcel. The steps build on each other and can't run alone: the
 * login serves all later ones, and the order paid in one is shipped and received in the next. The
 * product's title ties them together, as it finds the product, the parcel and the order.
 */
import { button, cartLine, dialog, expect, field, openPanel, readSmsCode } from './support'
import { tab, test, topPage } from './support'

const phone = '10000006022'
const title = '新月手拎牛皮包 轻盈通勤小包'

test('from logging in to confirming the receipt of a parcel', async ({ page }) => {
  await test.step('log in', async () => {
    await page.goto('/?os=ios#/pages/index/index?hideAdvertising=1')
    await tab(page, '我的').tap()
    await page.getByText('使用手机号登录').tap()
    await page.getByText('短信验证登录').tap()
    await field(page, '请输入手机号').fill(phone)
    await page.getByText('获取验证码').tap()
    await expect(page.getByText('发送成功，请注意查收')).toBeVisible()
    await field(page, '请输入验证码').fill(await readSmsCode(page, phone))
    await page.getByRole('checkbox').check()
    await button(page, '登录').tap()
    // The return to the home page shows that the login is complete, before the next step goes
    // elsewhere.
    await expect(page).toHaveURL(/pages\/index\/index/)
  })

  await test.step('find, choose and put into the cart', async () => {
    await page.goto('/?os=ios#/sp-order/product/search')
    await field(page, '搜索').fill('轻盈通勤')
    await page.keyboard.press('Enter')
    await button(page, title).tap()
    await expect(page).toHaveURL(/product\/detail$/)
    await button(page, '加入购物车').tap()
    // Matches the start of the name, so the button may say more after the colour.
    await dialog(page)
      .getByRole('button', { name: /^松石绿/ })
      .tap()
    await dialog(page)
      .getByRole('button', { name: /^标准款/ })
      .tap()
    await button(page, '加购物车').tap()
    await expect(page.getByText('添加成功')).toBeVisible()
    await topPage(page)
      .getByRole('button', { name: /^购物车/ })
      .tap()
  })

  await test.step('confirm and pay', async () => {
    await cartLine(page, '松石绿').getByRole('checkbox').first().check()
    await button(page, '结算').tap()
    await button(page, '提交订单').tap()
    // The cashier pays after its discounts have come, so the test waits for one of them.
    await expect(page.getByText('满50元立减3元')).toBeVisible()
    await topPage(page).getByRole('radio', { name: '余额支付' }).tap()
    await button(page, '确认支付').tap()
    // Each digit is a button of the page's own keypad, and the sixth completes the password.
    for (const digit of '602200') await button(page, digit).tap()
    await expect(topPage(page)).toContainText('支付成功')
  })

  await test.step('the merchant ships', async () => {
    const panel = await openPanel(page)
    // Takes the first entry as the order just paid; the parcel is then found by its title.
    await panel.locator('#shipping li').first().getByRole('button', { name: '发货' }).click()
    const parcel = panel.locator('#parcels li', { hasText: title })
    await parcel.getByRole('button', { name: '送达' }).click()
    // A delivered parcel leaves the list, so the panel isn't closed before the delivery has been
    // taken in.
    await expect(parcel).toHaveCount(0)
    await panel.close()
  })

  await test.step('follow the parcel and confirm its receipt', async () => {
    await page.goto('/?os=ios#/pages/order/list?state=20')
    // A locator searches anew at each use, so this one still serves after the way to the parcel
    // and back.
    const card = topPage(page).locator('.order-item', { hasText: title })
    await card.getByText('快件已签收').tap()
    await expect(topPage(page).getByRole('listitem').first()).toContainText('已签收')
    await expect(topPage(page)).toContainText('取件码')
    await page.goBack()
    await card.getByRole('button', { name: '确认收货' }).tap()
    await dialog(page).getByRole('button', { name: '确认收货' }).tap()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    // The received order no longer belongs to the state that this list shows.
    await expect(page.locator('.order-item', { hasText: title })).toHaveCount(0)
  })
})
