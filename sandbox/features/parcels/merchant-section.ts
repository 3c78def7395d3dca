/*
 * Gives the panel the merchant's side of delivery: one section ships paid orders, the other moves
 * their parcels. Each form's action ends in the name of a handler under `calls`, which looks the
 * order up again and changes it through the parcel book. A shipped order thereby leaves the first
 * list and turns up in the second.
 */
import { STATE_WAIT_RECEIVE } from '@/constants/order'
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import type { World } from '../../world.ts'
import { findProduct } from '../catalogue/products.ts'
import { findOrder, orders } from '../orders/book.ts'
import type { Order } from '../orders/order.ts'
import { canShip, deliver, isDelivered, moveOn, parcelsOf, ship } from './book.ts'
import type { Parcel } from './parcel.ts'
import { route } from './route.ts'
import { logisticsStateNames } from './states.ts'

/**
 * Names only the first line's product, so the order needs at least one line, and its product must
 * be in the catalogue.
 */
const showOrder = (world: World, { orderNo, consignee, lines }: Order) =>
  html`<small>
    ${orderNo} · ${consignee.name} · ${findProduct(world, lines[0]!.goodsId)!.title}
  </small>`

const showUnshipped = (world: World, order: Order) =>
  html`<li>
    ${showOrder(world, order)}
    <form action="/sandbox/ship">
      <input type="hidden" name="orderNo" value="${order.orderNo}" />
      <button name="count" value="1">发货</button>
      <button name="count" value="3">分三个包裹</button>
    </form>
  </li>`

function showParcel(world: World, order: Order, parcel: Parcel, index: number) {
  // The last event gives the status: 6 events lead to `route[5]`, action 202. Without events the
  // index is -1, which finds nothing and falls back to state 0.
  const status = logisticsStateNames[route[parcel.times.length - 1]?.action ?? '0']
  return html`<li>
    <b>${parcel.carrier}${parcel.waybill}</b> ${status} ${showOrder(world, order)}
    <form action="/sandbox/move-parcel">
      <input type="hidden" name="orderNo" value="${order.orderNo}" />
      <input type="hidden" name="index" value="${index}" />
      <button name="to" value="next">下一站</button>
      <button name="to" value="end">送达</button>
    </form>
  </li>`
}

export const shippingSection: Section = {
  title: '商家发货',

  show: (world) =>
    showList(
      orders(world)
        .filter(canShip)
        .map((order) => showUnshipped(world, order)),
      '已付款的订单会出现在这里。',
    ),

  calls: {
    ship(world, { orderNo = '', count }) {
      const order = findOrder(world, orderNo)
      // Any count other than 3 means one parcel. `ship` checks the state itself, so a button on an
      // outdated page does nothing.
      if (order) ship(world, order, count === '3' ? 3 : 1)
    },
  },
}

export const parcelSection: Section = {
  title: '在途包裹',

  // Delivered parcels are dropped inside `flatMap` rather than filtered out first, so that `index`
  // remains the position in `parcelsOf`, which the handler below relies on.
  show: (world) =>
    showList(
      orders(world)
        .filter(({ state }) => state === STATE_WAIT_RECEIVE)
        .flatMap((order) =>
          parcelsOf(world, order).flatMap((parcel, index) =>
            isDelivered(parcel) ? [] : [showParcel(world, order, parcel, index)],
          ),
        ),
      '发货后，包裹会出现在这里。',
    ),

  calls: {
    'move-parcel'(world, { orderNo = '', index = '0', to }) {
      const order = findOrder(world, orderNo)
      // An unknown order or an index that is out of range or not a number gives undefined, and the
      // call ends quietly.
      const parcel = order && parcelsOf(world, order)[Number(index)]
      if (!parcel) return
      if (to === 'end') deliver(world, parcel)
      else moveOn(world, parcel)
    },
  },
}
