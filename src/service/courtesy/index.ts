import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import type { ProductId } from '../product/records'
import type { CourtesyActivity, CourtesyResult } from './records'
import { withPlaceRanges } from './tiers'

export type * from './records'
export * from './tiers'

export interface CourtesyListQuery {
  pk: string | number
  productId: string
  /** Lists the campaigns that this order took part in. */
  orderNo?: string
}

export const requestCourtesyList = (data: CourtesyListQuery) =>
  service.get<Partial<PageResult<CourtesyActivity>>>({
    url: '/pym-order-mgr/api/auth/order/freebie/list',
    data,
    fallback: {},
  })

export async function selectCourtesy(query: CourtesyListQuery) {
  const page = await requestCourtesyList(query)
  return { ...page, list: (page.list ?? []).map(withPlaceRanges) }
}

export const showCourtesyById = (freebieId: number | string) =>
  service.get<CourtesyActivity>({
    url: '/pym-order-mgr/api/auth/order/freebie/getById',
    data: { freebieId },
    needsData: true,
  })

export const queryCourtesy = (productId: ProductId) =>
  service.get<CourtesyActivity[] | null>({
    url: '/pym-order-mgr/api/order/goods_freebie',
    data: { productId },
  })

export const IsShowCourtesy = (productId: ProductId) =>
  service.get<unknown>({
    url: '/pym-order-mgr/api/order/freebie/product_check',
    data: { productId },
  })

export const selectPromulgate = (data: {
  freebieId: string
  orderNo: string
  pageNum: number
  pageSize: number
}) =>
  service.get<CourtesyResult>({
    url: '/pym-order-mgr/api/auth/order/freebie/promulgate',
    data,
    needsData: true,
  })
