/*
 * Looks for things that a live room leaves behind, by comparing what the page holds early on with
 * what it holds after long use. One test enters and leaves a room many times, the other stays in a
 * busy one. Both wait for the page to calm down before each measurement, so that passing effects
 * don't count as growth.
 */
import { expect, test } from '@playwright/test'
import type { Browser, Page, Response } from '@playwright/test'
import { builds } from './builds.ts'
import { countTimers, holdings } from './holdings.ts'
import { enterRoom, floodChat, keepLiking } from './live-room.ts'
import { openPhone, rest } from './phone.ts'
import { account } from './steps.ts'

const minutes = Number(process.env.BENCH_LIVE_MINUTES) || 10
const visits = 20

/** Long enough for a room's banners, floating likes and reports to end. */
const calmDown = 8000

type Holdings = Awaited<ReturnType<typeof holdings>>

async function openHome(browser: Browser, onResponse?: (response: Response) => void) {
  const page = await openPhone(browser, `http://localhost:${builds[0]!.port}`, account)
  if (onResponse) page.on('response', onResponse)
  await page.addInitScript(countTimers)
  // The debugger would keep every printed answer alive. A build for users prints none.
  await page.addInitScript(() => (console.info = () => {}))
  await page.goto('/index.html?os=ios')
  await rest(page, calmDown)
  return page
}

async function measure(page: Page) {
  await rest(page, calmDown)
  return holdings(page)
}

/** The heap and the nodes are only printed: compiled code grows, and a chat has 30 to 60 lines. */
function compare(first: Holdings, last: Holdings) {
  console.table({ first, last })
  // These must match exactly, since one extra handler, connection or video per visit would add up.
  for (const name of ['bus handlers', 'connections', 'videos'] as const) {
    expect(last[name], name).toBe(first[name])
  }
  // Data may grow by less than a tenth: from 5000 kB it must stay below 5500 kB.
  expect(last['data (kB)']).toBeLessThan(first['data (kB)'] * 1.1)
  expect(last.timers).toBeLessThanOrEqual(first.timers)
}

test(`${visits} live rooms entered and left`, async ({ browser }) => {
  // Collects the text of scripts and styles, to prove that the room's code is loaded by the first
  // visit and not before.
  const files: Promise<string>[] = []
  const page = await openHome(browser, (response) => {
    if (/\.(js|css)$/.test(response.url())) files.push(response.text())
  })
  const hasRoomCode = async () =>
    (await Promise.all(files)).some((text) => text.includes('live-room-layer'))

  async function visit() {
    await enterRoom(page)
    await keepLiking(page, 1)
    await page.goBack()
    await page.locator('video').waitFor({ state: 'detached' })
    await rest(page)
  }

  expect(await hasRoomCode()).toBe(false)
  // This visit comes before the first measurement, so the code it loads isn't taken for a leak.
  await visit()
  expect(await hasRoomCode()).toBe(true)
  const first = await measure(page)
  // Counts from 1 because one visit is already done.
  for (let count = 1; count < visits; count++) await visit()
  compare(first, await measure(page))
  await page.close()
})

test(`${minutes} minutes in a busy live room`, async ({ browser }) => {
  const page = await openHome(browser)
  await enterRoom(page)

  async function stay(seconds: number) {
    await floodChat(page, seconds)
    await keepLiking(page, seconds)
    return measure(page)
  }

  // The room's own script would start timers during a measurement.
  const switchScript = () => page.request.post('/sandbox/live-script')
  await switchScript()
  // The arguments run in order: 60 seconds, then by default another 540 in the same room.
  compare(await stay(60), await stay((minutes - 1) * 60))
  // The same request again, to switch the script back for whatever runs next.
  await switchScript()
  await page.close()
})
