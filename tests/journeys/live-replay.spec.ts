/*
 * Follows three journeys through live streams: a replay opened from the list, an anchor's
 * showcase, and the poster of a room. The first two share the purchase steps, which leave the
 * order sheet for the address page and expect the sheet back with the new address. The third reads
 * the saved poster's QR code in Node and opens its link.
 */
import jsQR from 'jsqr'
import sharp from 'sharp'
import { button, expect, test, topPage } from './support'
import type { Page } from './support'

const folder = '/?os=ios&as=6022#/sp-live'

async function buyForAnotherAddress(page: Page) {
  const sheet = page.getByRole('dialog', { name: '确认订单' })
  await button(page, '立即抢购').first().tap()
  await sheet.getByText('10000006022').tap()
  await expect(topPage(page)).toContainText('地址管理')
  const videos = page.locator('video')
  // Looks once, without waiting. It also passes with no video in the page, since some() of an
  // empty list is false.
  const isPlaying = await videos.evaluateAll((all: HTMLVideoElement[]) =>
    all.some(({ paused }) => !paused),
  )
  expect(isPlaying).toBe(false)
  await topPage(page).getByText('陈知夏').tap()
  await expect(sheet).toContainText('陈知夏')
}

test('a replay from the list plays a clip, sells, and closes both of its pages', async ({
  page,
}) => {
  await page.goto(`${folder}/live-room/list?liveStatus=2`)
  await page.getByText('黄皮显白口红一次试完').tap()
  await button(page, /^直播商品/).tap()
  await button(page, '看讲解').first().tap()
  await button(page, '进入回放').tap()
  await button(page, /^直播商品/).tap()
  await buyForAnotherAddress(page)

  // The sheets close in the reverse of their opening, with one step back for each.
  for (const name of ['确认订单', '直播商品']) {
    await page.goBack()
    await expect(page.getByRole('dialog', { name })).toBeHidden()
  }
  await button(page, '返回').tap()
  await expect(topPage(page)).toContainText('直播广场')
  await expect(page.locator('video')).toHaveCount(0)
})

test("an anchor's showcase passes the chosen address on to the purchase", async ({ page }) => {
  await page.goto(`${folder}/anchor/index?anchorId=71`)
  await page.getByRole('tab', { name: '橱窗商品' }).tap()
  await buyForAnotherAddress(page)
})

test("the code of a room's poster opens that room", async ({ page }) => {
  await page.goto(`${folder}/live-room/app?liveId=9003`)
  await button(page, '分享给好友').tap()
  await button(page, '生成海报').tap()
  await expect(page.getByAltText('海报')).toBeVisible()
  const download = page.waitForEvent('download')
  await button(page, '保存图片').tap()

  // jsQR needs raw pixels of four bytes, hence the alpha channel and no encoding.
  const picture = sharp(await (await download).path())
    .ensureAlpha()
    .raw()
  const { data, info } = await picture.toBuffer({ resolveWithObject: true })
  const link = jsQR(new Uint8ClampedArray(data), info.width, info.height)!.data
  expect(link).toMatch(/\/live-room\/index\?scene=sId=6022,liveId=9003$/)
  // Puts a query before the hash, so that user 6021 opens the link that 6022 shared.
  await page.goto(link.replace('/#', '/?os=ios&as=6021#'))
  await expect(topPage(page)).toContainText('香水盲选之夜')
})
