/*
 * Reads the categories of several activities and checks that the goods of the first category equal
 * those of all the others put together. It also checks that sort type 3 returns them from the
 * dearest to the cheapest.
 */
import { expect, it } from 'vitest'
import type { GoodsCategory } from '@/service/home'
import type { SeckillGoods } from '@/service/product'
import { createClient } from '../../gateway/test-client.ts'

const seckill = 'GET /pym-marketing/api/transform/home/seckill'

it.each([611, 621, 631, 651, 701, 702, -1])(
  'divides the goods of activity %d among its categories, and sorts them by price',
  (seckillId) => {
    const { send } = createClient()
    const goods = (fields: object) =>
      send(`${seckill}/goods_list`, { seckillId, selectType: 'other', ...fields })
        .data as SeckillGoods[]
    const [all, ...categories] = send(`${seckill}/goods_cate_list`, { seckillId })
      .data as GoodsCategory[]
    const prices = goods({ cate1Id: all!.cateId, sortType: 3 }).map(({ price }) => Number(price))
    const divided = categories.flatMap(({ cateId }) => goods({ cate1Id: cateId }))

    // With a single category, the comparison below would say little about how the goods are
    // divided.
    expect(categories.length).toBeGreaterThan(1)
    expect(prices).toEqual(
      divided.map(({ price }) => Number(price)).sort((one, other) => other - one),
    )
  },
)
