/*
 * Checks the date range and the paging of the bill list. The paging test changes the filter while
 * the second page is still held back, so that the old answer arrives last.
 */
import {
  answer,
  answerOnce,
  holdAnswer,
  logIn,
  openPage,
  sentData,
  settle,
  tap,
  texts,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { lastDays } from '../components/date-range'
import { billListUrl } from '../components/urls'
import List from '../list.vue'

const history = '/query/history'

beforeEach(() => void logIn())

test("a range ends on the shop's today, wherever the phone is", () => {
  // This moment is already 31 March in a zone seven or more hours ahead of UTC; thirty days
  // earlier it is 29 February in UTC, but 1 March there.
  expect(lastDays(30, Date.parse('2024-03-30T17:00:00Z'))).toEqual(['2024-03-01', '2024-03-31'])
})

test('a page of bills that arrives after the filter has changed is dropped', async () => {
  answerOnce(history, { list: [{ trxTypeName: '第一页' }], have: true, pk: 9 })
  const page = await openPage(List, billListUrl(1))
  const release = holdAnswer(history)
  void page.list().onload()
  // Asks again while page two is pending, which must send nothing: `pk` 9 appears once.
  void page.list().onload()
  await settle()
  answer(history, { list: [{ trxTypeName: '售后补偿' }], incomeAmt: 5 })
  await tap('全部')
  await tap('补偿')
  await release({ list: [{ trxTypeName: '第二页' }] })

  expect(sentData(history).map(({ pk }) => pk)).toEqual([undefined, 9, undefined])
  expect(sentData(history)[2]).toMatchObject({ amtType: [2], trxType: [100] })
  expect(texts('.wallet-entry-row b')).toEqual(['售后补偿'])
  expect(texts('.wallet-filter-bar p span')).toEqual(['收入 ￥5', '支出 ￥0'])
})
