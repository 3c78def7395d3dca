/*
 * Opens the group-buy page with variants of one group and checks its bottom bar, steps, count-down
 * and links. The basic group is running and still forming, has several goods and no order of the
 * user, and ends in 26 hours. Times are taken from the server clock, which the count-down is
 * measured against.
 */
import {
  addresses,
  answer,
  answerOnce,
  buttons,
  elements,
  networkError,
  openPage,
  sentData,
  settle,
  tap,
  text,
  texts,
  toast,
} from '@tests/support'
import { expect, test } from 'vitest'
import { back, push } from '@/kit/pages/stack'
import type { GroupBuy } from '@/service/product'
import { serverClock } from '@/utils/server-time'
import CollageDetail from '../collage-detail.vue'

const route = '/sp-marketing/product/collage-detail'
const detail = '/zone_group/query/id'
const ownButtons = ['查看订单详情', '邀请朋友参团']

/**
 * Writes a time in UTC+8 without a zone: toISOString gives UTC, so 8 * 60 minutes are added first,
 * and the slice drops the fraction and the Z. At 04:00:00 UTC, inMinutes(60) gives 13:00:00.
 */
const inMinutes = (minutes: number) =>
  new Date(serverClock.time + (minutes + 8 * 60) * 60_000)
    .toISOString()
    .slice(0, 19)
    .replace('T', ' ')

const group = (changes: Partial<GroupBuy> = {}): GroupBuy => ({
  id: 3,
  groupName: '春日团',
  groupType: 0,
  groupEndTime: inMinutes(26 * 60),
  state: 0,
  groupOrderState: 0,
  subGroupIndex: 2,
  groupNum: 5,
  realNum: 2,
  shamNum: 1,
  goods: [{ productId: 1 }, { productId: 2 }],
  ...changes,
})

const user = (orderState: number) => ({ userOrder: { orderState, mainOrderNo: 'M9' } })

async function open(changes?: Partial<GroupBuy>, query = 'id=3') {
  answer(detail, group(changes))
  return openPage(CollageDetail, `${route}?${query}`)
}

const bar = () => elements('.fix-bar').flatMap((one) => buttons(one))
const doneSteps = () => texts('.campaign-steps .is-done > b')

// Each row gives the changes to the group, the expected buttons and the number of finished steps.
// A failed order still counts 1, because it was paid; a delivering one counts 3. A group of type 1
// can be joined again only while it is forming.
test.each<[string, Partial<GroupBuy>, string[], number]>([
  ['no order', {}, ['立即参团'], 0],
  ['full', { realNum: 5, groupOrderState: 1 }, ['立即跟团'], 0],
  ['counts as text', { realNum: '2', shamNum: '1' } as never, ['立即参团'], 0],
  ['paid', user(1), ownButtons, 1],
  ['complete', user(2), ownButtons, 2],
  ['delivering', user(3), [], 3],
  ['failed', user(4), [], 1],
  ['free to join a forming group', { ...user(5), groupType: 1 }, ['立即参团'], 0],
  ['free to join, but it is full', { ...user(5), groupType: 1, groupOrderState: 1 }, [], 0],
  ['ended', { state: 1 }, [], 0],
  ['not started', { state: 2 }, ['立即参团'], 0],
])('%s: the bar and the steps', async (_name, changes, shown, done) => {
  await open(changes)
  expect(bar()).toEqual(shown)
  expect(doneSteps()).toHaveLength(done)
})

test.each([
  [{ state: 2 }, '活动未开始！'],
  [{ state: 1, groupType: 1 }, '活动已结束！'],
])('joining %j is refused', async (changes, refusal) => {
  await open(changes)
  await tap('立即参团')
  // A single address means that the refusal left the user on the page.
  expect([toast(), addresses().length]).toEqual([refusal, 1])
})

test('the hours run past 24, and the end of the count-down finishes the group', async () => {
  await open()
  // The end is 26 hours ahead, so the text reads 26:00:00 or, a moment later, 25:59:59.
  expect(text('.campaign-count-down')).toMatch(/^2[56]:\d\d:\d\d$/)
  answer(detail, group({ groupOrderState: 1, groupEndTime: inMinutes(1) }))
  // Going to another page and back makes the page load the group again, which brings in the answer
  // set above.
  await push('/pages/order/list')
  back()
  await settle()
  expect([text('.campaign-stamp'), bar().length]).toEqual(['已成团', 1])
  // The end is 60 seconds ahead, so the count-down runs out in this time.
  await settle(62_000)
  expect([text('.campaign-stamp'), bar().length]).toEqual(['已完成', 0])
})

test("an order's group is loaded again after a failure, and leads to its own goods", async () => {
  // Only the first load fails; the tap on the error message loads again and has to keep the order
  // number.
  answerOnce(detail, networkError)
  await open({}, 'id=3&orderNo=Q1')
  await tap(/出错啦/)
  expect(sentData(detail).at(-1)).toMatchObject({ orderNo: 'Q1' })
  await tap('立即参团')
  expect(addresses().at(-1)).toMatch(/collage-goods\?groupId=3&subGroupIndex=2&endTime=20\d\d-/)
})

test('a video tile opens the video preview, and not the goods', async () => {
  // The address has its own query, which must arrive encoded, or the w parameter would be split
  // off from the url.
  await open({ images: 'a.webp,b.mp4?v=1&w=2' })
  await tap('播放视频')
  expect(addresses().slice(1)).toEqual([
    '/sp-marketing/previewVideo/preview-video?url=b.mp4%3Fv%3D1%26w%3D2',
  ])
})
