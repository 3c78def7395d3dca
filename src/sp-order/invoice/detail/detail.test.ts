/*
 * Follows a rejected request for two orders from its detail page to a new application, whose link
 * must carry both order numbers and the total.
 */
import { beforeEach, expect, test } from 'vitest'
import { addresses, answer, logIn, openPage, sentData, tap } from '@tests/support'
import Detail from '../detail.vue'

beforeEach(() => void logIn())

test('applies again for the orders of a rejected request, without merging them', async () => {
  const invoiceOrderList = [{ orderNo: 'Q1' }, { orderNo: 'Q2' }]
  answer('/invoice/detail', { stateName: '已驳回', count: 2, totalAmt: 9, invoiceOrderList })
  await openPage(Detail, `/sp-order/invoice/detail?invoiceId=5&orderNo=Q1`)
  // The link names an order too, but only the invoice's id is sent.
  expect(sentData('/invoice/detail')).toEqual([{ invoiceId: '5' }])
  await tap('重新申请')
  expect(addresses().at(-1)).toBe(
    `/sp-order/invoice/apply?batchApply={"total":9,"orderNos":["Q1","Q2"]}`,
  )
})
