/*
 * Tests a live room as its viewers see it: the chat between two of them, lost connections, a flood
 * of comments, and the video that floats over other pages. A viewer enters through the app's
 * address and then acts by taps, while sandbox calls play the part of the service and cut
 * connections, mute, block or change the room's status. Those calls share one room number, so the
 * pages of a test meet in the same room.
 */
import { button, callSandbox, expect, field, swipe, tab, test } from './support'
import type { Page, Route } from './support'

/** No script runs in this room, and its default stream is HLS. */
const liveId = 9002

const comments = (page: Page) => page.getByRole('log').last()
const video = (page: Page) => page.locator('video').last()
/**
 * With 'mute' and { uid: 6021 } this calls live-mute with { liveId: 9002, uid: 6021 }.
 */
const direct = (page: Page, call: string, fields = {}) =>
  callSandbox(page, `live-${call}`, { liveId, ...fields })

async function expectPlaying(page: Page) {
  const time = () => video(page).evaluate((element: HTMLVideoElement) => element.currentTime)
  // A video counts as playing once its time differs from this first reading, so a paused one fails
  // when the poll runs out.
  const before = await time()
  await expect.poll(time).not.toBe(before)
}

async function enter(page: Page, uid: number, os = 'ios') {
  await page.goto(`/?os=${os}&as=${uid}`)
  if (os === 'android') await button(page, '同意').tap()
  // A new hash doesn't reload the document, so the app goes on from its start page, with the
  // consent on Android already given.
  await page.evaluate((id) => (location.hash = `/sp-live/live-room/app?liveId=${id}`), liveId)
  await expect(page.getByText('进入了直播间')).toBeVisible()
}

async function say(page: Page, text: string) {
  await button(page, '说点什么...').tap()
  // The text goes to whatever has the focus, so typing must wait until the field has taken it.
  await expect(field(page, '说点什么...')).toBeFocused()
  await page.keyboard.insertText(text)
  await page.keyboard.press('Enter')
}

test('two viewers talk, also after a cut connection, until one is muted and blocked', async ({
  page,
  context,
}) => {
  const other = await context.newPage()
  await enter(page, 6022)
  await enter(other, 6021, 'android')
  await expect(page.getByText('小满：进入了直播间')).toBeVisible()
  await other.waitForTimeout(1000) // a viewer sends one event a second
  await button(other, '关注').tap()
  await expect(button(page, '我也要关注')).toBeVisible()
  await say(other, '焦糖色还有中号吗')
  await expect(comments(page)).toContainText('焦糖色还有中号吗')

  // Both waits start before the cut, or a quick reconnection could ask for the extra info
  // unnoticed. The next comment is sent after both pages have asked.
  const caughtUp = [page, other].map((one) => one.waitForResponse('**/get_live_extra_info'))
  await direct(page, 'disconnect')
  await Promise.all(caughtUp)
  await say(page, '有的，刚买到')
  await expect(comments(other)).toContainText('有的，刚买到')
  // Catching up must not show a comment a second time that had arrived before the cut.
  await expect(comments(page).getByText('焦糖色还有中号吗')).toHaveCount(1)

  await direct(page, 'mute', { uid: 6021 })
  await expect(button(other, '您已被禁言')).toBeVisible()
  // The mute is meant for one viewer, so the other keeps the input.
  await expect(button(page, '说点什么...')).toBeVisible()

  // The block follows a cut at once, so it has to reach a viewer whose connection has just been
  // lost.
  await direct(page, 'disconnect')
  await direct(page, 'block', { uid: 6021 })
  await expect(other.getByText('您已被主播拉黑啦')).toBeVisible()
  await expect(tab(other, '首页')).toBeVisible()
  await expect(other.locator('video')).toHaveCount(0)
})

/**
 * Each key completes a test title, and each function sets up its fault before the viewer enters.
 * The faults strike once, so a second attempt gets through.
 */
