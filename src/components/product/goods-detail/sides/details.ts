/*
 * Holds the requests for details beside the product, grouped by who gets them and when. Each takes
 * the product's id, and those whose answer depends on the product itself also read its record.
 * Wrappers trim or reshape the answers.
 */
import {
  getFeedbackList,
  getProductCardStyle,
  getProductLabels,
  getProductSkuInfo,
  groupRelay,
  isGoodExtends,
  queryDetailMaterial,
  queryDetailRecomend,
  queryGoodsHealthInfo,
  queryProductGroup,
} from '@/service/product'
import type { ProductDetail, ProductId } from '@/service/product'

const healthGoods = 2
const matchingGoods = 10

/**
 * Turns 'a,,b' into ['a', 'b'], and a missing list into an empty one.
 */
const split = (list?: string) => list?.split(',').filter(Boolean) ?? []

export const detailsForAll = {
  skuInfo: (id: ProductId) => getProductSkuInfo(id, { hidePrice: true }),
  goodsLabelResponses: getProductLabels,
  cardStyleVo: getProductCardStyle,
  productGroupList: queryProductGroup,
  // True for every answer but 1, a missing one included.
  businessLicenseInfo: async (id: ProductId) => (await isGoodExtends(id)) !== 1,

  healthInfo: async (id: ProductId, { shopType }: ProductDetail) =>
    shopType === healthGoods ? queryGoodsHealthInfo(id) : null,
}

export const detailsForUsers = {
  groupRelay,

  async feedback(_id: ProductId, { goodsTrialId }: ProductDetail) {
    if (!goodsTrialId) return null
    // Looks up the trial's id, not the product's. One entry is enough, since only the first is
    // used.
    const page = await getFeedbackList({ pageNum: 1, pageSize: 1, goodsId: goodsTrialId })
    const [first] = page.list ?? []
    return first && { ...first, recommendPercent: page.recommendPercent ?? 0 }
  },
}

/** Further down: nobody needs them who doesn't scroll. */
export const detailsBelow = {
  async productRecomendOfficer(id: ProductId) {
    const info = await queryDetailRecomend(id)
    // Of 12 goods the first 10 stay; without any the whole answer is dropped.
    const goodsList = info?.goodsList?.slice(0, matchingGoods)
    return goodsList?.length ? { ...info, goodsList } : undefined
  },

  async detailMaterial(id: ProductId) {
    const posts = (await queryDetailMaterial(id)) ?? []
    return posts.map((post) => ({
      ...post,
      image: split(post.image),
      videoUrl: split(post.videoUrl),
    }))
  },
}
