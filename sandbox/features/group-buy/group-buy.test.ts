/*
 * Follows group-buy orders through the three ways a sub-group can go: it fills up, it ends short,
 * or a buyer leaves. Orders are placed through the gateway, but payment, cancelling and the clock
 * are driven directly. The order objects are kept and read again later, so they show changes made
 * after they were placed.
 */
import { expect, it } from 'vitest'
import { STATE_CANCELED } from '@/constants/order'
import type { OrderAnswer } from '@/service/order'
import type { GroupBuy } from '@/service/product'
import { day } from '../../durations.ts'
import { startShopping } from '../../gateway/test-shopper.ts'
import { moveClock } from '../../world.ts'
import { cancelOrder, markPaid } from '../orders/book.ts'

const THREE_OPEN_ENDED = { id: 4, skuId: 112701, price: '69' }
const FIVE_TIMED = { id: 1, skuId: 140401, price: '99' }

function start({ id, skuId, price }: typeof FIVE_TIMED) {
  const shop = startShopping()
  // Building a body also logs the user in, and they stay the visitor for later calls such as
  // `group`.
  const body = (uid: number, subGroupIndex: number) => {
    shop.logIn(`1000000${uid}`)
    const request = shop.request(skuId, { groupBuyActId: id, addressId: uid * 100 + 1 } as object)
    return { ...request, engine: 'group_buy', groupBuyActId: id, subGroupIndex, totalAmt: price }
  }
  const place = (uid: number, subGroupIndex = 1) => shop.order(body(uid, subGroupIndex))[0]!
  return {
    ...shop,
    body,
    place,
    // A place is taken by paying: `place` alone leaves the order unpaid.
    join(uid: number, subGroupIndex = 1) {
      const order = place(uid, subGroupIndex)
      markPaid(shop.world, order)
      return order
    },
    group: (orderNo?: string) =>
      shop.send('POST /pym-activity/api/transform/zone_group/query/id', { id, orderNo })
        .data as GroupBuy,
    detail: (orderNo: string) =>
      shop.send('GET /pym-order-app/api/auth/order/detail', { orderNo }).data as OrderAnswer,
  }
}

it('counts buyers, not orders, and opens the next group when one is full', () => {
  const { join, place, group, create, body, world } = start(THREE_OPEN_ENDED)
  // Two orders of one buyer fill one place, so both go on waiting in state 5.
  const waiting = [join(6021), join(6021)]
  const late = place(6020)
  expect(waiting.map(({ state }) => state)).toEqual([5, 5])
  // Sub-group 2 does not exist until the first is full.
  expect(create(body(6022, 2)).msg).toMatch('该团不存在')

  const last = join(6022)
  expect([...waiting, last].map(({ state }) => state)).toEqual([10, 10, 10])
  // The visitor is still 6022, whose order sits in sub-group 1 while 2 is shown, so they may join
  // again.
  expect(group()).toMatchObject({ subGroupIndex: 2, realNum: 0, userOrder: { orderState: 5 } })

  // This order was placed before the sub-group filled. Paying late still lets it in, as a fourth
  // member beyond the three that were needed.
  markPaid(world, late)
  expect(late.state).toBe(10)
  expect(group(last.orderNo)).toMatchObject({
    subGroupIndex: 1,
    realNum: 4,
    userOrder: { orderState: 2 },
  })
  expect(join(6023, 2).state).toBe(5)
})

it('closes and refunds the orders of a group that ends short, and takes no more', () => {
  const { join, place, group, detail, body, create, world } = start(FIVE_TIMED)
  const unpaid = place(6020)
  // Without its own deadline the order can be cancelled here by nothing but the end of the group.
  unpaid.autoCancelTime = undefined
  const paid = join(6021)
  // Prepared while the group is running, so that the refusal below comes from placing the order.
  const tooLate = body(6021, 1)
  moveClock(world, 2 * day)

  expect(group()).toMatchObject({
    state: 1,
    groupOrderState: 2,
    realNum: 4,
    userOrder: { orderState: 4 },
  })
  // The price of 99 comes back in full, as 9900 cents.
  expect(paid).toMatchObject({ state: 110, refunded: 9900 })
  expect(unpaid.state).toBe(STATE_CANCELED)
  expect(detail(paid.orderNo).groupState).toBe(1)
  expect(create(tooLate).msg).toBe('拼团活动已结束')
})

it('frees the place of a buyer who cancels while the group is forming', () => {
  const { join, group, detail, world } = start(FIVE_TIMED)
  const order = join(6021)
  cancelOrder(world, order)
  // The count drops from 4 to 3, and an order without a place is no longer reported as the
  // visitor's.
  expect(group()).toMatchObject({ realNum: 3, userOrder: { orderState: 0 } })
  expect(detail(order.orderNo).groupState).toBeUndefined()
})
