/*
 * Answers the list of goods with one page of the shop's goods in the category 居家, whichever
 * campaign asks, each turned into a row for the current time.
 */
import type { getshopList } from '@/service/check-in-browse'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { shopGoods } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'

export const endpoints: Endpoints = {
  'POST /pym-activity/api/auth/crowd_clock/product_list'({
    world,
    fields,
    now,
  }: Call<Paging>): Answer<typeof getshopList> {
    const goods = shopGoods(world).filter(({ category }) => category === '居家')
    return pageOf(
      goods.map((product) => goodsRow(product, now)),
      fields,
    )
  },
}
