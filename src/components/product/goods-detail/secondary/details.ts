/*
 * Groups the secondary queries of a product page by when they can be sent: for everybody, for a
 * known user, or after scrolling. Each entry is named after the field it answers and takes the
 * product id, some also the loaded product. Several of them reshape or shorten the answer here, so
 * that the page gets it ready to show.
 */
import { store } from '@/framework/store'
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
  SHOP_TYPE,
} from '@/service/product'
import type { ProductDetail, ProductId } from '@/service/product'

const maxMatchingGoods = 10

const split = (list?: string) => list?.split(',').filter(Boolean) ?? []

export const publicDetails = {
  skuInfo: (id: ProductId) => getProductSkuInfo(id, { hidePrice: true }),
  goodsLabelResponses: getProductLabels,
  cardStyleVo: getProductCardStyle,
  productGroupList: queryProductGroup,
  // Only the answer 1 gives false.
  businessLicenseInfo: async (id: ProductId) => (await isGoodExtends(id)) !== 1,

  // Other shop types are answered with null, without a request.
  healthInfo: async (id: ProductId, { shopType }: ProductDetail) =>
    shopType === SHOP_TYPE.HEALTH ? queryGoodsHealthInfo(id) : null,
}

export const userDetails = {
  groupRelay,

  async feedback(_id: ProductId, { goodsTrialId }: ProductDetail) {
    if (!goodsTrialId) return null
    // One entry is enough, since only the first is shown along with the percentage.
    const page = await getFeedbackList({ pageNum: 1, pageSize: 1, goodsId: goodsTrialId })
    const [first] = page?.list ?? []
    return first && { ...first, recommendPercent: page.recommendPercent ?? 0 }
  },
}

/** Below the fold: loaded only after the user has scrolled. */
export const lazyDetails = {
  async productRecomendOfficer(id: ProductId) {
    const info = await queryDetailRecomend(id)
    const goodsList = info?.goodsList?.slice(0, maxMatchingGoods)
    // An empty list gives undefined, even if the rest of the answer has content.
    return goodsList?.length ? { ...info, goodsList } : undefined
  },

  async detailMaterial(id: ProductId) {
    if (store.user.qovChannel.id) return [] // only the default channel has a community
    const posts = (await queryDetailMaterial(id)) ?? []
    return posts.map((post) => ({
      ...post,
      image: split(post.image),
      videoUrl: split(post.videoUrl),
    }))
  },
}
