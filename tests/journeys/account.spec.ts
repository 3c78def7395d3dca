/*
 * Plays three journeys around a user's account: its deletion, the poster that invites friends and
 * a gift card. Each opens the app as a sandbox account, which the `as` parameter of the address
 * names, and works through the visible labels. What the screen can't show is checked elsewhere: in
 * the sandbox's panel, in the pixels of the downloaded poster and in the requests sent to the log.
 */
import jsQR from 'jsqr'
import sharp from 'sharp'
import {
  button,
  callSandbox,
  checkbox,
  expect,
  field,
  holdRoute,
  openPanel,
  readSmsCode,
  test,
  topPage,
} from './support'

test('a user binds a phone, applies for deletion and is turned down', async ({ page }) => {
  await callSandbox(page, 'top-up', { uid: 6024 })
  await page.goto('/?os=android&as=6024#/sp-user/user/setting')
  await button(page, '同意').tap()
  await button(page, '账号注销').tap()
  await button(page, '继续注销').tap()
  await button(page, '前往绑定').tap()
  await field(page, '请输入手机号码').fill('10000007000')
  await button(page, '获取验证码').tap()
  await expect(page.getByText('发送成功')).toBeVisible()
  // The message above shows that the code was sent. Read any earlier, it might not exist yet.
  await field(page, '请输入验证码').fill(await readSmsCode(page, '10000007000'))
  await button(page, '确定').tap()

  // Ticking the box before the agreement was read brings up a reminder, so the reading comes next.
  await checkbox(page, '我已阅读并同意《注销协议》').tap()
  await expect(page.getByText('请先阅读“注销协议”')).toBeVisible()
  await button(page, '开始阅读').tap()
  await button(page, '确认').tap()
  await button(page, '下一步').tap()
  await expect(page.getByRole('dialog')).toContainText('￥100.00')
  await button(page, '确认注销').tap()

  await page.getByLabel('其它').tap()
  await field(page, '请填写原因').fill('  不常用了 ')
  await button(page, '下一步').tap()
  await button(page, '我已知晓风险,立即注销').tap()
  const review = page.getByRole('alertdialog', { name: '注销审核中' })
  await expect(review).toBeVisible()
  // Going back must not get the user past the notice while the decision is open.
  await page.goBack()
  await expect(review).toBeVisible()

  // The panel plays the staff who decide, while the app stays open on `page` and has to learn of
  // the refusal.
  const panel = await openPanel(page)
  await expect(panel.locator('#deletions')).toContainText('青禾 · 不常用了')
  await panel.getByRole('button', { name: '驳回申请' }).click()
  await expect(panel.locator('#deletions')).not.toContainText('青禾')
  await button(page, '放弃注销').tap()
  await button(page, '是').tap()
  await expect(page.getByRole('alertdialog', { name: '注销失败' })).toContainText('异常登录')
})

test('the poster is shared only once drawn, and its code carries the user', async ({ page }) => {
  // The poster's pictures are held until `release`, so the tap on the share button surely comes
  // before the poster is drawn.
  const release = await holdRoute(page, '/posters/')
  await page.goto('/?os=ios&as=6023#/sp-user/user/share-qrcode')
  await expect(button(page, '图片2')).toBeVisible()
  await button(page, '分享给朋友').tap()
  await expect(page.getByText('海报正在生成中')).toBeVisible()
  release()

  await expect(page.getByAltText('海报')).toBeVisible()
  // The wait begins before the tap, because an event that fires earlier would be missed.
  const download = page.waitForEvent('download')
  await button(page, '保存图片').tap()
  // jsQR expects four bytes per pixel, hence the alpha channel and the raw output.
  const picture = sharp(await (await download).path())
    .ensureAlpha()
    .raw()
  const { data, info } = await picture.toBuffer({ resolveWithObject: true })
  expect(info).toMatchObject({ width: 624, height: 1056 })
  const link = jsQR(new Uint8ClampedArray(data), info.width, info.height)!.data
  expect(link).toMatch(/^http.*\/pages\/index\/index\?uid=6023$/)
})

test('a card is received once, and its code stays out of the log', async ({ page }) => {
  // The listener is in place before the first page opens, so the records of the start are caught
  // too.
  const logged: string[] = []
  page.on('request', (request) => {
    if (request.url().includes('/log/')) logged.push(request.postData()!)
  })
  await page.goto('/?os=ios&as=6021#/sp-user/user/card?iCode=SV7K2M')
  await expect(topPage(page)).toContainText('2天')
  await button(page, '确认领取').tap()
  await expect(page).toHaveURL(/pages\/index\/index|#\/?$/)

  // Another account opens the same code, which the first has used up.
  await page.goto('/?os=ios&as=6024#/sp-user/user/card?iCode=SV7K2M')
  await button(page, '已领取').tap()
  await expect(page.getByText('该卡已被领取')).toBeVisible()
  // This shows that records were caught at all. With an empty list, the next check would pass
  // without proving anything.
  expect(logged.join()).toContain('/sp-user/user/card')
  expect(logged.join()).not.toContain('SV7K2M')
})
