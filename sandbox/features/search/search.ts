import type { search, SearchQuery, SeckillGoods } from '@/service/product'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import { searchGoods } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'

/** Sort keys by `orderName`: sales, price, end of the sale, and goods on sale first. */
const ranks: Record<number, (row: SeckillGoods) => number> = {
  1: (row) => row.totalSales!,
  2: (row) => row.price!,
  3: (row) => row.endTime!,
  4: (row) => row.status!,
}

const ascending = 1

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/transform/home/search'(call: Call<SearchQuery>): Answer<typeof search> {
    const { keyword, orderName, orderType } = call.fields
    const rank = ranks[orderName]!
    const direction = orderType === ascending ? 1 : -1
    const rows = searchGoods(call.world, keyword)
      .map((product) => goodsRow(product, call.now))
      .sort((one, other) => direction * (rank(one) - rank(other)))
    return pageOf(rows, call.fields)
  },
}
