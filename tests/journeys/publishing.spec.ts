/*
 * Covers the life of a circle post: writing it, having it approved, reactions from a second
 * account, leaving the editor with the back key, and sharing. `write` fills the editor and stops
 * there, which is all the back key test needs, while `publish` continues from it to the submitted
 * post. The sharing test starts from an existing post instead and opens the codes in its posters
 * in new tabs.
 */
import jsQR from 'jsqr'
import sharp from 'sharp'
import { button, checkbox, dialog, expect, field, openPanel, test, topPage } from './support'
import type { Page } from './support'

const title = '新买的水桶包，自己就能站稳'
const photos = ['bag-stool', 'unboxing'].map(
  (name) => `sandbox/pictures/picture/scenes/${name}.webp`,
)

async function write(page: Page) {
  await page.goto('/?os=ios&as=6021#/sp-user/circle/usercenter?tabIndex=2')
  await button(page, '发布').tap()
  await button(page, '本地图片').tap()
  // The chooser opens during the tap, so the wait for it has to be in place before.
  const chooser = page.waitForEvent('filechooser')
  await button(page, '添加图片').tap()
  await (await chooser).setFiles(photos)
  // One preview is expected for each entry of `photos`; the text is filled in only once both are
  // there.
  await expect(button(page, '查看图片')).toHaveCount(2)
  await field(page, '填写标题').fill(title)
  await field(page, '说说你的使用感受').fill('底部有衬板，放在椅子上不会倒。')
}

async function publish(page: Page) {
  await write(page)
  await button(page, /^添加商品/).tap()
  await dialog(page).getByRole('checkbox').first().tap()
  // The number in the label is the count of chosen items, so this button is found only if exactly
  // one product is ticked.
  await button(page, '确认(1)').tap()
  await button(page, /^话题/).tap()
  await checkbox(page, /开箱实拍/).tap()
  await button(page, '确认(1)').tap()
  await button(page, '发布').tap()
  await button(page, '我知道了').tap()
}

test('a post is published, approved, and then liked and commented on by somebody else', async ({
  page,
  context,
}) => {
  await publish(page)
  const card = topPage(page).locator('.circle-own-post').filter({ hasText: title })
  await expect(card).toContainText('审核中')

  const panel = await openPanel(page)
  // Locators are looked up again at each use, so after the approval this one finds nothing and its
  // count falls to 0.
  const waiting = panel.locator('#post-review li').filter({ hasText: title })
  await waiting.getByRole('button', { name: '通过' }).click()
  await expect(waiting).toHaveCount(0)

  // The second account lives in its own tab and is chosen by `as=6022`, while the author's tab
  // stays open as 6021.
  const reader = await context.newPage()
  await reader.goto('/?os=ios&as=6022#/sp-user/circle/topic?id=7')
  const post = reader.locator('.circle-material-content-item').filter({ hasText: title })
  await post.getByRole('button', { name: '点赞 0' }).tap()
  await expect(post.getByRole('button', { name: '点赞 1' })).toBeVisible()
  await post.getByRole('button', { name: '评论 0' }).tap()
  await field(reader, '我也来说点什么~').fill('装得下平板吗？')
  await reader.keyboard.press('Enter')
  await expect(dialog(reader).getByText('装得下平板吗？')).toBeVisible()

  await page.bringToFront()
  await button(page, '已通过').tap()
  // `card` was first found in the list under review; the same locator now finds the post in the
  // approved list.
  await expect(card.getByRole('button', { name: '点赞 1' })).toBeVisible()
  await expect(card.getByRole('button', { name: '评论 1' })).toBeVisible()
})

test('pressing the back key again and again keeps the written post', async ({ page }) => {
  await write(page)
  // Going back doesn't change `history.length`, so a larger number at the end would mean that
  // entries were pushed meanwhile.
  const entries = await page.evaluate(() => history.length)
  for (let press = 0; press < 3; press++) await page.goBack()
  // Each press opens the question or closes it again, and two quick ones may count as one.
  const question = page.getByText('是否将本次编辑的内容，保存到草稿箱')
  // A further press is made only while the question is hidden, because it would close an open one.
  // If two of the three presses count as one, the question ends up closed and one more opens it.
  await expect(async () => {
    if (!(await question.isVisible())) await page.goBack()
    await expect(question).toBeVisible({ timeout: 2000 })
  }).toPass()
  await expect(field(page, '填写标题')).toHaveValue(title)
  // Entries added without a tap would make the real key leave the app.
  expect(await page.evaluate(() => history.length)).toBe(entries)

  await button(page, '不保存').tap()
  await expect(page.locator('.page-frame')).toHaveCount(1)
})

test("both posters' codes lead to the post, and every route reports one share", async ({
  page,
  context,
}) => {
  await page.goto('/?os=ios&as=6021#/sp-user/circle/detail?id=4')
  // Replaces the phone's share function with one that downloads the picture, so that the test can
  // read it. It is set after the page has loaded, since a new document would lose it. Shares of
  // another type than 2 end without doing anything.
  await page.evaluate(() => {
    window.phoneHost!.share = async ({ type, imageUrl }) => {
      if (type !== 2) return
      Object.assign(document.createElement('a'), { href: imageUrl, download: 'poster' }).click()
    }
  })
  let reports = 0
  // Only requests of this page are counted, not those of the friend's tabs.
  page.on('request', (request) => request.url().endsWith('/columns/shares') && reports++)
  await button(page, /^分享 /).tap()

  for (const index of [0, 1]) {
    const download = page.waitForEvent('download')
    await button(page, '分享图片').nth(index).tap()
    const picture = sharp(await (await download).path())
      .ensureAlpha()
      .raw()
    const { data, info } = await picture.toBuffer({ resolveWithObject: true })
    const friend = await context.newPage()
    await friend.goto(jsQR(new Uint8ClampedArray(data), info.width, info.height)!.data)
    if (index) await friend.getByText('在应用中打开').tap() // the web link has a landing page
    await friend.waitForURL(/#\/sp-user/)
    // Just the hash of the reached address is kept; the query before it is replaced to open the
    // same route as 6022.
    await friend.goto(`/?os=ios&as=6022${new URL(friend.url()).hash}`) // posts need a login
    await expect(topPage(friend)).toContainText('第一步')
    await friend.close()
  }

  // `all()` takes the buttons present at this moment without waiting. The counter has been running
  // since before the posters, so their reports count towards the six too.
  for (const route of await button(page, /^(微信|朋友圈|复制链接)$/).all()) await route.tap()
  await expect.poll(() => reports).toBe(6)
})
