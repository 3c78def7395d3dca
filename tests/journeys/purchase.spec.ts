import { expect, test } from '@playwright/test'
import type { Page } from '@playwright/test'

const title = '新月手拎牛皮包 轻盈通勤小包'

const top = (page: Page) => page.locator('.page-frame').last()
const button = (page: Page, name: string) => top(page).getByRole('button', { name, exact: true })
const sheet = (page: Page) => top(page).getByRole('dialog')

async function choose(page: Page, ...values: string[]) {
  for (const value of values) {
    await sheet(page)
      .getByRole('button', { name: new RegExp(`^${value}`) })
      .tap()
  }
  await expect(sheet(page)).toContainText(`已选：${values.join('，')}`)
}

test('from a search into the cart, and to an order that outlives a reload', async ({ page }) => {
  await page.goto('/?os=ios&as=6021#/sp-order/product/search')
  await page.getByPlaceholder('搜索').fill('轻盈通勤')
  await page.keyboard.press('Enter')
  await button(page, title).tap()
  await expect(page).toHaveURL(/product\/detail$/)

  await button(page, '加入购物车').tap()
  await choose(page, '松石绿', '标准款')
  await button(page, '加购物车').tap()
  await expect(page.getByText('添加成功')).toBeVisible()
  await expect(top(page).getByRole('button', { name: /^购物车/ })).toContainText('1')

  await button(page, '立即抢购').tap()
  await choose(page, '墨黑', '加大款')
  await button(page, '增加').tap()
  const price = /\d+/.exec(await sheet(page).innerText())![0]
  await button(page, '立即购买').tap()

  const order = page.locator('.confirm')
  const isShown = async () => {
    for (const text of [title, '墨黑，加大款', `¥${price}`, 'X2', `¥${2 * Number(price)}`]) {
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

const query = {
  goodIds: 1001,
  liveSource: '春日"轻装" & 100%=?#+',
  skus: [{ title: '包\'n"包 & 帽 100%', nums: 2 }],
}

test('whatever an order is told reaches it, however it is opened', async ({ page }) => {
  const run = (act: 'open' | 'type' | 'read') =>
    page.evaluate(
      async ([act, query]) => {
        const [stack, confirm] = await Promise.all(
          ['/src/kit/pages/stack.ts', '/src/components/order/confirm-query.ts'].map(
            (module) => import(module),
          ),
        )
        if (act === 'open') await stack.push(confirm.confirmUrl(query))
        if (act === 'type') location.hash = confirm.confirmUrl(query)
        return confirm.readConfirmQuery(stack.topPage().query) as Record<string, string>
      },
      [act, query] as const,
    )

  const isComplete = async () => {
    await expect(page).toHaveURL(/order\/confirm$/)
    const { goodIds, liveSource, skus } = await run('read')
    expect({ goodIds: Number(goodIds), liveSource, skus: JSON.parse(skus!) }).toEqual(query)
  }
  await page.goto('/?os=ios')
  for (const way of ['open', 'type'] as const) {
    await run(way)
    await isComplete()
    await page.reload()
    await isComplete()
  }
  await page.goBack()
  await isComplete()
})
