/*
 * Checks that typing a search on the invoice list page drops the orders selected before it, even
 * when the search is cleared again, so that applying then asks the shopper to choose orders.
 */
import { beforeEach, expect, test } from 'vitest'
import { answer, fill, logIn, openPage, tap, text, toast } from '@tests/support'
import ApplyList from '../apply-list.vue'

beforeEach(() => void logIn())

test('a search clears the selection of orders', async () => {
  const list = [0.1, 0.2].map((totalAmt, index) => ({
    orderNo: `Q${index}`,
    totalAmt,
    products: [],
  }))
  answer('/invoice/list', { list, have: false })
  await openPage(ApplyList, `/sp-order/invoice/apply-list`)
  await tap('全选')
  expect(text('.invoice-apply-list-total')).toContain('0.30')
  await fill({ '订单编号/收货人/商品名称': '茶' })
  await tap('清空')
  await tap('申请开票')
  expect(toast()).toBe('请先选择需要开票的订单')
})
