/*
 * Follows a purchase from the search to the order page, then checks how the order page receives
 * its query. The first test reads the price from the dialog and expects it again in the order,
 * before and after a reload. The second calls the app's own modules to build an address and to
 * read back what arrived.
 */
import { appModules, button, dialog, expect, field, scroller, test, topPage } from './support'
import type { Page } from './support'

const title = '新月手拎牛皮包 轻盈通勤小包'

async function choose(page: Page, ...values: string[]) {
  for (const value of values) {
    await dialog(page)
      .getByRole('button', { name: new RegExp(`^${value}`) })
      .tap()
  }
  await expect(dialog(page)).toContainText(`已选：${values.join('，')}`)
}

test('from a search into the cart, and to an order that survives a reload', async ({ page }) => {
  await page.goto('/?os=ios&as=6021#/sp-order/product/search')
  await field(page, '搜索').fill('轻盈通勤')
  await page.keyboard.press('Enter')
  await button(page, title).tap()
  await expect(page).toHaveURL(/product\/detail$/)

  await button(page, '加入购物车').tap()
  await choose(page, '松石绿', '标准款')
  await button(page, '加购物车').tap()
  await expect(page.getByText('添加成功')).toBeVisible()
  await expect(topPage(page).getByRole('button', { name: /^购物车/ })).toContainText('1')

  await button(page, '立即抢购').tap()
  await choose(page, '墨黑', '加大款')
  await button(page, '增加').tap()
  // Takes the first whole number in the dialog as the unit price. With a price of 100, the order
  // would have to show ￥100, X2 and ￥200.
  const price = /\d+/.exec(await dialog(page).innerText())![0]
  await button(page, '立即购买').tap()

  const order = page.locator('.confirm')
  const isShown = async () => {
    for (const text of [title, '墨黑，加大款', `￥${price}`, 'X2', `￥${2 * Number(price)}`]) {
      await expect(order).toContainText(text)
    }
  }
  await isShown()
  await page.reload()
  await isShown()
  await page.goBack()
  await expect(page).toHaveURL(/product\/detail$/)
  await expect(button(page, '立即抢购')).toBeVisible()
})

/**
 * The values are full of characters that have a meaning in an address. A second decoding would
 * fail at `100%=`, which is no valid escape.
 */
const query = {
  goodIds: 1001,
  liveSource: '春日"轻装" & 100%=?#+',
  skus: [{ title: '包\'n"包 & 帽 100%', nums: 2 }],
}

test('the query of an order arrives whole, by a push, by the address bar and after a reload', async ({
  page,
}) => {
  const isComplete = async () => {
    // The address ends right after the path, so the query must survive the reload without being in
    // it.
    await expect(page).toHaveURL(/order\/confirm$/)
    await expect(scroller(page)).toBeAttached()
    const app = await appModules(page)
    const { goodIds, liveSource, skus } = await app.evaluate(
      ({ readConfirmQuery, topPage }) =>
        readConfirmQuery(topPage()!.query) as Record<string, string>,
    )
    // `goodIds` may come back as text and `skus` comes as JSON, so both are converted before
    // comparing.
    expect({ goodIds: Number(goodIds), liveSource, skus: JSON.parse(skus!) }).toEqual(query)
  }
  await page.goto('/?os=ios&as=6022')
  for (const way of ['push', 'address bar'] as const) {
    await expect(scroller(page)).toBeAttached()
    const app = await appModules(page)
    const url = await app.evaluate(({ confirmUrl }, query) => confirmUrl(query as never), query)
    if (way === 'push') await app.evaluate(({ push }, url) => push(url), url)
    else await page.evaluate((url) => (location.hash = url), url)
    await isComplete()
    await page.reload()
    await isComplete()
  }
  // The first order page lies below the second in the history and must still have its query.
  await page.goBack()
  await isComplete()
})
