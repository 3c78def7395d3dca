/*
 * Tells a product page which campaigns the product takes part in. Each endpoint resolves the
 * product from the call. The discount answer comes from the shared rules in `campaigns.ts`, while
 * the lottery, puzzle and double points answers depend on `isPartOf` and are null for a product
 * outside the campaign.
 */
import type {
  getDiscount,
  getPointsActivityDetail,
  queryDraw,
  queryPuzzle,
} from '@/service/product'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { requireProduct, isPartOf } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { freeShippingOf, reductionsOf } from './campaigns.ts'

export const endpoints: Endpoints = {
  'GET /pym-activity/api/auth/full/discount/activity/goods/join'(
    call: ProductCall,
  ): Answer<typeof getDiscount> {
    const product = requireProduct(call)
    // The first reduction is the one that `full-discounts.ts` assigns the product to, so both
    // pages agree. Either field is undefined when nothing applies.
    return {
      reducePrice: reductionsOf(product)[0],
      freeShipping: freeShippingOf(product),
    }
  },

  'GET /pym-moments/api/auth/lottery/get_chance_by_goods_id': (
    call: ProductCall,
  ): Answer<typeof queryDraw> => (isPartOf(call, 'lottery') ? 1 : null),

  'POST /pym-activity/api/transform/activity_puzzle/puzzle/list': (
    call: ProductCall,
  ): Answer<typeof queryPuzzle> => (isPartOf(call, 'puzzle') ? { puzzleId: 1 } : null),

  'POST /pym-activity/api/auth/points/activity/detail': (
    call: ProductCall,
  ): Answer<typeof getPointsActivityDetail> =>
    isPartOf(call, 'doublePoints')
      ? {
          labelText: '双倍积分',
          awardText: '确认收货后得双倍积分',
          descr: '<p>活动期间购买，确认收货后每消费1元得2积分。退款的商品不计积分。</p>',
        }
      : null,
}