const breakdowns: Record<string, (page: Page) => Promise<unknown>> = {
  'whose request to join was lost': (page) =>
    page.route('**/chat/join', (route) => route.abort(), { times: 1 }),

  async 'whose connection broke at once'(page) {
    const logIn = () => page.waitForRequest('**/chat/login')
    // Resolves at the second login request, counted from now. It isn't awaited here, because the
    // page that logs in hasn't been opened yet.
    const nextSession = logIn().then(logIn)
    // A line that begins with a colon is a comment in an event stream, so this one opens, brings
    // no event and ends.
    const stream = { contentType: 'text/event-stream', body: ': open\n\n' }
    await page.route('**/chat/events?*', (route) => route.fulfill(stream), { times: 1 })
    /** Answers late, and for a session that the service no longer knows. */
    const refuse = async (route: Route) => {
      // Holding the first profile request until the second login makes its answer arrive when a
      // newer session has begun. The page must not take that late refusal for the end of the new
      // session.
      await nextSession
      const postData = { ...route.request().postDataJSON(), session: 'ended' }
      await route.continue({ postData: JSON.stringify(postData) })
    }
    await page.route('**/chat/profile', refuse, { times: 1 })
  },
}

for (const [name, breakDown] of Object.entries(breakdowns)) {
  test(`a viewer ${name} talks all the same`, async ({ page, context }) => {
    const other = await context.newPage()
    // The other viewer enters before the fault is set up, on a page of its own, and so can receive
    // what the troubled one says.
    await enter(other, 6021)
    await breakDown(page)
    await enter(page, 6022)
    await say(page, '有人在吗')
    await expect(comments(other)).toContainText('有人在吗')
    await say(other, '在的')
    await expect(comments(page)).toContainText('在的')
  })
}

test('the chat stands still while the viewer reads back, however much arrives', async ({
  page,
}) => {
  await enter(page, 6022)
  await direct(page, 'flood', { count: 200 })
  await expect(page.getByText('第200条评论')).toBeInViewport({ ratio: 1 })
  await swipe(page, comments(page), { y: 150 })
  const scrollTop = () => comments(page).evaluate((list) => list.scrollTop)
  // Reads the position after a pause, so that a scroll still running from the swipe isn't mistaken
  // for a jump.
  await page.waitForTimeout(1000)
  const position = await scrollTop()

  await direct(page, 'flood', { count: 500 })
  // Accepts counts from 30 to 99: the text must begin with the two digits.
  await expect(button(page, /^[3-9]\d条新消息/)).toBeVisible()
  expect(await scrollTop()).toBe(position)

  // This tap ends the reading back. The list follows new comments again, so the 600th comes into
  // view.
  await button(page, /条新消息/).tap()
  await direct(page, 'flood', { count: 600 })
  await expect(page.getByText('第600条评论')).toBeInViewport()
})

for (const os of ['ios', 'android']) {
  test(`the video floats over another page and ends with the room (${os})`, async ({ page }) => {
    await enter(page, 6022, os)
    await expectPlaying(page)
    await button(page, '更多').tap()
    await button(page, '清晰度').tap()
    await button(page, '高清').tap()
    await expect(video(page)).toHaveAttribute('src', /720/)

    // Opening another page keeps the video in a small window, whereas going back from the room, at
    // the end of this test, removes it.
    await page.evaluate(() => (location.hash = '/sp-user/user/about'))
    const floatingWindow = button(page, '返回直播间')
    const { x, y } = (await floatingWindow.boundingBox())!
    await swipe(page, floatingWindow, { x: -100, y: -200 })
    // Polls until the window rests where the swipe put it: from (250, 500) it must come to (150,
    // 300).
    await expect
      .poll(() => floatingWindow.boundingBox())
      .toMatchObject({ x: expect.closeTo(x - 100), y: expect.closeTo(y - 200) })
    // Status 4 hides the window but doesn't end it, as status 1 brings it back playing.
    await direct(page, 'status', { status: 4 })
    await expect(floatingWindow).toBeHidden()
    await direct(page, 'status', { status: 1 })
    await expect(floatingWindow).toBeVisible()
    await expectPlaying(page)

    await floatingWindow.tap()
    await expect(button(page, '说点什么...')).toBeVisible()
    // The chosen quality must outlast the floating and the return to the room.
    await expect(video(page)).toHaveAttribute('src', /720/)
    await expectPlaying(page)

    await page.goBack()
    await expect(tab(page, '首页')).toBeVisible()
    await expect(page.locator('video')).toHaveCount(0)
  })
}
