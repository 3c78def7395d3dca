/*
 * Answers requests for the order counts and the order list of the caller's account. The list
 * endpoint filters by state, turns each order into the shape that the app reads, filters by
 * product name and returns one page. describeOrder and describeLine do the conversion, looking up
 * names and pictures in the catalogue and changing cents to yuan.
 */
import {
  STATE_AFTERSALING,
  STATE_CANCELED,
  STATE_CLOSED,
  STATE_DELETED,
  STATE_END,
  STATE_FINISH,
  STATE_GROUP_WAIT,
  STATE_REFUNDING,
  STATE_WAIT_PAYMENT,
  STATE_WAIT_PREPARE,
  STATE_WAIT_RECEIVE,
  STATE_WAIT_SEND,
} from '@/constants/order'
import type { OrderAnswer, requestOrderCounts, requestOrderList } from '@/service/order'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { findProduct } from '../catalogue/products.ts'
import { ordersOf } from './book.ts'
import type { Order, OrderLine } from './order.ts'

const pageSize = 10

/**
 * Finished and ended orders share one label, so the app can tell them apart only by state.
 */
const names: Record<number, string> = {
  [STATE_WAIT_PAYMENT]: '待付款',
  [STATE_GROUP_WAIT]: '待成团',
  [STATE_WAIT_SEND]: '待发货',
  [STATE_WAIT_PREPARE]: '备货中',
  [STATE_WAIT_RECEIVE]: '待收货',
  [STATE_FINISH]: '已完成',
  [STATE_AFTERSALING]: '售后中',
  [STATE_REFUNDING]: '退款中',
  [STATE_CLOSED]: '已关闭',
  [STATE_END]: '已完成',
  [STATE_CANCELED]: '已取消',
  [STATE_DELETED]: '已删除',
}

/**
 * The product and the SKU must both exist in the catalogue, or the lookup throws. The amount is
 * that of the whole line before discounts: 2 pieces at 11950 cents give 239.
 */
function describeLine(world: World, { goodsId, skuId, qty, price }: OrderLine) {
  const { title, picture: name, skuList } = findProduct(world, goodsId)!
  return {
    productId: goodsId,
    skuId,
    skuName: skuList.find((sku) => sku.skuId === skuId)!.propertiesName,
    productImg: picture(`goods/${name}.webp`),
    productName: title,
    productOrgAmt: (price * qty) / 100,
    qty,
  }
}

/**
 * The total is the order's own, after discounts and with freight, so it can differ from the sum of
 * the product amounts.
 */
function describeOrder(world: World, order: Order): OrderAnswer {
  const { orderNo, mainOrderNo, state, createTime, autoCancelTime } = order
  return {
    orderNo,
    mainOrderNo,
    state,
    createTime,
    autoCancelTime,
    stateName: names[state]!,
    totalAmt: order.total / 100,
    products: order.lines.map((line) => describeLine(world, line)),
  }
}

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/order/count'(call: Call): Answer<typeof requestOrderCounts> {
    const counts: Record<number, { count: number }> = {}
    // Takes the account's orders in every state, deleted ones included, and creates an entry when
    // a state first occurs.
    for (const { state } of ordersOf(call.world, call.account.uid))
      (counts[state] ??= { count: 0 }).count++
    return counts
  },

  /** Without a state filter, lists all orders except deleted ones. */
  'GET /pym-order-app/api/auth/order/query'(
    call: Call<{ pk: string; kw: string; sc: string }>,
  ): Answer<typeof requestOrderList> {
    const { pk, kw, sc } = call.fields
    // States are compared as text, so "10,20" keeps orders in state 10 or 20. The keyword is
    // tested after the description, because product names come from the catalogue and are not
    // stored on the order. One matching product is enough.
    const found = ordersOf(call.world, call.account.uid)
      .filter(({ state }) => (sc ? sc.split(',').includes(String(state)) : state >= 0))
      .map((order) => describeOrder(call.world, order))
      .filter(({ products }) => products.some(({ productName }) => productName.includes(kw)))
    // The cursor is the number of orders already passed. With pk "10" the page covers positions 10
    // to 19, the next cursor is 20, and have is true only if more than 20 orders were found.
    const end = Number(pk) + pageSize
    return { list: found.slice(Number(pk), end), pk: end, have: found.length > end }
  },
}
