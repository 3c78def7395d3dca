import type { OrderAnswer, requestOrderCounts, requestOrderList } from '@/service/order'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { describeLine, sampleOrders } from './order-samples.ts'
import type { StoredOrder } from './order-samples.ts'

const unpaid = 0
const canceled = 500
const pageSize = 10

const names: Record<number, string> = {
  [unpaid]: '待付款',
  5: '待成团',
  10: '待发货',
  11: '备货中',
  20: '待收货',
  30: '已完成',
  80: '售后中',
  100: '退款中',
  110: '已关闭',
  200: '已完成',
  [canceled]: '已取消',
  [-1]: '已删除',
}

/** Of each user, with the samples from the first look on. */
const orders = table('orders', (): Record<number, StoredOrder[]> => ({}))

function ordersOf({ world, account, now }: Call<unknown>): StoredOrder[] {
  const own = (orders(world)[account.uid] ??= sampleOrders(account.uid, now))
  for (const order of own) {
    if (order.state === unpaid && order.autoCancelTime! <= now) order.state = canceled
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

  /** Without states: all orders that the user has not deleted. */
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
