/*
 * Tests the replay page with a faked player: the addresses it is told to start are recorded, and
 * its time callback is called by hand to simulate playback. Comments come from server answers that
 * overlap on purpose, to show that repeated ones are dropped.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { answer, holdAnswer, logIn, openPage, sentData, settle, tap, texts } from '@tests/support'
import { host } from '@/kit/host'
import { topPage } from '@/kit/pages/stack'
import type { PlayerOptions } from '@/kit/player'
import { readShareData } from '@/utils/wx-share/share-data'
import ReplayPage from './replay.vue'

const started: string[] = []
let playerOptions: PlayerOptions

beforeEach(() => {
  started.length = 0
  host.createPlayer = (_frame, options) => {
    // Kept so that `play` can report the play time to the page.
    playerOptions = options
    return { start: (url: string) => started.push(url), resume: vi.fn(), destroy: vi.fn() } as never
  }
  logIn()
  answer('find_info', { liveInfoVo: { id: 7, videoPath: 'whole.mp4' } })
})

/**
 * `seq` identifies a comment, so two ranges that overlap contain the same comments.
 */
const comments = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({
    seq: first + index,
    nick: '甲',
    type: 'text',
    text: `第${first + index}条`,
  }))

const lines = () => texts('.live-chat-msg')

async function play(from: number, to: number) {
  for (let second = from; second <= to; second++) {
    // Reports a fraction of a second, while the requests are expected to carry whole seconds.
    playerOptions.onTimeupdate!(second + 0.4)
    await settle(1000)
  }
}

test('follows the play time with one request in 5 s, and keeps 80 different lines', async () => {
  const releaseNotice = holdAnswer('get_live_extra_info')
  answer('find_live_slide_comments', comments(1, 18))
  await openPage(ReplayPage, '/sp-live/live-room/replay?liveId=7')
  await settle()
  // The notice arrives after the comments and still has to stand above them.
  await releaseNotice({ convertConfigLiveVo: { publicNotice: '欢迎' } })
  expect(lines()[0]).toContain('公告')

  // Comments 10 to 24 repeat nine of the first 18. Six new ones and the notice make 18 + 6 + 1 =
  // 25 lines.
  answer('find_live_slide_comments', comments(10, 15))
  await play(0, 5)
  expect(lines()).toHaveLength(25)
  // Adds 25 to 100. The oldest lines are cut, the notice among them, so 21 to 100 remain.
  answer('find_live_slide_comments', comments(1, 100))
  await play(6, 11)

  expect(sentData('find_live_slide_comments')).toEqual([
    { liveId: '7', limit: 20 },
    { liveId: '7', limit: 20, time: 1 },
    { liveId: '7', limit: 10, time: 6 },
    { liveId: '7', limit: 10, time: 11 },
  ])
  expect([lines().length, lines()[0], lines()[79]]).toEqual([
    80,
    expect.stringContaining('第21条'),
    expect.stringContaining('第100条'),
  ])
})

test("plays a product's clip first, and the whole recording on leaving it", async () => {
  answer('find_goods_page', { list: [{ goodsId: 3, seq: 1, price: 9, videoPath: 'clip.mp4' }] })
  await openPage(ReplayPage, '/sp-live/live-room/replay?liveId=7&goodsId=3')
  await settle()
  await tap('进入回放')

  // The clip starts first; the tap on 进入回放 then starts the recording.
  expect(started).toEqual(['clip.mp4', 'whole.mp4'])
})

test("the page's own share leads to the replay", async () => {
  answer('get_live_extra_info', {})
  await openPage(ReplayPage, '/sp-live/live-room/replay?liveId=7')
  await settle()
  expect(readShareData(topPage()!).miniPath).toMatch(/^\/sp-live\/live-room\/replay\?.*liveId=7/)
})
