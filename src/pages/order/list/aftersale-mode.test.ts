/*
 * Opens the order list with state 80, where the rows are after-sale requests, and checks its
 * answer to update events and to the copy buttons. Both requests belong to order Q1, so `saleNo`
 * is what tells them apart.
 */
import { addresses, answer, logIn, openPage, sent, settle, tap, texts } from '@tests/support'
import { beforeEach, expect, it } from 'vitest'
import { bus } from '@/kit/bus'
import List from '../list.vue'

const line = { skuId: 1, productName: '围巾', saleQty: 1 }
const request = (saleNo: string, stateName = '待处理') => ({
  ...{ saleNo, orderNo: 'Q1', type: 1, typeName: '退货', state: 0, stateName },
  details: [line],
})

beforeEach(async () => {
  logIn()
  answer('/after_sale/list', { list: [request('S1'), request('S2')], have: false })
  await openPage(List, '/pages/order/list?state=80')
})

it('refreshes only the changed request of an order, and everything after a new one', async () => {
  answer('/after_sale/detail', request('S2', '已取消'))
  bus.emit('event-order-update', { orderNo: 'Q1', saleNo: 'S2' }, 'aftersale-cancel')
  await settle()
  expect(texts('.aftersale-order-item strong')).toEqual(['退货-待处理', '退货-已取消'])
  // This event has no `saleNo` and so names no row; the list is read again, which makes two list
  // requests with the one from opening.
  bus.emit('event-order-update', { orderNo: 'Q1' }, 'apply-aftersale')
  await settle()
  expect(sent('/after_sale/list')).toHaveLength(2)
})

it('copies without opening the request', async () => {
  for (const copier of document.querySelectorAll<HTMLElement>(
    '.copy-link, .product-sku-basic-copy',
  ))
    await tap(copier)
  expect(addresses()).toHaveLength(1)
})
