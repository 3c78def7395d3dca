import { service } from '@/framework'
import { pathSegment } from '@/utils/path-segment'

/** A slot of the day's flash sale. */
export interface SeckillTag {
  id: number
  tagName: string
  tips?: string
  /** `SALE_STATUS.UPCOMING` or `SALE_STATUS.ON_SALE`. */
  status: number
  /** Like "2030-05-01 20:00:00", in the shop's time zone. */
  startTime: string
  endTime: string
}

/** Where an activity shows its categories: in a bar above the goods, or in a list beside them. */
export const CATE_STYLE = { BAR: 1, GROUPS: 2 } as const

export interface GoodsCategory {
  cateId: number
  cateName: string
}

export interface SeckillActivity {
  id: number
  name: string
  /** Set when its goods have categories. */
  cateFilter?: number
  /** A `CATE_STYLE`. */
  cateStyle?: number
  shareTitle?: string
  shareDesc?: string
  shareImgUrl?: string
}

/** The content behind an entry of the home navigation. */
export interface NavDetail {
  navName?: string
  navSubName?: string
  headImage?: string
  /** JSON text of a link. */
  jump?: string
  activityList?: { id: number; name: string }[]
}

/** The page of the goods whose sale ends today. */
export interface TodayLimitConfig {
  image?: string
  /** JSON text of a link. */
  jump?: string
  shareTitle?: string
  shareDesc?: string
  shareImage?: string
}

type Id = number | string

export const getTags = () =>
  service.get<{ tags?: SeckillTag[] }>({
    url: '/pym-marketing/api/home/seckill/tags',
    fallback: {},
  })

export const getNavDetail = (id: Id) =>
  service.get<NavDetail | null>({
    url: `/pym-marketing/api/navigation/${pathSegment(id)}`,
  })

export const getActivityDetail = (seckillId: Id) =>
  service.get<SeckillActivity | null>({
    url: '/pym-marketing/api/seckill/activity/get',
    data: { seckillId },
  })

export const getTodayLimitConfig = () =>
  service.get<TodayLimitConfig | null>({
    url: '/pym-marketing/api/seckill/goods/stop_sale_today/config',
  })

/** The categories of a slot or an activity; pass -1 for the goods whose sale ends today. */
export const goodsCateList = (seckillId: Id) =>
  service.get<GoodsCategory[] | null>({
    url: '/pym-marketing/api/transform/home/seckill/goods_cate_list',
    data: { seckillId },
    isToastError: false,
  })
