/*
 * Answers the flash-sale requests: the slot tags, the goods of a slot or an activity, the
 * bestsellers and the floors. Slots and activities share one goods endpoint, which picks the
 * source by id, then sorts, drops what is off sale and turns products into rows. Every status is
 * computed from the time of the call, so the answers change as the clock moves.
 */
import type { getTags } from '@/service/home'
import type { floorList, getPastProductList, getProductList } from '@/service/product'
import { SALE_STATUS } from '@/service/product/codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { saleStatus, shopGoods } from '../catalogue/products.ts'
import { goodsRow, widePicture } from '../catalogue/rows.ts'
import { isReminded } from '../product/reminders.ts'
import { freezingSale } from '../showcase/sales.ts'
import { activityGoods, sortGoods } from './activities.ts'
import { homeFloors } from './floors.ts'
import { slotCount, slotGoods, slotTags } from './slots.ts'

const bestsellers = 10

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/home/seckill/tags': ({ world, now }: Call): Answer<typeof getTags> => ({
    tags: slotTags(world, now),
  }),

  /** The goods of a slot, or of an activity. */
  'GET /pym-marketing/api/transform/home/seckill/goods_list'(
    call: Call<{ seckillId: string; selectType: string; cate1Id?: string; sortType?: string }>,
  ): Answer<typeof getProductList> {
    const { world, now, fields } = call
    const id = Number(fields.seckillId)
    // With four slots, id 2 is a slot and 611 an activity. The select type 'other' makes any id an
    // activity, which a low id such as -1 needs.
    const isSlot = id <= slotCount && fields.selectType !== 'other'
    // A missing cate1Id arrives as NaN, not undefined, and so does a missing sortType below.
    const goods = isSlot ? slotGoods(world, id) : activityGoods(world, id, Number(fields.cate1Id))
    return sortGoods(goods, Number(fields.sortType))
      .filter((product) => saleStatus(product, now) !== SALE_STATUS.OFF_SALE)
      .map((product) => {
        const row = { ...goodsRow(product, now), isRemind: isReminded(call, product.id) }
        // Slots and the freezing sale replace the row's image with the wide one.
        return isSlot || id === freezingSale.id ? { ...row, image: widePicture(product) } : row
      })
  },

  'GET /pym-marketing/api/transform/home/seckill/past_goods_list': ({
    world,
    now,
  }: Call): Answer<typeof getPastProductList> =>
    shopGoods(world)
      .filter((product) => saleStatus(product, now) === SALE_STATUS.ON_SALE)
      .sort((one, other) => other.sold - one.sold)
      .slice(0, bestsellers)
      .map((product) => ({ ...goodsRow(product, now), image: widePicture(product) })),

  'GET /pym-marketing/api/floor/list': (): Answer<typeof floorList> => homeFloors(),
}
