/*
 * Checks the column of live rooms, from the texts on a card to loading and reserving.
 * `describeLive` is tested directly; the component is mounted with one anchor and a prepared list
 * of rooms. Logging in and the home page's show event are what make it request rooms.
 */
import {
  answer,
  elements,
  holdAnswer,
  logIn,
  mount,
  networkError,
  sent,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { expect, test } from 'vitest'
import { bus } from '@/kit/bus'
import type { HomeChannel, HomeLive } from '@/service/home'
import HomeColumn from './home-column.vue'
import { describeLive } from './live-texts'

const rooms = 'find_live_info_by_anchor_id'
const item: HomeChannel = {
  type: 2,
  anchorList: ['71'],
  bgUrl: '',
  height: 380,
  location: [],
  titleHeight: '',
  titleUrl: '',
}
const live: HomeLive = {
  id: 3,
  liveStatus: 0,
  anchorName: '阿沫',
  anchorAvatar: '',
  coverImagePath: '',
}

// Each row overrides fields of `live`, whose status 0 means upcoming. With status 1 the eight
// reservations are ignored, and a view count of "0" gives no text.
test.each([
  [
    { liveStatus: 4, viewStr: '1.2万' },
    { isUpcoming: false, audience: '1.2万观看' },
  ],
  [{ liveStatus: 1, viewStr: '0', reservationStr: '8' }, { audience: '' }],
  [
    { reservationStr: '8', startTime: '2024-12-31 09:05:00' },
    { isUpcoming: true, audience: '8人已预约', startTime: '12/31  09:05' },
  ],
])('the card of %o', (fields, card) => {
  expect(describeLive({ ...live, ...fields })).toMatchObject(card)
})

test('rooms load only for a user; they stay during a reload and go when it fails', async () => {
  answer(rooms, [live])
  mount(HomeColumn, { props: { item } })
  await settle()
  expect([sent(rooms), elements('.home-live-column')]).toEqual([[], []])

  logIn()
  await settle()
  // Holding the answer keeps the reload unfinished, so the old room can be checked before the
  // failure removes it.
  const release = holdAnswer(rooms)
  bus.emit('onHomePageShow')
  await settle()
  expect(text()).toContain('阿沫')
  await release(networkError)
  expect(elements('.home-live-column')).toEqual([])
})

test('a live is reserved once', async () => {
  logIn()
  // A copy, so that changes to the room can't reach the shared fixture.
  answer(rooms, [{ ...live }])
  mount(HomeColumn, { props: { item } })
  await settle()
  await tap('立即预约')
  expect(toast()).toBe('预约成功')
  await settle(1000)
  await tap('已预约')
  // The tap on "已预约" adds no second request.
  expect(sentData('reservation_live')).toEqual([{ liveId: '3', type: '1' }])
})
