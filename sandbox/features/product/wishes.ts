import type { getWishCancel, getWishController } from '@/service/product'
import { table } from '../../world.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { demandProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'

/** The goods that each user wishes for. */
const wishes = table('wishes', (): Record<number, number[]> => ({}))

export const isWished = ({ world, visitor }: Call<unknown>, goodsId: number): number =>
  Number(!!visitor && !!wishes(world)[visitor.uid]?.includes(goodsId))

function setWish(call: ProductCall, wished: boolean) {
  const { world, account } = call
  const { id } = demandProduct(call)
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
