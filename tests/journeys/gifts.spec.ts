/*
 * Takes gifts from giver to receiver. The first journey composes and pays for packages, lets a
 * friend take one, cancels the rest and follows the parcel and the refund; the second claims goods
 * that were won. In the first, two pages with different accounts depend on each other: the friend
 * can open the gift after it is sent, and the giver can cancel the remainder after the friend has
 * received a share.
 */
import { button, callSandbox, dialog, expect, field, openAsFriend } from './support'
import { tab, test, topPage, typePassword } from './support'

test('a package is composed, paid and shared; a friend receives, and the rest is refunded', async ({
  page,
}) => {
  await page.goto('/?os=ios&as=6022#/pages/product/detail?productId=1403')
  await button(page, '送礼').last().tap()
  await button(page, '立即送礼').tap()
  await button(page, '添加商品').tap()
  await field(page, '搜索产品').fill('杯碟')
  await button(page, '搜索').tap()
  await button(page, /咖啡杯碟 礼盒装/).tap()
  await button(page, '加入送礼').tap()
  await expect(topPage(page)).toContainText('已选2件商品')
  await button(page, '确认').tap()
  await expect(topPage(page).locator('.gift-add-goods-card')).toContainText('咖啡杯碟')
  // Each tap adds one receiver, so two taps raise the number from 1 to 3.
  const oneMore = topPage(page).getByRole('group', { name: '收礼人数' }).getByLabel('增加')
  await oneMore.tap()
  await oneMore.tap()
  await expect(topPage(page)).toContainText('实付金额¥1041.00')
  await button(page, '立即付款').tap()
  // Looked up by name, because the page beneath has a confirming button of its own.
  const question = page.getByRole('dialog', { name: '请确认送礼数量' })
  await question.getByRole('button', { name: '确认' }).tap()

  await topPage(page).getByRole('radio', { name: '余额支付' }).tap()
  await button(page, '确认支付').tap()
  await typePassword(page, '602200')
  // The page puts in a greeting by itself. Waiting for it keeps a late default from replacing the
  // text typed next.
  await expect(field(page, '请输入祝福语')).not.toBeEmpty()
  await field(page, '请输入祝福语').fill('天冷了，喝杯热的')
  await button(page, '立即送礼').tap()
  await button(page, '发送').tap()

  const friend = await openAsFriend(page, '小满')
  await expect(topPage(friend)).toContainText('天冷了，喝杯热的')
  await button(friend, '确认收礼').tap()
  await dialog(friend).getByRole('button', { name: '确认收礼' }).tap()
  await expect(dialog(friend).last()).toContainText('恭喜您获得2件商品！')
  await button(friend, '确认').tap()
  await button(friend, '查看礼品').tap()
  await expect(topPage(friend).getByText('待发货')).toHaveCount(2)

  // The friend's page was opened last, and a page in the background may get no animation frames.
  await page.bringToFront()
  await button(page, '取消送礼').tap()
  await button(page, '确认取消').tap()
  await expect(topPage(page)).toContainText('未领取礼包已退款')
  await button(page, /领取详情/).tap()
  // Takes the first Q followed by digits out of the text. The same number is needed to ship the
  // parcel and to recognize it in the tracking page.
  const orderNo = /Q\d+/.exec((await topPage(page).getByText(/Q\d+/).first().textContent())!)![0]
  await callSandbox(page, 'ship', { orderNo })
  await button(page, /查看物流/)
    .first()
    .tap()
  await expect(topPage(page)).toContainText(`订单编号：${orderNo}`)

  await page.goto('/?os=ios&as=6022&again#/sp-user/wallet/index')
  // Three packages cost 1041, which is 347 each. One was received, so the two others come back as
  // 2 × 347 = 694.
  await expect(topPage(page)).toContainText('订单退款+ 694')
})

test('won goods are claimed through the order confirmation', async ({ page }) => {
  await callSandbox(page, 'set-home-popup', { id: 0 }) // none, so that the tabs stay free
  await page.goto('/?os=ios&as=6022')
  await tab(page, '我的').tap()
  await button(page, '好的').tap()
  // A locator is resolved anew at each use, so this one still works after the page has been loaded
  // again.
  const entry = button(page, /我的礼物/)
  await expect(entry).toContainText('7')
  await entry.tap()
  await page.getByRole('tab', { name: '我收到的' }).tap()
  // The inner text of a row is empty until the row has been painted.
  const title = await topPage(page).getByRole('heading', { level: 3 }).first().textContent()
  await button(page, '立即领取').first().tap()
  // The confirming button may carry either label, and the pattern accepts both.
  await button(page, /提交订单|立即领取/).tap()
  await expect(topPage(page)).toContainText('领取成功')
  await page.goBack()
  // The title stands for the claimed gift: it has to leave the top of this list and head the
  // claimed ones below, while the count drops from 7 to 6.
  await expect(topPage(page).getByRole('heading', { level: 3 }).first()).not.toHaveText(title!)

  // The extra parameter forces a full load, so the count comes from a fresh start of the app.
  await page.goto('/?os=ios&as=6022&again')
  await tab(page, '我的').tap()
  await expect(entry).toContainText('6')
  await entry.tap()
  await page.getByRole('tab', { name: '我收到的' }).tap()
  await button(page, '已领取').tap()
  await expect(topPage(page).getByRole('heading', { level: 3 }).first()).toHaveText(title!)
})
