import { globalData } from '@/framework/app'
import { storage } from '@/kit/storage'
import type { CartLine } from '@/service/cart'
import { idsOf } from './selection'

const skuIdsKey = 'selectIds'

const readIds = (text: string) => text.split(',').filter(Boolean).map(Number)

/** The line ids that "buy again" has left for the cart to select. Reading clears them. */
export function takeReorderedIds(): number[] {
  const ids = readIds(globalData.cartIds)
  globalData.cartIds = ''
  return ids
}

/** Leaves the SKUs for the cart to select when it has loaded. */
export const preselectSkus = (skuIds: (number | string)[]) =>
  storage.set(skuIdsKey, skuIds.join(','))

/** The ids of the lines whose SKUs the full-reduction page has stored. Reading clears them. */
export function takeReductionIds(lines: CartLine[]): number[] {
  const skuIds = readIds(storage.get(skuIdsKey))
  if (skuIds.length) storage.remove(skuIdsKey)
  return idsOf(skuIds.flatMap((skuId) => lines.find((line) => line.skuId === skuId) ?? []))
}
