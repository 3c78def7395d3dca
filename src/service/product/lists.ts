import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import type { PriceRange, ProductId, ProductPageKind, SalePeriod, ShareTexts } from './records'

/** One row of any list of goods. */
export interface SeckillGoods extends PriceRange, SalePeriod, ProductPageKind, ShareTexts {
  id: number
  title: string
  image?: string
  thumb?: string
  stock?: number
  sales?: number
  totalSales?: number
  cumulativeSalesInfo?: string
  sell?: string
  isHaitao?: number
  shopType?: number
  goodsActivityLabels?: { labelName: string }[]
  /** Set when a recommended product can go straight into the cart. */
  isAddCart?: number | boolean
  /** A `GOODS_ATTR`; 0 for ordinary goods. */
  goodsAttr?: number
  videoUrl?: string
  brandName?: string
}

export interface Recommendations extends PageResult<SeckillGoods> {
  title?: string
  icon?: string
  /** 0 two in a row, 1 three in a row. */
  displayStyle?: number
}

export interface HomeFloor {
  id: number
  floorName: string
  floorSubName?: string
  activityList: { id: number; name: string }[]
}

/** Goods that go well with a product. */
export interface RecommendGoods {
  goodsId: number
  goodsTitle: string
  goodsThumb?: string
  goodsSell?: string
  goodsPrice: number
  goodsMaxPrice?: number
  marketPrice?: number
  /** A `SALE_STATUS`. */
  goodsState?: number
  goodsStock?: number
}

export interface RecommendInfo {
  title?: string
  subtitle?: string
  goodsList?: RecommendGoods[]
}

/** A community post about a product. */
export interface DetailMaterial {
  id: number
  title?: string
  /** A `POST_TYPE`. */
  classType?: number
  /** Separated by commas. */
  image?: string
  videoUrl?: string
  expertPhoto?: string
  expertName?: string
  /** A `POST_SOURCE`. */
  fromType?: number
  likeNum?: number
  topicInfos?: { title: string }[]
}

/** The goods of a flash-sale slot, or of an activity with the type "other". */
export const getProductList = (
  seckillId: ProductId,
  selectType = '',
  cate1Id: ProductId = '',
  sortType: number | string = '',
) =>
  service.get<SeckillGoods[]>({
    url: '/pym-marketing/api/transform/home/seckill/goods_list',
    data: { seckillId, selectType, cate1Id, sortType },
    isToastError: false,
    fallback: [],
  })

export const getPastProductList = () =>
  service.get<SeckillGoods[]>({
    url: '/pym-marketing/api/transform/home/seckill/past_goods_list',
    fallback: [],
  })

export const floorList = () =>
  service.get<HomeFloor[]>({ url: '/pym-marketing/api/floor/list', fallback: [] })

/**
 * Positions: 0 product, 1 cart, 2 before a search, 3 a search without results, 4 after a payment,
 * 5 mine, 6 orders, 7 points.
 */
export const recommendProductList = (data: {
  recommendPosition: number
  pageNum: number
  pageSize: number
}) =>
  service.get<Recommendations>({
    url: '/pym-marketing/api/transform/goods_recommend/list',
    data,
  })

export const queryDetailRecomend = (goodsId: ProductId) =>
  service.get<RecommendInfo | null>({
    url: '/pym-marketing/api/auth/recommend/goods/detail/recommend/info',
    data: { goodsId },
  })

export const getRecomendOfficerProduct = (data: {
  goodsId: ProductId
  pageNum: number
  pageSize: number
}) =>
  service.postJson<PageResult<RecommendGoods>>({
    url: '/pym-marketing/api/auth/recommend/goods/goods_id/association/page',
    data,
  })

export const queryDetailMaterial = (goodsId: ProductId) =>
  service.get<DetailMaterial[] | null>({
    url: '/pym-moments/api/auth/columns/detail_material',
    data: { goodsId },
  })
