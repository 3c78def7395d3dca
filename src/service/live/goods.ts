import { service } from '@/framework'
import type { ExplainedGoods, LiveId, LivePage } from './records'

export interface LiveGoodsItem extends ExplainedGoods {
  /** The selling point. */
  sell?: string
  /** A `SALE_STATUS`. */
  status: number
  /** The start of the sale, like "2030-05-01 20:00:00". */
  startTime?: string
  recordingStatus?: number
  /** The recording of the product's explanation. */
  videoPath?: string
  goodsActivityLabels?: { labelName?: string }[]
}

export interface LiveGoodsRequest {
  liveId: LiveId
  /** A part of the name, or the number in the room. */
  keyword?: string
  /** Asks for this product alone. */
  goodsId?: number | string
  pageNum: number
  pageSize: number
}

export const getLiveGoodsList = (data: LiveGoodsRequest) =>
  service.postJson<LivePage<LiveGoodsItem> | null>({
    url: '/pym-live/api/auth/live/find_goods_page',
    data,
  })

/** Asks the anchor to explain a product. */
export const clickGoodsConsultation = (liveId: LiveId, goodsId: number) =>
  service.postForm<unknown>({
    url: '/pym-live/api/auth/live/goods_consultation',
    data: { liveId, goodsId },
  })

export type ActivityGoods = Pick<
  LiveGoodsItem,
  'goodsId' | 'thumb' | 'title' | 'price' | 'maxPrice'
>

/** `goodsIds` are separated by commas. */
export const queryComGoodsList = (goodsIds: string) =>
  service.postForm<ActivityGoods[]>({
    url: '/pym-live/api/auth/live/goods/list',
    data: { goodsIds },
    fallback: [],
  })
