/*
 * Covers what happens around the app's start: an update that is offered, downloaded and installed,
 * and pushes that open a page. The sandbox is called before the app opens, so that the update or
 * push is already waiting for it.
 */
import { button, callSandbox, dialog, expect, holdRoute, tab, test, topPage } from './support'

test('an update is downloaded, kept and installed, and the reminders wait for it', async ({
  page,
}) => {
  await callSandbox(page, 'publish-update', { offer: 'optional' })
  await page.goto('/?os=android&as=6020&reminders#/sp-user/user/setting')
  await button(page, '同意').tap()
  await button(page, '立即更新').tap()
  await expect(dialog(page)).toContainText('/10.00M)')
  await expect(button(page, '已下载，立即安装')).toBeVisible()
  await button(page, '取消').tap()

  // The reminder may only come once the update's dialog has been dismissed.
  await expect(page.getByText('您还有4个未寄回的售后工单')).toBeVisible()
  await button(page, '暂不处理').tap()

  await button(page, /检查更新/).tap()
  // The download was kept, so installing is offered at once.
  await button(page, '已下载，立即安装').tap()
  await button(page, '安装').tap()
  await button(page, '打开 QOV').tap()
  await expect(tab(page, '首页')).toBeVisible()
  await page.evaluate(() => (location.hash = '/sp-user/user/setting'))
  await expect(button(page, /检查更新/)).toContainText('v1.1.0')
})

test('a push opens its page from a cold start and from the background', async ({ page }) => {
  await page.route(/after-start/, (route) => route.abort(), { times: 1 }) // a short loss of the network
  async function openPush(kind: string) {
    await callSandbox(page, 'send-push', { kind })
    await callSandbox(page, 'open-push', { index: 0 })
  }
  await openPush('公告')
  // Never released, so the page must open without this answer.
  await holdRoute(page, '/app_share_url/get')
  await page.goto('/?os=ios&as=6022')
  await expect(topPage(page)).toContainText('假期期间仓库照常发货')

  await openPush('消息')
  // Stands in for the return from the background, as the tab itself is never hidden.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(button(page, /小伙伴来信/)).toBeVisible()
})
