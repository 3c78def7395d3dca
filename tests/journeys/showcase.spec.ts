/*
 * Covers three kinds of product page: a feed of video clips, licences behind a captcha, and a
 * health programme that fills the cart. The feed journey sends real touch input and asks the video
 * elements themselves what is playing, as the page's looks wouldn't tell. The captcha is read from
 * the sandbox's panel in a second tab, which is closed before the code goes into the first.
 */
import {
  button,
  cartLine,
  dialog,
  expect,
  field,
  openPanel,
  swipe,
  test,
  topPage,
  touch,
} from './support'
import type { Page } from './support'

/**
 * Where the swipes through the feed start, in pixels of the viewport.
 */
const middle = { x: 195, y: 350 }

/** The files of the videos that are playing. */
const playing = (page: Page) =>
  page
    .locator('video')
    .evaluateAll((videos: HTMLVideoElement[]) =>
      videos.filter(({ paused }) => !paused).map(({ src }) => src.split('/').at(-1)),
    )

test('the video feed plays one clip at a time, wraps both ways and seeks on release', async ({
  page,
}) => {
  await page.goto('/?os=ios&as=6022#/sp-marketing/hot-active/hotindex')
  await button(page, '活动3').tap()
  await button(page, '上下滑动查看更多内容哦').tap()
  await expect.poll(() => playing(page)).toEqual(['bag-moon-caramel.mp4'])

  // Pulling down on the first clip wraps round to the last slide, where nothing plays; pushing up
  // wraps back.
  await swipe(page, middle, { y: 320 })
  const slide = page.locator('.qov-vertical-swiper-slides > :not([inert])')
  await expect(slide).toContainText('无花果雪松香薰蜡烛')
  await expect.poll(() => playing(page)).toEqual([])
  await swipe(page, middle, { y: -320 })
  await expect(slide).toContainText('新月手拎牛皮包')
  await page.waitForTimeout(300)
  await swipe(page, middle, { y: -320 })
  await expect.poll(() => playing(page)).toEqual(['watch-rose.mp4'])
  await expect(page.locator('video')).toHaveCount(3)

  const video = slide.locator('video')
  // The part of the clip already played, from 0 to 1.
  const share = () => video.evaluate((one: HTMLVideoElement) => one.currentTime / one.duration)
  await expect.poll(share).toBeGreaterThan(0)
  // The finger lands in the slider's middle, at 0.5. Moving 100 pixels right adds about 0.31,
  // which makes the 0.81 expected below; the 60 pixels upwards must not end the drag.
  const finger = await touch(page, page.getByRole('slider'))
  await finger.moveBy({ x: 100, y: -60 })
  expect(await playing(page)).toEqual([])
  await expect(slide.getByText('去抢购')).toBeHidden()
  // At a tenth of the speed, the clip hardly moves on between the release and the reading of its
  // position.
  await video.evaluate((one: HTMLVideoElement) => (one.playbackRate = 0.1))
  await finger.lift()
  await expect.poll(() => playing(page)).toEqual(['watch-rose.mp4'])
  // One digit of precision accepts less than 0.05 either way, so roughly 0.76 to 0.86.
  expect(await share()).toBeCloseTo(0.81, 1)

  await slide.getByText('去抢购').tap()
  await expect(dialog(page)).toContainText('立即购买')
  expect(await playing(page)).toEqual([])
})

test("a product's licences show after the right captcha", async ({ page }) => {
  await page.goto('/?os=ios&as=6022#/sp-marketing/product/business?productId=1301')
  await expect(dialog(page).locator('img')).toBeVisible()
  const panel = await openPanel(page)
  // Waits for the captcha to be listed, because `innerText` below reads just once.
  await expect(panel.locator('#captchas')).toContainText('6022')
  const code = /6022：(\d+)/.exec(await panel.locator('#captchas').innerText())![1]!
  await panel.close()
  await field(page, '请输入验证码').fill(code)
  await button(page, '确定').tap()
  await expect(page.getByRole('img', { name: '资质图片' })).toHaveCount(2)
})

test('goods of a health programme go into the cart', async ({ page }) => {
  await page.goto('/?os=ios&as=6022#/sp-order/healthy/recommend?recordCode=H1001')
  const card = topPage(page).locator('.healthy-program-card', { hasText: '低因挂耳咖啡' })
  await card.getByText('请选择规格').tap()
  await button(page, '确定').tap()
  // One tap raises the amount from 1 to the 2 that the cart must show.
  await card.getByLabel('增加').tap()
  await card.getByLabel('低因挂耳咖啡').tap()
  await button(page, '加入购物车').tap()
  await expect(cartLine(page, '低因挂耳咖啡').getByRole('textbox')).toHaveValue('2')
})
