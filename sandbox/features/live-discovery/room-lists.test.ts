/*
 * Checks through the gateway that a reservation is reported alike wherever a room appears, and
 * that goods search handles numbers, titles and misses. Both tests log in first, then compare the
 * replies of several requests.
 */
import { expect, it } from 'vitest'
import type { HomeLive } from '@/service/home'
import type { LiveCard, LiveGoodsItem, LivePage, LiveUserInfo } from '@/service/live'
import { createClient } from '../../gateway/test-client.ts'

const api = 'POST /pym-live/api/auth'

it("shows a user's reservation on the home tab, in the lists and in the room, and to nobody else", () => {
  const { send, logIn } = createClient()
  const liveId = 9003
  const inList = (path: string, fields: object) =>
    (send(`${api}/${path}`, fields).data as (HomeLive | LiveCard)[]).find(
      ({ id }) => id === liveId,
    )!
  // Asks four endpoints about the same room. Boolean evens out the flags, as the room cards send 0
  // or 1.
  const marks = () =>
    [
      inList('live/find_live_info_by_anchor_id', { anchorIds: ['71'] }),
      inList('live/find_page', { liveStatusList: [0] }),
      inList('anchor/find_live_preview', { anchorId: 71 }),
      send(`${api}/live_user/info`, { liveId }).data as LiveUserInfo,
    ].map(({ isReservation }) => Boolean(isReservation))

  logIn()
  send(`${api}/live/reservation_live`, { liveId, type: '1' })
  expect(marks()).toEqual([true, true, true, true])
  logIn('10000006022')
  expect(marks()).toEqual([false, false, false, false])
})

it("finds a room's goods by number or by name", () => {
  const { send, logIn } = createClient()
  const find = (keyword: string) =>
    send(`${api}/live/find_goods_page`, { liveId: 9001, keyword, pageNum: 1, pageSize: 10 })
      .data as LivePage<LiveGoodsItem>
  logIn()
  const [twelfth, ...others] = find('12').list

  expect([twelfth!.seq, others]).toEqual([12, []])
  // A title search may match other products too, so the twelfth just has to be among the results.
  expect(find(twelfth!.title).list).toContainEqual(twelfth)
  // Three pages of ten mean that the sample room must keep 21 to 30 goods. No match gives zero
  // pages, not one empty page.
  expect([find('').pages, find('没有这件').pages]).toEqual([3, 0])
})
