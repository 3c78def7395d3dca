/*
 * Plays the games of a live room, with sandbox calls in the role of the host. One test has two
 * viewers in the room and checks that chat, wheel and winners' list reach both; the other taps
 * without a break through a rain of red packets. The viewers have to be in the room before a game
 * is started, and its outcome is set before the page reveals it.
 */
import { button, callSandbox, dialog, expect, field, tapOn, test, topPage, touch } from './support'
import type { Page } from './support'

/** No script and no sample game run in this room. */
const liveId = 9002

/**
 * The room is filled in for each call. A liveId among the fields would replace it, since they are
 * spread last.
 */
const direct = (page: Page, call: string, fields = {}) =>
  callSandbox(page, call, { liveId, ...fields })

async function enter(page: Page, uid: number) {
  await page.goto(`/?os=ios&as=${uid}#/sp-live/live-room/app?liveId=${liveId}`)
  // Waits for the entry message, so that the calls that follow find the viewer in the room.
  await expect(page.getByText('进入了直播间')).toBeVisible()
}

async function say(page: Page, text: string) {
  await button(page, '说点什么...').tap()
  await field(page, '说点什么...').fill(text)
  await button(page, '发送').tap()
}

/** The name of the prize that stands highest, which is under the pointer. */
const prizeAtPointer = (page: Page) =>
  page.locator('.live-prize-wheel li p').evaluateAll((names) => {
    const top = (name: Element) => name.getBoundingClientRect().top
    // Turning the wheel moves the names on the screen but not in the document, so they are sorted
    // by position. Tops of 120, 80 and 200 give the name at 80.
    return names.sort((one, other) => top(one) - top(other))[0]!.textContent
  })

/** Taps one of the small packets, which has fallen on when the finger lifts. */
async function tapFallingPacket(page: Page) {
  const packet = page.locator('.live-falling-packets img').nth(2)
  const fallTo = (time: number) =>
    packet.evaluate((image, time) => {
      // The fall is paused and set by hand. The finger goes down at 0 ms and lifts at 500 ms, when
      // the packet is no longer beneath it, so a count that relied on a click at that point could
      // miss it.
      const [fall] = image.getAnimations()
      fall!.pause()
      fall!.currentTime = time
    }, time)
  await fallTo(0)
  const finger = await touch(page, packet)
  await fallTo(500)
  await finger.lift()
}

test('two viewers talk, and the one who says the right words wins at the wheel', async ({
  page,
  context,
}) => {
  // Both pages share one browser context, so it is the account in each address that tells the
  // viewers apart.
  const other = await context.newPage()
  await enter(other, 6022)
  await enter(page, 6021)
  await direct(page, 'start-wheel')

  await say(other, '口令是什么呀')
  await expect(page.getByRole('log')).toContainText('口令是什么呀')
  await say(page, '好运连连看')
  await expect(other.getByRole('log')).toContainText('好运连连看')

  // The prize is fixed before the spin. The dialog and the name under the pointer must then agree
  // on it.
  await direct(page, 'choose-wheel-prize', { sector: 4 })
  await button(page, '还剩3次').tap()
  await expect(dialog(page).last()).toContainText(/恭喜获得\s*美妆专享券/, { timeout: 10_000 })
  expect(await prizeAtPointer(page)).toBe('美妆专享券')
  await button(page, '立即下单').tap()

  await button(other, /^转盘/).tap()
  // The s flag lets the dots run across line breaks, as the pattern spans the whole dialog from
  // the remaining turns to the winner's name and prize.
  await expect(dialog(other)).toContainText(/还剩2次.*中奖名单.*小满美妆专享券/s)

  await button(page, /^转盘/).tap()
  await button(page, '抽奖记录').tap()
  await button(page, '查看').tap()
  await expect(page).toHaveURL(/user\/coupon/)
  await expect(topPage(page)).toContainText('美妆专享券')
})

test('a finger that taps from the first moment of the red-packet rain catches packets and sees its prize', async ({
  page,
}) => {
  await enter(page, 6021)
  await direct(page, 'announce-rain', { prize: 'points' })
  await direct(page, 'start-rain')
  await expect(dialog(page)).toContainText('快速点击红包')

  // On the packet, and later beside the button of the prize, where a tap closes it too.
  const finger = { x: 195, y: 500 }
  const count = page.locator('.live-rain-packet b')
  await tapOn(page, finger, 160, count)
  // Between 4 and 9 taps have counted by now. A single one would not show that repeated taps are
  // caught.
  await expect(count).toHaveText(/[4-9]/)
  const taps = Number(await count.innerText())
  await tapFallingPacket(page)
  // Exactly one more, so the falling packet counts once and no earlier tap is still being added.
  await expect(count).toHaveText(String(taps + 1))
  await direct(page, 'end-rain', { outcome: 'win' })
  // The finger taps on from the end of the rain until the prize is there, as a player's would.
  await tapOn(page, finger, 160, button(page, '开心收下'))
  await page.waitForTimeout(1000)
  // This tap needs the button to be still there after a second, so it fails if one of the stray
  // taps has closed the prize.
  await button(page, '开心收下').tap()
  await expect(dialog(page)).toHaveCount(0)
})
