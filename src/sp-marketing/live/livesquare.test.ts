/*
 * Checks the marks of the rooms on the live square, and the poster that a tap on a room or a room
 * id in the query brings up. Drawing is mocked to give a fixed address, so what counts here is the
 * request for the code picture and the image that appears.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  answer,
  element,
  elements,
  holdAnswer,
  logIn,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  texts,
  toast,
} from '@tests/support'
import LiveSquare from './livesquare.vue'
import { drawShareCanvas } from './livesquare/draw-poster'

vi.mock('./livesquare/draw-poster')

const route = '/sp-marketing/live/livesquare'

beforeEach(() => {
  logIn()
  vi.mocked(drawShareCanvas).mockResolvedValue('blob:poster')
  // Live and replay codes of the rooms 21 to 25. The last pair, 103 with 2, matches no known
  // state, so five rooms show only four marks.
  const states = [[105], [102], [107, 0], [103, 1], [103, 2]]
  answer(
    'get_live_list',
    states.map(([wechatLiveState, wechatReplayState], index) => ({
      liveRoomId: 21 + index,
      wechatLiveState,
      wechatReplayState,
    })),
  )
})

test('marks the rooms by their state, and opens the poster of the room in the query', async () => {
  answer('get_wx_qr_code', 'code.png')
  await openPage(LiveSquare, `${route}?roomId=22`)
  await settle()

  expect(texts('.live-mark')).toEqual(['直播中', '未开始', '回放', '已结束'])
  expect(sentData('get_wx_qr_code')).toMatchObject([
    { scene: expect.stringMatching(/^liveId=22,uid=\d+$/) },
  ])
  expect(elements('[alt=海报]')).toHaveLength(1)
})

test('makes one poster at a time, and tries again after a failure', async () => {
  await openPage(LiveSquare, route)
  await settle()
  const release = holdAnswer('get_wx_qr_code')
  await tap(element('.live-room-card'))
  // The first request is still held, so this tap must not send another.
  await tap(element('.live-room-card'))
  await release(refusal('繁忙'))
  expect([toast(), sentData('get_wx_qr_code').length]).toEqual(['海报生成失败', 1])

  answer('get_wx_qr_code', 'code.png')
  await tap(element('.live-room-card'))
  expect(elements('[alt=海报]')).toHaveLength(1)
})
