/*
 * Drives the settings page as a user would: feedback with pictures, a notification switch, logging
 * out and the place of one button. Each journey opens the same address in a sandbox world of its
 * own, so none relies on what another has changed. Outcomes are checked where they last, such as
 * the sandbox's panel or the page after a reload, and not just in the message that pops up.
 */
import { button, expect, field, holdRoute, test } from './support'

const settings = '/?os=ios&as=6022#/sp-user/user/setting'
const photo = 'sandbox/pictures/picture/avatar-1.webp'

test('feedback is sent with its pictures', async ({ page }) => {
  await page.goto(settings)
  await button(page, '投诉建议').click()
  await page.getByText('优化建议').click()
  await field(page, '请输入电话号码').fill('10000006022')
  await page.getByLabel('您遇到的问题').fill('希望有夜间模式')

  // While the token request waits, neither picture can finish, so the first submit must be turned
  // down.
  const release = await holdRoute(page, '/upload/update/token')
  // Listening starts before the tap, or the chooser could open unnoticed.
  const chooser = page.waitForEvent('filechooser')
  await button(page, '添加图片').click()
  await (await chooser).setFiles([photo, photo])
  await button(page, '提交').click()
  await expect(page.getByText('请等待上传完成')).toBeVisible()
  release()
  await expect(button(page, '查看图片')).toHaveCount(2)
  await page.waitForTimeout(1000) // the button ignores a second tap until then
  await button(page, '提交').click()
  await expect(page.getByText('提交成功')).toBeVisible()
  await expect(page).toHaveURL(/user\/setting/)

  await page.goto('/sandbox')
  const pictures = page.locator('#feedback li').filter({ hasText: '希望有夜间模式' }).locator('img')
  await expect(pictures).toHaveCount(2)
  // A picture that failed to load would have a natural width of 0.
  await expect(pictures.first()).toHaveJSProperty('naturalWidth', 88)
})

test('a notification switched off stays off, and logging out leads home', async ({ page }) => {
  await page.goto(settings)
  await button(page, '推送设置').click()
  const activities = page.getByRole('switch', { name: '活动优惠' })
  await activities.click()
  await expect(page.getByText('设置成功')).toBeVisible()
  // The reload drops the page's own state, so the switch only stays off if the choice was stored.
  await page.reload()
  await expect(activities).not.toBeChecked()

  await page.goBack()
  await button(page, '退出登录').click()
  await button(page, '确认').click()
  await expect(page).toHaveURL(/pages\/index\/index/)
  expect(await page.evaluate(() => localStorage.getItem('myUserInfo'))).toBe('{}')
})

test("in a build, a page's own styles override those of the shared controls", async ({ page }) => {
  await page.goto(settings)
  // A right edge short of the viewport's means that the button doesn't fill the row.
  const { x, width } = (await page.locator('.user-setting > .qov-button').boundingBox())!
  expect(x + width).toBeLessThan(page.viewportSize()!.width)
})
