import type { checkCanBuy, preCheck } from '@/service/product'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import type { Account } from '../account/accounts.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import type { Product } from '../catalogue/products.ts'
import { traitFields } from '../catalogue/rows.ts'
import { boughtPieces } from '../orders/bought.ts'

/** The uids that may buy invitation-only goods. */
const invited = [6022]

export const boughtNumber = ({ world, visitor }: Call<unknown>, goodsId: number) =>
  visitor ? boughtPieces(world, visitor.uid, goodsId) : 0

/** Why the product is not sold to this user. */
export function buyerBlocker({ uid, grade }: Account, product: Product): string | undefined {
  const { userLimitGradeInclude: grades, userLimitBuy } = traitFields(product)
  if (grades && !grades.split(',').includes(String(grade))) return '该商品仅限SVIP会员购买'
  if (userLimitBuy && !invited.includes(uid)) return '该商品仅限受邀会员购买'
}

/** Why the user can't buy this many more pieces. */
export function limitBlocker(call: Call<unknown>, product: Product, pieces: number) {
  const { purchaseLimit, limitMsg } = traitFields(product)
  if (limitMsg || !purchaseLimit) return limitMsg
  const bought = boughtNumber(call, product.id)
  if (bought + pieces <= purchaseLimit) return
  return `该商品每人限购${purchaseLimit}件${bought ? `，您已购买${bought}件` : ''}`
}

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/auth/seckill_goods/check/user_limit'(
    call: ProductCall,
  ): Answer<typeof checkCanBuy> {
    const blocker = buyerBlocker(call.account, requireProduct(call))
    if (blocker) throw new Refusal(blocker)
  },

  /** The sale status isn't checked: users may open the SKU picker before a sale starts. */
  'POST /pym-marketing/api/auth/confirm_order/pre_check'(
    call: ProductCall,
  ): Answer<typeof preCheck> {
    const blocker = limitBlocker(call, requireProduct(call), 1)
    if (blocker) throw new Refusal(blocker)
  },
}
