/*
 * Follows a reader through the community pages: one journey likes and comments on a post, one
 * plays and downloads a product's video, and one sees the download fail. Each test starts from an
 * address that names the account, and finds posts and videos by their visible text or by the
 * player's class. The play state is read from the video element itself, so the checks do not
 * depend on how the controls look.
 */
import { button, dialog, expect, field, test, topPage, touch } from './support'
import type { Page } from './support'

const video = (page: Page) => page.locator('.circle-video-player')
/**
 * Returns the state at one moment. Playback starts and stops asynchronously, so callers poll this
 * until it has the expected value.
 */
const isPaused = (page: Page) => video(page).evaluate((element: HTMLVideoElement) => element.paused)

/** The finger rests before it lifts: a tap on a page that still glides would only stop it. */
async function scrollDown(page: Page) {
  // The finger starts low at y 700 and moves up by 400, which leaves it at 300, still inside the
  // page.
  const finger = await touch(page, { x: 195, y: 700 })
  await finger.moveBy({ y: -400 })
  await page.waitForTimeout(200)
  await finger.lift()
}

test('a reader walks from a column to a post, likes it and comments', async ({ page }) => {
  await page.goto('/?os=ios&as=6024#/sp-user/circle/index')
  await button(page, '通勤包袋 有更新').tap()
  await button(page, '手提包').tap()
  await button(page, '小满').tap()
  await button(page, '点赞 214').tap()
  // The count is part of the button's accessible name, so the like turns 214 into 215 and the
  // button has to be looked up under its new name.
  await expect(button(page, '点赞 215')).toHaveAttribute('aria-pressed', 'true')

  await button(page, '评论 2').tap()
  await field(page, '我也来说点什么~').fill('我选奶油白')
  await page.keyboard.press('Enter')
  await expect(dialog(page).getByRole('listitem').last()).toContainText('我选奶油白')
  await button(page, '关闭').tap()
  // The count in the post's own button has to rise from 2 to 3 as well, not just the list in the
  // dialog.
  await expect(button(page, '评论 3')).toBeVisible()

  await page.goBack()
  await button(page, '手提包').tap()
  // The post is opened a second time, so 215 shows that the like outlives the page on which it was
  // given.
  await expect(button(page, '点赞 215')).toBeAttached()
  await button(page, '返回').tap()
  await expect(button(page, '通勤包袋')).toBeVisible()
})

test('a video from the product page plays under its controls, also after a reload', async ({
  page,
}) => {
  await page.goto('/?os=ios&as=6022#/pages/product/detail?productId=1002')
  await topPage(page).getByText('商品信息').waitFor()
  await scrollDown(page)
  await topPage(page).getByText('一只包，从早八背到晚餐。').tap()
  await expect.poll(() => isPaused(page)).toBe(false)
  await button(page, '播放或暂停').tap()
  await expect.poll(() => isPaused(page)).toBe(true)

  await button(page, /^下载/).tap()
  await expect(button(page, '播放')).toBeVisible()
  // One reading is enough here: the video was already paused before the download, and the download
  // must not have started it again.
  expect(await isPaused(page)).toBe(true)

  await page.reload()
  await expect(video(page)).toBeVisible()
  // Exactly one set of controls may exist after the reload. Visibility of the player alone would
  // not reveal a second set.
  await expect(page.locator('.circle-video-controls')).toHaveCount(1)
  await page.goBack()
  await expect(topPage(page).locator('.goods-detail')).toBeVisible()

  // With their code already loaded, the controls are mounted in the same render as the player.
  await topPage(page).getByText('商品信息').waitFor()
  await scrollDown(page)
  await topPage(page).getByText('一只包，从早八背到晚餐。').tap()
  await expect.poll(() => isPaused(page)).toBe(false)
})

test('an error page is not saved as a video', async ({ page }) => {
  // The header lets a script from another origin read the 404. Without it a cross-origin fetch
  // would be rejected before its status could be seen, which is a different failure from the one
  // tested.
  await page.route('**/video/*.mp4', (route) =>
    route.fulfill({ status: 404, headers: { 'access-control-allow-origin': '*' } }),
  )
  await page.goto('/?os=ios&as=6022#/sp-user/circle/search?dtype=1&proType=1&productId=1002')
  await button(page, /^下载/).tap()
  await expect(page.getByText('下载失败~')).toBeVisible()
  // The progress message has to go away too, or the page would report a failure and a running
  // download together.
  await expect(page.getByText('正在下载中...')).toBeHidden()
})
