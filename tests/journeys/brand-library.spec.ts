/*
 * Downloads pictures and videos from a brand's lookbook, first a few by hand and then a whole
 * column. One picture is missing from the storage, so both journeys also show how a failure is
 * counted beside the files that were saved.
 */
import { button, checkbox, dialog, expect, scroller, test, topPage } from './support'
import type { Page } from './support'

async function openLookbook(page: Page) {
  await page.goto('/?os=ios&as=6021#/sp-marketing/activity-zone/index')
  await button(page, '查看活动').first().tap()
  await page.getByRole('tab', { name: '春季画册' }).tap()
}

test('a selection survives the next page, and one toast counts saved and failed', async ({
  page,
}) => {
  await openLookbook(page)
  await button(page, '批量下载').tap()
  const ticks = checkbox(page, '选择图片')
  await expect(ticks).toHaveCount(14)
  await ticks.first().tap()
  // A picture is already chosen, so the video is refused and must not add to the count.
  await checkbox(page, '选择视频').first().tap()
  await expect(page.getByText('请选择其他图片，视频仅支持单个下载')).toBeVisible()

  // Scrolling to the end loads the next page, which brings the boxes from 14 to 25.
  await scroller(page).evaluate((element) => element.scrollTo(0, element.scrollHeight))
  await expect(ticks).toHaveCount(25)
  await ticks.nth(13).tap() // the picture that is missing from the storage
  await ticks.nth(20).tap()
  // The three are the first, the 14th and the 21st picture, so the tick made before the second
  // page loaded still counts.
  await expect(topPage(page)).toContainText('已选3张')
  await button(page, '下载至本地').tap()
  await expect(page.getByText('保存成功2张到相册,保存失败1张')).toBeVisible()
  await expect(ticks).toHaveCount(0)
})

test('a whole column is downloaded with its videos, and its record follows', async ({ page }) => {
  // The browser drops downloads that come too fast, so the phone's album takes the files.
  await openLookbook(page)
  await page.evaluate(() => {
    // Each saved file adds its type to an attribute of the body, where the test can count them.
    window.phoneHost!.saveToAlbum = async ({ type }) => (document.body.dataset.saved += ` ${type}`)
  })
  async function downloadAll() {
    await button(page, '图片').tap()
    await button(page, '批量下载').tap()
    await checkbox(page, '全选').tap()
    await expect(topPage(page)).toContainText('已选25张')
    await button(page, '下载至本地').tap()
  }
  await downloadAll()
  // The 25 pictures and 2 videos make 27 files. One picture fails, which leaves 26.
  await expect(topPage(page)).toContainText('成功下载26张 失败1张', { timeout: 20_000 })
  expect((await page.locator('body').getAttribute('data-saved'))!.match(/video/g)).toHaveLength(2)
  await button(page, '下载失败').tap()
  // A list with one pattern also demands that there is exactly one row.
  await expect(topPage(page).locator('.brand-file-row')).toHaveText([/image_1115\s*重新下载/])

  await button(page, '返回').tap()
  await downloadAll()
  // The column has been downloaded before, so the app asks before it starts again.
  await expect(dialog(page)).toContainText('确定重新全部下载')
})
