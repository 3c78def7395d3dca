/*
 * Walks one account through a campaign sign-up: it fills in a form with a place, a date, a text, a
 * picture, a file and a number, then has the record approved by a sandbox call. After that it
 * checks the answers, takes the place and saves the picture. The steps form one chain, because the
 * approval needs the submitted record and the closing pages need the approval.
 */
import { button, callSandbox, dialog, expect, tab, test, topPage } from './support'
import type { Page } from './support'

async function upload(page: Page, label: string, file: string) {
  // The wait starts before the tap and is awaited after it. Awaited here it would block the tap,
  // and started later it could miss the event.
  const chooser = page.waitForEvent('filechooser')
  await button(page, label).tap()
  await (await chooser).setFiles(`sandbox/pictures/picture/${file}`)
}

test('a form with every kind of question is reviewed and wins a place', async ({ page }) => {
  await callSandbox(page, 'set-home-popup', { id: 0 }) // none, so that the tabs stay free
  await page.goto('/?os=ios&as=6021')
  await tab(page, '互动').tap()
  await page.getByText('专题活动报名').tap()
  await button(page, /新品体验官招募/).tap()
  await button(page, '提交信息').tap()

  for (const label of ['请选择地点', '请选择日期']) {
    await button(page, label).tap()
    await button(page, '确定').tap()
    // The picker must be gone before the next round, whose tap it could otherwise cover.
    await expect(dialog(page)).toHaveCount(0)
  }
  await topPage(page).locator('textarea').fill('偏干，怕闷')
  await upload(page, '添加图片', 'scenes/picnic.webp')
  await expect(button(page, '查看图片')).toBeVisible()
  await upload(page, '请上传', 'documents/review.pdf')
  await expect(button(page, 'review.pdf')).toBeVisible()
  const budget = page.getByPlaceholder('请输入0～5000之间的数值')
  // 6000 exceeds the limit of 5000, so the hint appears as text and no dialog opens. With 300 the
  // same button leads on to a confirmation.
  await budget.fill('6000')
  await button(page, '提交活动信息').tap()
  await expect(page.getByText('请输入0～5000之间的数值')).toBeVisible()
  await expect(dialog(page)).toHaveCount(0)
  await budget.fill('300')
  await button(page, '提交活动信息').tap()
  await button(page, '确定').tap()
  await expect(topPage(page)).toContainText('待审核', { timeout: 10_000 })

  await callSandbox(page, 'review-collect-record', { recordId: 8, state: 30 })
  await button(page, /新品体验官招募/).tap()
  // The date was confirmed in the picker without a choice, so 2008-12-31 is the value it offers by
  // itself.
  await expect(topPage(page)).toContainText(/所在城市.+-.+偏干，怕闷.*2008-12-31.*300.*review\.pdf/)
  await button(page, '立即开抢').tap()
  await expect(dialog(page)).toContainText('报名成功')
  await button(page, '我知道了').tap()
  await button(page, '保存图片').tap()
  await expect(page.getByText('图片保存成功')).toBeVisible()
  await expect(topPage(page)).toContainText('已报名')
})
