import type {
  getBuyReward,
  getDiscount,
  getGoodsActive,
  getPointsActivityDetail,
  getRankList,
  queryDraw,
  queryPuzzle,
} from '@/service/product'
import { BUY_REWARD_STATUS } from '@/service/product/codes'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { requireProduct, isPartOf } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { freeShippingOf, reductionsOf } from './campaigns.ts'

export const endpoints: Endpoints = {
  'GET /pym-activity/api/auth/full/discount/activity/goods/join'(
    call: ProductCall,
  ): Answer<typeof getDiscount> {
    const product = requireProduct(call)
    return {
      reducePrice: reductionsOf(product)[0],
      freeShipping: freeShippingOf(product),
    }
  },

  'POST /pym-activity/api/cycle_full_give/get': (call: ProductCall): Answer<typeof getBuyReward> =>
    requireProduct(call).labels.includes('热卖')
      ? { id: 1, status: BUY_REWARD_STATUS.RUNNING }
      : null,

  'POST /pym-activity/api/transform/consum_full_give/list': (
    call: ProductCall,
  ): Answer<typeof getRankList> => (isPartOf(call, 'ranking') ? [{ id: 1 }, { id: 2 }] : []),

  'GET /pym-activity/api/goods/activity/:goodsId': (
    call: ProductCall,
  ): Answer<typeof getGoodsActive> => ({
    solitaireList: isPartOf(call, 'relay')
      ? [{ id: 1, topicClap: '#', topicName: '慢生活', title: '晒出你的烛光一角，赢全年蜡烛' }]
      : [],
  }),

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
