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
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { describeLine, sampleOrders } from './order-samples.ts'
import type { StoredOrder } from './order-samples.ts'

const pageSize = 10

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

/** Orders by uid. A user's samples are created on first access. */
const orders = table('orders', (): Record<number, StoredOrder[]> => ({}))

function ordersOf({ world, account, now }: Call<unknown>): StoredOrder[] {
  const own = (orders(world)[account.uid] ??= sampleOrders(account.uid, now))
  for (const order of own) {
    if (order.state === STATE_WAIT_PAYMENT && order.autoCancelTime! <= now)
      order.state = STATE_CANCELED
  }
  return own
}

function describeOrder(world: World, { lines, ...order }: StoredOrder): OrderAnswer {
  const products = lines.map((line) => describeLine(world, line))
  return {
    ...order,
    mainOrderNo: `M${order.orderNo}`,
    stateName: names[order.state]!,
    totalAmt: products.reduce((sum, { productOrgAmt }) => sum + productOrgAmt, 0),
    products,
  }
}

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/order/count'(call: Call): Answer<typeof requestOrderCounts> {
    const counts: Record<number, { count: number }> = {}
    for (const { state } of ordersOf(call)) (counts[state] ??= { count: 0 }).count++
    return counts
  },

  /** Without a state filter, lists all orders except deleted ones. */
  'GET /pym-order-app/api/auth/order/query'(
    call: Call<{ pk: string; kw: string; sc: string }>,
  ): Answer<typeof requestOrderList> {
    const { pk, kw, sc } = call.fields
    const found = ordersOf(call)
      .filter(({ state }) => (sc ? sc.split(',').includes(String(state)) : state >= 0))
      .map((order) => describeOrder(call.world, order))
      .filter(({ products }) => products.some(({ productName }) => productName.includes(kw)))
    const end = Number(pk) + pageSize
    return { list: found.slice(Number(pk), end), pk: end, have: found.length > end }
  },
}
