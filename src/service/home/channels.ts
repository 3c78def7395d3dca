import { service } from '@/framework'

/** A slot of the day's flash sale. */
export interface SeckillTag {
  id: number
  tagName: string
  tips?: string
  /** 20 not yet started, 30 running. */
  status: number
  /** Texts like "2030-05-01 20:00:00", by the shop's clock. */
  startTime: string
  endTime: string
}

export interface SeckillActivity {
  id: number
  name: string
  /** Set when its goods have categories. */
  cateFilter?: number
  /** 1 a bar of categories over the goods, 2 a list of them beside the goods. */
  cateStyle?: number
  shareTitle?: string
  shareDesc?: string
  shareImgUrl?: string
}

/** What an entry of the home navigation leads to. */
export interface NavDetail {
  navName?: string
  navSubName?: string
  headImage?: string
  /** JSON text of a link. */
  jump?: string
  activityList?: { id: number; name: string }[]
}

/** Goods that leave the sale today. */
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
  service.get<{ tags?: SeckillTag[] }>({ url: '/pym-marketing/api/home/seckill/tags' })

export const getNavDetail = (id: Id) =>
  service.get<NavDetail | null>({
    url: `/pym-marketing/api/navigation/${encodeURIComponent(id)}`,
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

/** Of a slot or an activity; -1 for the goods that leave the sale today. */
export const goodsCateList = (seckillId: Id) =>
  service.get<{ cateId: number; cateName: string }[] | null>({
    url: '/pym-marketing/api/transform/home/seckill/goods_cate_list',
    data: { seckillId },
    isToastError: false,
  })
