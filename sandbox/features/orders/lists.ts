/*
 * Serves the order lists, the recycle bin, the counts per state and the text for copying an order.
 * The list endpoints first choose orders of the caller's account and then share orderPage, which
 * applies the keyword, cuts out one page and describes its rows. The counts and the main list
 * start from the same selection, so a state's count agrees with its unsearched list.
 */
import { STATE_DELETED } from '@/constants/order'
import type {
  copyOrderInfo,
  requestOrderCounts,
  requestOrderList,
  requestRecycledOrders,
} from '@/service/order'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cursorPage } from '../../gateway/paging.ts'
import { yuan } from '../../money.ts'
import { shopTime } from '../../shop-time.ts'
import { fullAddressOf } from '../addresses/book.ts'
import { requireSale } from '../aftersale/book.ts'
import type { SaleCall } from '../aftersale/book.ts'
import { ordersOf } from './book.ts'
import { describeLine, describeRow } from './describe.ts'
import type { Order } from './order.ts'
import { requireOrder } from './own-order.ts'
import type { OrderCall } from './own-order.ts'

/**
 * Adds the cursor pk and the keyword kw to the fields of any list request. Both may be missing.
 */
export type ListCall<Fields = unknown> = Call<Fields & { pk?: string; kw?: string }>

/** Child orders are shown inside their main order. */
const listedOrders = ({ world, account }: Call<unknown>) =>
  ordersOf(world, account.uid).filter(({ parentOrderNo, state }) => !parentOrderNo && state >= 0)

/**
 * A part of the order number, name or phone is enough, and case matters.
 */
export const matches = ({ orderNo, consignee }: Order, keyword: string) =>
  [orderNo, consignee.name, consignee.cellphone].some((text) => text.includes(keyword))

/** One page of those orders that match the keyword. */
export function orderPage({ world, fields }: ListCall, orders: Order[]) {
  // The search comes before the paging, so the cursor moves through the matching orders only.
  // Without a keyword every order given is kept. Rows are described after the cut, which spares
  // the work for orders on other pages.
  const found = orders.filter((order) => matches(order, fields.kw?.trim() ?? ''))
  const page = cursorPage(found, fields.pk)
  return { ...page, list: page.list.map((order) => describeRow(world, order)) }
}

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/order/count'(call: Call): Answer<typeof requestOrderCounts> {
    const counts: Record<number, { count: number }> = {}
    // The entry for a state is created when its first order turns up, so states without orders are
    // absent from the answer and not 0.
    for (const { state } of listedOrders(call)) (counts[state] ??= { count: 0 }).count++
    return counts
  },

  'GET /pym-order-app/api/auth/order/query'(
    call: ListCall<{ sc?: string }>,
  ): Answer<typeof requestOrderList> {
    // "10,20" becomes [10, 20]. Empty parts are dropped before the conversion, because Number
    // would turn them into 0, which is the state of unpaid orders. A missing filter thus gives no
    // states, and isWanted lets every order through.
    const states = String(call.fields.sc ?? '')
      .split(',')
      .filter(Boolean)
      .map(Number)
    const isWanted = ({ state }: Order) => !states.length || states.includes(state)
    return orderPage(call, listedOrders(call).filter(isWanted))
  },

  'GET /pym-order-app/api/auth/order/recycled/query'(
    call: ListCall,
  ): Answer<typeof requestRecycledOrders> {
    const deleted = ordersOf(call.world, call.account.uid).filter(
      ({ state }) => state === STATE_DELETED,
    )
    return orderPage(call, deleted)
  },

  'GET /pym-order-app/api/auth/order/copy_info'(
    call: OrderCall & SaleCall,
  ): Answer<typeof copyOrderInfo> {
    // With a sale number, the order is the one that the sale belongs to, and the text opens with
    // that number. requireOrder still checks the order in both cases.
    const sale = call.fields.saleNo ? requireSale(call) : undefined
    const { orderNo, createTime, lines, total, consignee } = requireOrder(call, sale?.orderNo)
    const goods = lines.map((line) => describeLine(call.world, line))
    return [
      ...(sale ? [`售后单号：${sale.saleNo}`] : []),
      `订单号：${orderNo}`,
      `下单时间：${shopTime(createTime)}`,
      ...goods.map(({ productName, skuName, qty }) => `商品：${productName}（${skuName}）×${qty}`),
      `金额：￥${yuan(total).toFixed(2)}`,
      `收件人：${consignee.name} ${consignee.cellphone}`,
      `地址：${fullAddressOf(consignee)}`,
    ]
  },
}
