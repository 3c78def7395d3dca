import { table } from '../../world.ts'
import type { World } from '../../world.ts'

interface Quantity {
  skuId: number
  qty: number
}

/** By SKU: the pieces that orders have taken from the catalogue's opening stock. */
export const takenStock = table('takenStock', (): Record<number, number> => ({}))

export function takeStock(world: World, quantities: Quantity[]) {
  const taken = takenStock(world)
  for (const { skuId, qty } of quantities) taken[skuId] = (taken[skuId] ?? 0) + qty
}

export function returnStock(world: World, quantities: Quantity[]) {
  const taken = takenStock(world)
  for (const { skuId, qty } of quantities) taken[skuId] = (taken[skuId] ?? 0) - qty
}
