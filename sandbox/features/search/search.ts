/*
 * Answers a product search: finds the goods, turns them into rows as of the call's time, sorts
 * them by the chosen field and cuts out the page.
 */
import type { search, SearchQuery, SeckillGoods } from '@/service/product'
import { SORT_DIRECTION, SORT_FIELD } from '@/service/product/codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import { searchGoods } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'

/** Sort keys by `orderName`. The default order puts goods on sale first. */
const ranks: Record<number, (row: SeckillGoods) => number> = {
  [SORT_FIELD.SALES]: (row) => row.totalSales!,
  [SORT_FIELD.PRICE]: (row) => row.price!,
  [SORT_FIELD.SALE_END]: (row) => row.endTime!,
  [SORT_FIELD.DEFAULT]: (row) => row.status!,
}

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/transform/home/search'(call: Call<SearchQuery>): Answer<typeof search> {
    const { keyword, orderName, orderType } = call.fields
    // An `orderName` needs an entry in `ranks` to be sortable.
    const rank = ranks[orderName]!
    // Anything but ascending counts as descending.
    const direction = orderType === SORT_DIRECTION.ASCENDING ? 1 : -1
    const rows = searchGoods(call.world, keyword)
      .map((product) => goodsRow(product, call.now))
      .sort((one, other) => direction * (rank(one) - rank(other)))
    // The page is cut after sorting, so the order runs on from page to page.
    return pageOf(rows, call.fields)
  },
}
