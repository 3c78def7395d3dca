/*
 * Answers which gift activities go with a product. `counts` says how many entries to take from the
 * start of the list, so product 1001 gets the first, 1304 both, and others an empty list.
 */
import type { CourtesyActivity, queryCourtesy } from '@/service/courtesy'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'

const activities: CourtesyActivity[] = [
  { id: 1, title: '春日新包有礼', joinNum: 100, joinType: 1 },
  { id: 2, title: '晒单再送一份', joinNum: 30, joinType: 2 },
]

/** The number of activities, by product id. */
const counts: Record<number, number> = { 1001: 1, 1304: 2 }

export const endpoints: Endpoints = {
  'GET /pym-order-mgr/api/order/goods_freebie': (call: ProductCall): Answer<typeof queryCourtesy> =>
    activities.slice(0, counts[requireProduct(call).id] ?? 0),
}
