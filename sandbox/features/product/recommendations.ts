import type { recommendProductList } from '@/service/product'
import { saleStatus, shopGoods } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'
import { picture } from '../../pictures.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'

/** By their positions in the app. */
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

/** Each block has the same goods in an order of its own. */
const shuffle = (id: number, position: number) => (id * (position + 11)) % 127

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/goods_recommend/list'(
    call: Call<Paging & { recommendPosition: string }>,
  ): Answer<typeof recommendProductList> {
    const { world, now, fields } = call
    const position = Number(fields.recommendPosition)
    const rows = shopGoods(world)
      .filter((product) => saleStatus(product, now) === 30)
      .sort((one, other) => shuffle(one.id, position) - shuffle(other.id, position))
      .map((product) => ({ ...goodsRow(product, now), isAddCart: 1 }))
    return { ...blocks[position], icon: picture('icon-recommended.svg'), ...pageOf(rows, fields) }
  },
}
