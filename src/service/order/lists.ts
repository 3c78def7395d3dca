/*
 * Reads the order list and the counts per state. The list widens a state to those shown with it
 * and completes the lines of the answer; the counts add the waiting-to-prepare orders to the
 * waiting-to-send ones.
 */
import { STATE_END, STATE_FINISH, STATE_WAIT_PREPARE, STATE_WAIT_SEND } from '@/constants/order'
import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { completeOrderPage } from './lines'
import type { OrderAnswer, OrderCounts, OrderDetail } from './records'

/** States that the user sees as one. */
const joinedStates: Record<number, string> = {
  [STATE_WAIT_SEND]: `${STATE_WAIT_SEND},${STATE_WAIT_PREPARE}`,
  [STATE_FINISH]: `${STATE_FINISH},${STATE_END}`,
}

export const requestOrderList = (pk: string | number, kw: string, sc: string | number) =>
  service.get<PageResult<OrderAnswer>>({
    url: '/pym-order-app/api/auth/order/query',
    data: { pk, kw, sc },
    needsData: true,
  })

/** Without `state`, lists the orders of all states. */
export async function getOrderList(
  pk: string | number = '',
  state?: number | '',
  kw = '',
): Promise<PageResult<OrderDetail>> {
  // State 0 is a real filter, so a plain falsy check would turn it into all states.
  const sc = state === undefined || state === '' ? '' : (joinedStates[state] ?? state)
  return completeOrderPage(await requestOrderList(pk, kw, sc))
}

export const requestOrderCounts = () =>
  service.get<OrderCounts | null>({
    url: '/pym-order-app/api/auth/order/count',
  })

export async function getOrderCounts(): Promise<OrderCounts | null> {
  const counts = await requestOrderCounts()
  if (!counts || !Object.keys(counts).length) return counts
  // A count may arrive as text, and "2" + 3 would give "23" instead of 5.
  const countOf = (state: number) => Number(counts[state]?.count ?? 0)
  const count = countOf(STATE_WAIT_SEND) + countOf(STATE_WAIT_PREPARE)
  return { ...counts, [STATE_WAIT_SEND]: { ...counts[STATE_WAIT_SEND], count } }
}
