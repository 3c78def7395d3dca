/*
 * Derives the flash-sale slots from the catalogue. A slot's goods are those with its trait, and
 * its times and status come from the first of them. Nothing is stored, so the slots follow the
 * clock.
 */
import type { SeckillTag } from '@/service/home'
import { SALE_STATUS } from '@/service/product/codes'
import { hour } from '../../durations.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { saleStatus, shopGoods } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'

/** The day's flash-sale slots, named by the sale period of their goods. */
const slots = ['running', 'soon', 'later', 'tomorrow']
export const slotCount = slots.length

/**
 * Slot ids start at 1, so id 2 reads index 1, 'soon'.
 */
export const slotGoods = (world: World, slotId: number) =>
  shopGoods(world).filter(({ traits }) => traits.includes(slots[slotId - 1]!))

/**
 * Each slot needs at least one product. Ids are given before the filter, so they stay the same
 * when an ended slot drops out.
 */
export const slotTags = (world: World, now: number): SeckillTag[] =>
  slots
    .map((_, index) => describeSlot(index + 1, slotGoods(world, index + 1)[0]!, now))
    .filter(({ status }) => status !== SALE_STATUS.OFF_SALE)

function describeSlot(id: number, product: Product, now: number): SeckillTag {
  const { startTime, endTime } = product
  const status = saleStatus(product, now)
  const isFar = startTime - now > 12 * hour
  return {
    id,
    tagName: isFar ? '明日' : shopTime(startTime).slice(11, 16),
    tips: status === SALE_STATUS.ON_SALE ? '正在抢购' : isFar ? '提前预告' : '即将开始',
    status,
    startTime: shopTime(startTime),
    endTime: shopTime(endTime),
  }
}
