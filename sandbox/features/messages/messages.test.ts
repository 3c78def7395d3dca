/*
 * Runs a purchase, a payment, a shipment, two coupon grants and an accepted after-sales request
 * through one world, then reads the results through the message requests as the app would. The
 * notices are not written here: they must follow from the events alone.
 */
import { expect, it } from 'vitest'
import type { MessageSummary, MessageType, UserMessage } from '@/service/message'
import { startShopping } from '../../gateway/test-shopper.ts'
import { findSale } from '../aftersale/book.ts'
import { acceptSale } from '../aftersale/life-cycle.ts'
import { coupons, grantCoupon } from '../coupons/book.ts'
import { markPaid } from '../orders/book.ts'
import { ship } from '../parcels/book.ts'

it('tells the buyer of orders, requests and coupons, and counts what is unread by type', () => {
  const { send, world, order, request } = startShopping()
  const ask = (path: string, fields = {}) =>
    send(`POST /pym-common/api/auth/message/${path}`, fields).data
  const unread = (type: MessageType) =>
    (ask('list', { type }) as { list: UserMessage[] }).list.filter(({ isRead }) => !isRead)
  // Marks the sample notices as read, so that the unread ones below come from this test alone.
  ask('read_all', { type: 'system' })

  const [bought] = order({ ...request(130501), totalAmt: 219 })
  markPaid(world, bought!)
  ship(world, bought!)
  grantCoupon(world, 6022, { ...coupons(world)[0]!, name: '新人券' })
  // A coupon for another user. toMatchObject compares array lengths, so a fourth notice in the
  // list below would fail.
  grantCoupon(world, 6021, coupons(world)[0]!)
  acceptSale(world, findSale(world, 'S70000021')!)

  const orderMsg = { orderNo: bought!.orderNo }
  expect(unread('system')).toMatchObject([
    { eventType: 2, content: expect.stringContaining('新人券') },
    { title: '订单已发货', orderMsg },
    { title: '支付成功', orderMsg },
  ])
  expect(unread('aftersales')).toMatchObject([{ orderMsg: { saleNo: 'S70000021' } }])

  // Reading one type leaves the other at 3, and the last message stays although its count drops to
  // 0.
  ask('read_all', { type: 'aftersales' })
  expect(ask('center') as MessageSummary).toMatchObject({
    system: { nums: 3 },
    aftersales: { nums: 0, lastMessage: '商家已同意申请，正在为您处理' },
  })
})
