import { $formatQuery } from '@/framework/utils/common'
import type { AftersaleRequest } from '@/service/aftersale'

export interface SaleQuery {
  saleNo: string
}

export interface SaleOfOrderQuery extends SaleQuery {
  orderNo: string
}

export interface ApplyQuery {
  orderNo: string
  /** A type that the buyer cannot change. */
  action?: number
  /** With `action`: the fixed reason. The page decodes it. */
  reason?: string
  /** With `reApply`: the request to edit. */
  saleNo?: string
  reApply?: 1
}

export interface PickupBookingQuery extends SaleOfOrderQuery {
  /** The booking to change or to join. */
  pickNo?: string
  isEdit?: 1
  /** The parcel serves several requests. */
  isMerge?: 1 | ''
  refundAmt?: number | ''
  insureAmount?: number | ''
  pickChannel?: string
}

/** A shared pickup needs the `saleNo` to tell which of its requests is meant. */
export interface PickupDetailQuery extends Partial<SaleOfOrderQuery> {
  pickNo: string
}

export interface SaleTransportQuery extends SaleQuery {
  /** `TRANSFER_PARCEL`, or the request's type. */
  orderOnlytype?: number
  refuseType?: number
}

export const TRANSFER_PARCEL = 99

const urlOf =
  <Query extends object>(route: string) =>
  (query: Query) =>
    route + $formatQuery(query)

export const aftersaleDetailUrl = urlOf<SaleQuery>('/sp-order/aftersale/detail')
export const aftersaleAppendUrl = urlOf<SaleOfOrderQuery>('/sp-order/aftersale/append')
export const aftersaleEvaluateUrl = urlOf<SaleQuery>('/sp-order/aftersale/evaluate')
export const sendBackUrl = urlOf<SaleQuery>('/sp-order/aftersale/send-back')
export const freightCoverUrl = urlOf<{ orderNo: string }>('/sp-user/user/refundworry')
export const pickupBookingUrl = urlOf<PickupBookingQuery>('/sp-order/pickup/index')
export const pickupDetailUrl = urlOf<PickupDetailQuery>('/sp-order/pickup/detail')

export function aftersaleApplyUrl(query: ApplyQuery) {
  const reason = query.reason && encodeURIComponent(query.reason)
  return `/sp-order/aftersale/apply${$formatQuery({ ...query, reason })}`
}

export function aftersaleTraceUrl({ saleNo, orderNo, createTime, details }: AftersaleRequest) {
  const image = encodeURIComponent(details[0]?.productImg ?? '')
  const time = encodeURIComponent(createTime ?? '')
  return `/sp-order/aftersale/trace${$formatQuery({ saleNo, orderNo, time, image })}`
}

export const aftersaleTransportUrl = (query: SaleTransportQuery) =>
  `/pages/order/transport${$formatQuery({ aftersaleType: 1, ...query })}`
