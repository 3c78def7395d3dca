/*
 * Tests the screens around a live: the countdown before its start, and the end screen from which a
 * next live can be reserved.
 */
import { expect, test } from 'vitest'
import { addresses, answer, holdAnswer, logIn, mount, settle, tap, text } from '@tests/support'
import { date } from '@/framework/utils/date'
import type { LiveInfo } from '@/service/live'
import LiveEnd from '../live-end.vue'
import StartCountDown from './start-count-down.vue'

const inSeconds = (seconds: number) =>
  date(Date.now() + seconds * 1000).format('YYYY-MM-DD HH:mm:ss')

test('counts down to the start, shows the days only while there are any, and then waits', async () => {
  // 93,784.999 seconds are 86,400 + 7,200 + 180 + 4.999, that is one day, two hours, three minutes
  // and almost five seconds. The start time is formatted in whole seconds and loses its fraction,
  // so the pattern accepts 03 as well as 04.
  const { props, root } = mount(StartCountDown, { props: { startTime: inSeconds(93_784.999) } })
  const shown = () => root.textContent!.replace(/\s/g, '')
  expect(shown()).toMatch(/^距离开播1天02:03:0[34]$/)

  props.startTime = inSeconds(3)
  await settle()
  expect(shown()).toMatch(/^距离开播00:00:0[23]$/)
  await settle(3000)
  expect(shown()).toBe('预约时间已到，等待主播开播~')
})

test('reserves a next live from an ended room, and opens it once the reservation is made', async () => {
  logIn()
  answer('live_room_information', {
    liveInfoVo: [{ id: 8, liveName: '下一场', reservationCount: 4 }],
  })
  // Keeps the answer back until release is called, so the page can be examined while the
  // reservation is pending.
  const release = holdAnswer('reservation_live')
  const liveInfoVo = { id: 7, isReplayRecording: 1, recordingStatus: 0 } as LiveInfo
  mount(LiveEnd, { props: { liveInfoVo, imUser: {}, anchorQueryVo: {} } })
  await settle()
  expect(text()).not.toContain('直播回放')

  await tap('预约直播')
  expect(addresses()).not.toContain('/sp-live/live-room/index?liveId=8')
  await release(null)
  // The room opens only now, after the answer.
  expect(addresses().at(-1)).toContain('/sp-live/live-room/index')
  // The 4 reservations from the answer plus the one just made.
  expect(document.body.textContent).toContain('5人已预约')
})
