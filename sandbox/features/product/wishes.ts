/*
 * Keeps each user's wished-for products in the world's table and lets the caller add or cancel
 * one. `isWished` only reads, and gives 0 when nobody is logged in.
 */
import type { getWishCancel, getWishController } from '@/service/product'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'

/** The ids of wished-for products, by uid. */
const wishes = table('wishes', (): Record<number, number[]> => ({}))

export const isWished = ({ world, visitor }: Call<unknown>, goodsId: number): number =>
  Number(!!visitor && !!wishes(world)[visitor.uid]?.includes(goodsId))

function setWish(call: ProductCall, wished: boolean) {
  const { world, account } = call
  const { id } = requireProduct(call)
  // Removing the id first means that adding twice stores it once, moved to the end: adding 3 to
  // [3, 5] gives [5, 3]. Cancelling an absent wish changes nothing.
  const others = (wishes(world)[account.uid] ?? []).filter((goodsId) => goodsId !== id)
  wishes(world)[account.uid] = wished ? [...others, id] : others
}

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/auth/goods/wish/add'(
    call: ProductCall,
  ): Answer<typeof getWishController> {
    setWish(call, true)
    return 1
  },

  'POST /pym-marketing/api/auth/goods/wish/cancel'(
    call: ProductCall,
  ): Answer<typeof getWishCancel> {
    setWish(call, false)
  },
}
