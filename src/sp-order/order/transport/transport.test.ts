/*
 * Opens the transport page with canned traces and checks its rows, tabs, heading and retry, then
 * tests the status names and the number cutting on their own. `stage` and `open` build the data
 * and the address that the page tests share.
 */
import { answer, answerOnce, buttons, elements, logIn } from '@tests/support'
import { networkError, openPage, sent, tap, text, texts } from '@tests/support'
import { beforeEach, expect, it } from 'vitest'
import type { TraceSegment } from '@/service/order'
import Transport from '../transport.vue'
import { statusGroup, statusName } from './statuses'
import { cutAtPhoneNumbers } from './time-line'

const stage = (action: string, events: string[], more?: Partial<TraceSegment>) => ({
  action,
  tracesDetailList: events.map((acceptStation) => ({ acceptStation, acceptTime: '08:00' })),
  ...more,
})
const delivering = stage('202', ['已出发'], { courierInfo: { courier: '周师傅' } })
const open = (query = '') => openPage(Transport, `/sp-order/order/transport?orderNo=Q1${query}`)

beforeEach(() => void logIn())

it('shows the newest event first, with one title for each stage', async () => {
  answer('/query_traces', {
    traces: [{ orderNo: 'Q2', tracesList: [stage('2', ['甲', '乙', '丙']), delivering] }],
  })
  answer('/order/detail', { orderNo: 'Q2', products: [] })
  await open()
  expect(texts('li h3')).toEqual(['派件中', '在途中'])
  expect(texts('li > p')).toEqual(['丙', '乙', '甲'])
  // The query says Q1 and the parcel Q2: the heading has to follow the parcel that is shown.
  expect(text()).toMatch(/订单编号：Q2.*周师傅/s)
})

it('has a tab for each parcel, and drops the courier once the parcel waits for pickup', async () => {
  // Listed after `delivering`, this stage is the newer one and takes the top row. The delivery
  // event moves down and loses its courier.
  const waiting = stage('211', ['已到驿站'], { cnPickInfo: { pickUpCode: '6-2-3018' } })
  answer('/query_traces', {
    traces: [{ transportType: 4 }, { tracesMap: 'map?id=1', tracesList: [delivering, waiting] }],
  })
  // The index counts from 0, so this opens the second parcel, the one with a map.
  await open('&index=1')
  expect(text()).toMatch(/6-2-3018.*已出发/s)
  expect(text()).not.toContain('周师傅')
  expect(buttons()).toContain('查看地图')
  // Transport type 4 adds the suffix to the tab's name. This parcel has no traces at all, so the
  // empty text appears.
  await tap('物流1(转运)')
  expect(texts('li')).toEqual(['暂无物流轨迹'])
  expect(buttons()).not.toContain('查看地图')
})

it('offers a retry, and takes the heading from the query when there is no parcel', async () => {
  answerOnce('/query_traces', networkError)
  await open('&time=2030-05-01')
  await tap(/重新加载/)
  expect(text()).toMatch(/订单编号：Q1.*下单时间：2030-05-01/s)
  expect(elements('[role=tab]')).toEqual([])
  // Without a parcel the query's own values make up the heading, so no order is requested.
  expect(sent('/order/detail')).toEqual([])
})

// The first name comes from the map passed in, which wins over the built-in "在途中". 311 counts as
// on the way, 401 has a name but no group, and 999 has neither.
it.each([
  ['2', '运输中', 'onTheWay'],
  ['311', '快递柜或驿站签收', 'onTheWay'],
  ['418', '快件取出', 'signed'],
  ['401', '发货无信息', undefined],
  ['999', '未知', undefined],
])('names status %s %s', (action, name, group) => {
  expect([statusName(action, { 2: '运输中' }), statusGroup(action)]).toEqual([name, group])
})

it('finds mobile and landline numbers, but no pickup numbers', () => {
  // 30186 is too short: a phone number needs 11 digits in a row, or a hyphen with at least 3
  // digits before it and 5 after.
  const pieces = cutAtPhoneNumbers('凭30186取件，电话10000008820或0571-0000880')
  expect(pieces.filter(({ isNumber }) => isNumber).map((piece) => piece.text)).toEqual([
    '10000008820',
    '0571-0000880',
  ])
})
