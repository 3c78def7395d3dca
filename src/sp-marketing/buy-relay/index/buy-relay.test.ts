/*
 * Runs the relay page against canned answers and checks what it shows and how many requests it
 * sends. Each test starts logged in, with a running relay and two goods, and then replaces the
 * answers it cares about.
 */
import {
  answer,
  answerOnce,
  element,
  logIn,
  networkError,
  openPage,
  sent,
  settle,
  tap,
  text,
  texts,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { serverClock } from '@/utils/server-time'
import BuyRelay from '../index.vue'

const info = '/group_relay/info'
const records = '/record/page'

/**
 * Two pages in all, so that a full first page leaves one more to load.
 */
const recordPage = (count: number) => ({
  pages: 2,
  list: Array.from({ length: count }, () => ({ userName: '周周' })),
})

beforeEach(() => {
  logIn()
  // The relay ends one minute from now, which the count-down test waits out.
  answer(info, { id: 1, groupStatus: 20, groupEndTime: serverClock.time + 60_000 })
  answer('/goods/list', {
    pages: 1,
    list: [30, 15].map((status) => ({ goodsId: status, title: '杯', status })),
  })
})

/**
 * Passing an empty query opens the page without an id.
 */
const open = (query = '?jielongGroupId=1') =>
  openPage(BuyRelay, `/sp-marketing/buy-relay/index${query}`)

const recordCount = () => texts('#recordCtn .campaign-record').length

async function scrollRecords() {
  element('#recordCtn .relay-folded-list-rows').dispatchEvent(new Event('scroll'))
  await settle()
}

test('the records unfold, and a page that failed is loaded by the next try', async () => {
  answer(records, recordPage(10))
  await open()
  // While folded, the list shows 5 of the 10 loaded records.
  expect(recordCount()).toBe(5)
  await tap('查看更多')
  answer(records, recordPage(2))
  // Fails one request only; the one after it gets the page of two. The count therefore stays at 10
  // after the first scroll and reaches 12 after the second.
  answerOnce(records, networkError)
  await scrollRecords()
  expect(recordCount()).toBe(10)
  await scrollRecords()
  expect(recordCount()).toBe(12)
  expect(text('#recordCtn')).toContain('到底啦～')
})

test('the end of the count-down loads the ended relay, which sells nothing', async () => {
  await open()
  // The goods with status 30 can be bought, those with 15 can't.
  expect(texts('.campaign-goods-line .qov-button')).toEqual(['接龙购', '已下架'])
  expect(text('#recordCtn')).toContain('一大波人正赶来接龙…')
  answer(info, { id: 1, groupStatus: 30 })
  // 62 seconds pass the end at 60, and the page then asks for the relay again.
  await settle(62_000)
  expect(texts('.campaign-goods-line .qov-button')).toEqual([])
  // The records are requested twice: on opening and after the end.
  expect([text('.fix-bar'), sent(records).length]).toEqual(['活动已结束', 2])
})

test('a link without an id loads nothing', async () => {
  await open('')
  expect([toast(), sent(info).length]).toEqual(['参数错误', 0])
})
