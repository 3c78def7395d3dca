/*
 * Answers a recommendation block with a page of goods. All blocks draw on the same goods on sale,
 * and `shuffle` orders them differently by position but identically on each call, so paging stays
 * consistent. For example, product 1110 has key 18 and 1001 has 89 at position 0, but 112 and 74
 * at position 1, which swaps them.
 */
import type { recommendProductList } from '@/service/product'
import { SALE_STATUS } from '@/service/product/codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { picture } from '../../pictures.ts'
import { saleStatus, shopGoods } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'

/** The recommendation blocks, indexed by `recommendPosition`. */
const blocks = [
  { title: '看了又看', displayStyle: 0 },
  { title: '凑单好物', displayStyle: 0 },
  { title: '大家都在买', displayStyle: 0 },
  { title: '换个看看', displayStyle: 1 },
  { title: '买了还会买', displayStyle: 0 },
  { title: '猜你喜欢', displayStyle: 0 },
  { title: '为你推荐', displayStyle: 1 },
  { title: '购物得积分', displayStyle: 0 },
]

/** A sort key that gives each block its own stable order of the same goods. */
const shuffle = (id: number, position: number) => (id * (position + 11)) % 127

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/goods_recommend/list'(
    call: Call<Paging & { recommendPosition: string }>,
  ): Answer<typeof recommendProductList> {
    const { world, now, fields } = call
    const position = Number(fields.recommendPosition)
    // `filter` makes a new array, so sorting in place leaves the list from `shopGoods` untouched.
    const rows = shopGoods(world)
      .filter((product) => saleStatus(product, now) === SALE_STATUS.ON_SALE)
      .sort((one, other) => shuffle(one.id, position) - shuffle(other.id, position))
      .map((product) => ({ ...goodsRow(product, now), isAddCart: 1 }))
    // A position without a block spreads nothing, so the answer then lacks the block's title and
    // style.
    return { ...blocks[position], icon: picture('icon-recommended.svg'), ...pageOf(rows, fields) }
  },
}
