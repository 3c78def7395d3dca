/*
 * Maps fields to the requests that fill them, split into offers for everyone and offers tied to
 * the user. The inline wrappers turn an absent answer into an empty list, 0, false or `undefined`,
 * so readers of the data need no checks of their own.
 */
import { getCouponListByProduct } from '@/service/coupon'
import { queryCourtesy } from '@/service/courtesy'
import {
  BUY_REWARD_STATUS,
  getBuyReward,
  getDiscount,
  getGoodsActive,
  getOrderPromotion,
  getPointsActivityDetail,
  getPromotion,
  getRankList,
  queryDraw,
  queryPuzzle,
  queryWhetherGiftGoods,
} from '@/service/product'
import type { ProductId } from '@/service/product'

export const publicOffers = {
  couponList: getCouponListByProduct,
  promotion: getPromotion,
  jielongActiveList: async (id: ProductId) => (await getGoodsActive(id))?.solitaireList ?? [],
  puzzleId: async (id: ProductId) => (await queryPuzzle(id))?.puzzleId ?? 0,

  async buyReward(id: ProductId) {
    const reward = await getBuyReward(id)
    return reward?.status === BUY_REWARD_STATUS.RUNNING ? reward : undefined
  },

  async buyRank(goodsId: ProductId) {
    const rankings = await getRankList({ goodsId, activityType: 1 })
    return rankings?.length ? rankings : undefined
  },

  async courtesyObj(id: ProductId) {
    // Answers [a, b] give a with `hasMore` true, and [a] gives it with `hasMore` false. With no
    // answers `first` is `undefined` and so is the result.
    const [first, ...others] = (await queryCourtesy(id)) ?? []
    return first && { ...first, hasMore: others.length > 0 }
  },
}

export const userOffers = {
  isGiftGoods: async (id: ProductId) => Boolean(await queryWhetherGiftGoods(id)),
  pointsGoodsDes: getPointsActivityDetail,
  drawId: queryDraw,
  discount: getDiscount,
  orderDiscountInfo: getOrderPromotion,
}
