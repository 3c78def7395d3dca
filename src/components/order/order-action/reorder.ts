/*
 * Offers the goods of an earlier order for purchase again, through the cart or directly on the
 * confirmation page.
 */
import { globalData } from '@/framework/app'
import { date } from '@/framework/utils/date'
import { relaunch } from '@/kit/pages/stack'
import { batchAddToCart } from '@/service/cart'
import type { OrderAftersale } from '@/service/order'
import { openPage } from './steps'
import type { Flow } from './steps'

export const buyAgain: Flow = async ({ products }, _openDialog, isInFront) => {
  const cartIds = await batchAddToCart(products.map(({ skuId, qty }) => ({ skuId, nums: qty })))
  if (!isInFront()) return
  // Set before the relaunch, so the ids are in place when the new page starts; [3, 4] is stored as
  // "3,4".
  globalData.cartIds = cartIds.join(',')
  await relaunch('/pages/index/index?whichPage=cartRef')
}

/**
 * The deadline must lie ahead and nothing may have been replenished yet. The strict comparisons
 * treat gaps differently: a missing `supplementedNum` excludes the goods, a missing `saleQty` does
 * not.
 */
const canReplenish = ({ allowSupplementTime: until, supplementedNum, saleQty }: OrderAftersale) =>
  Boolean(until) && date(until).valueOf() > Date.now() && supplementedNum === 0 && saleQty !== 0

/** Orders again the goods that after-sale requests have refunded. */
export const replenish: Flow = ({ orderNo, afterSales }) => {
  const skuInfoList = (afterSales ?? [])
    .filter(canReplenish)
    .map(({ saleQty, skuId, saleNo }) => ({ nums: saleQty, skuId, saleNo }))
  return openPage('/pages/order/confirm', { orderNo, isReplenishmentFlag: 1, skuInfoList })
}
