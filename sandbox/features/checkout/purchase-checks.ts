import type { checkCanBuy, preCheck } from '@/service/product'
import { specialTerms } from '../catalogue/rows.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { demandProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'

/** The users who may buy what is for invited users only. */
const invited = [6022]

/** What users have bought of limited goods. */
const bought: Record<number, Record<number, number>> = {
  6021: { 1016: 1, 1323: 4 },
}

export const boughtNumber = ({ visitor }: Call<unknown>, goodsId: number) =>
  bought[visitor?.uid ?? 0]?.[goodsId] ?? 0

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/auth/seckill_goods/check/user_limit'(
    call: ProductCall,
  ): Answer<typeof checkCanBuy> {
    const { uid, grade } = call.account
    const { userLimitGradeInclude: grades, userLimitBuy } = specialTerms(demandProduct(call))
    if (grades && !grades.split(',').includes(String(grade))) {
      throw new Refusal('该商品仅限SVIP会员购买')
    }
    if (userLimitBuy && !invited.includes(uid)) throw new Refusal('该商品仅限受邀会员购买')
  },

  /** Whoever cannot buy yet may still look at what there is to choose. */
  'POST /pym-marketing/api/auth/confirm_order/pre_check'(
    call: ProductCall,
  ): Answer<typeof preCheck> {
    const product = demandProduct(call)
    const { purchaseLimit, limitMsg } = specialTerms(product)
    if (limitMsg) throw new Refusal(limitMsg)
    if (purchaseLimit && boughtNumber(call, product.id) >= purchaseLimit) {
      throw new Refusal(`该商品每人限购${purchaseLimit}件，您已购买${purchaseLimit}件`)
    }
  },
}
