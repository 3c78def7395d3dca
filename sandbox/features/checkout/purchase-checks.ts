import type { checkCanBuy, preCheck } from '@/service/product'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { traitFields } from '../catalogue/rows.ts'

/** The uids that may buy invitation-only goods. */
const invited = [6022]

/** Quantities already bought of limited goods, by uid and product id. */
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
    const { userLimitGradeInclude: grades, userLimitBuy } = traitFields(requireProduct(call))
    if (grades && !grades.split(',').includes(String(grade))) {
      throw new Refusal('该商品仅限SVIP会员购买')
    }
    if (userLimitBuy && !invited.includes(uid)) throw new Refusal('该商品仅限受邀会员购买')
  },

  /** The sale status isn't checked: users may open the SKU picker before a sale starts. */
  'POST /pym-marketing/api/auth/confirm_order/pre_check'(
    call: ProductCall,
  ): Answer<typeof preCheck> {
    const product = requireProduct(call)
    const { purchaseLimit, limitMsg } = traitFields(product)
    if (limitMsg) throw new Refusal(limitMsg)
    if (purchaseLimit && boughtNumber(call, product.id) >= purchaseLimit) {
      throw new Refusal(`该商品每人限购${purchaseLimit}件，您已购买${purchaseLimit}件`)
    }
  },
}
