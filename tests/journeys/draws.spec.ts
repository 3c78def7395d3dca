/*
 * Plays two games of chance to the point where the prize can be claimed. Sandbox calls settle the
 * outcome: the lottery's result is fixed before the draw, whereas the lucky bag is drawn after the
 * account has taken its number.
 */
import { button, callSandbox, dialog, expect, tab, test, topPage } from './support'

test('goods that are won in the lottery are claimed', async ({ page }) => {
  await callSandbox(page, 'set-home-popup', { id: 0 }) // none, so that the tabs stay free
  await page.goto('/?os=ios&as=6021')
  // Has to come before the tap that draws, since the checks below expect this one award by name.
  await callSandbox(page, 'fix-next-draw', { lotteryId: 1, awardId: 1 })
  await tab(page, '我的').tap()
  await button(page, '幸运抽奖').tap()
  await page.getByText('周年庆抽奖').tap()
  await expect(topPage(page)).toContainText('剩余 1 次')

  await button(page, '立即抽奖').tap()
  await expect(dialog(page)).toContainText('玫瑰淡香水')
  await expect(page.locator('.lottery-cell.is-lit')).toHaveText('玫瑰淡香水')
  await expect(topPage(page)).toContainText('剩余 0 次')

  await button(page, '去看看').tap()
  await button(page, '查看').tap()
  await button(page, '立即领取').first().tap()
  await button(page, /提交订单/).tap()
  await expect(topPage(page)).toContainText('领取成功')

  // The extra parameter changes the query, so goto loads the document afresh. With the same query
  // and a new hash it would stay in the running app.
  await page.goto('/?os=ios&as=6021&again#/pages/order/list')
  await expect(topPage(page)).toContainText('五号玫瑰淡香水')
})

test('a number that is drawn from a lucky bag wins when the bag is opened', async ({ page }) => {
  await page.goto('/?os=ios&as=6021#/sp-marketing/blessing-bag/index?id=1')
  await button(page, /抽取红包编号/).tap()
  await button(page, '抽取红包编号').tap()
  // The number is shown as an image, so its eight digits are read from the label. They are
  // compared twice: in the account's own numbers and in the winning message.
  const luckyNo = await page.getByRole('img', { name: /\d{8}/ }).getAttribute('aria-label')
  await page.goBack()
  await expect(topPage(page).locator('.bag-my-numbers')).toContainText(luckyNo!)

  // The uid equals the account in the address, so the bag goes to the holder of the number just
  // read.
  await callSandbox(page, 'draw-lucky-bag', { id: 1, uid: 6021 })
  // The draw happened outside this page, and the reload makes it start again with the result in
  // place.
  await page.reload()
  await expect(dialog(page)).toContainText(`玫瑰金极简腕表中奖编号${luckyNo}`)
  await button(page, '去看看').tap()
  await button(page, '查看').tap()
  await expect(topPage(page)).toContainText('立即领取')
})
