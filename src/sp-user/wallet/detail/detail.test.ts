/*
 * Checks the retry of a bill that failed to load, and that type 1 shows its linked order while
 * type 11 shows none, although the same order is on offer.
 */
import { answer, answerOnce, logIn, networkError, openPage, tap, text, texts } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import Detail from '../detail.vue'

beforeEach(() => void logIn())

test.each([
  [1, ['订单编号：Q1']],
  [11, []],
])('a bill of type %i that failed to load can be loaded again', async (trxType, orders) => {
  answer('/query/detail', { trxType, fundIntoType: 1, tradeAmt: 8, orderNo: 'Q1' })
  // Used up by the first load, so the retry gets the bill.
  answerOnce('/query/detail', networkError)
  answer('/detail_by_wallet', [{ orderNo: 'Q1' }])
  await openPage(Detail, '/sp-user/wallet/detail?id=1')
  expect(texts('.wallet-amount-head')).toEqual([])
  await tap('出错啦，点击重新加载')
  expect(text('.wallet-amount-head b')).toBe('-8')
  expect(texts('.wallet-linked-order b')).toEqual(orders)
})
