/*
 * Sends the requests for a courier pickup: addresses and time ranges, an estimate, then booking,
 * changing, cancelling or joining a parcel. Two of the answers carry goods, and queryOrder and
 * mergeOrderInfo pass these through goodsOf, so that both give rows of the same shape. Their
 * counterparts requestPickup and requestMergeOrder return the goods as they were sent.
 */
import { config, service } from '@/framework'
import type {
  BookingBody,
  EstimateBody,
  MergeableSale,
  PickupAddresses,
  PickupAnswer,
  PickupFee,
  PickupOrder,
  PickupSaleItem,
  PickupTimeRanges,
} from './records'

const base = '/pym-order-app/api/auth/order/pickup'

type Goods = Pick<PickupAnswer, 'afterSaleDetail'>

/**
 * Turns a missing or null list into an empty one. Each row keeps its own fields and gains the
 * display names; a saleQty of 0 is kept, since only null or undefined falls back to qty.
 */
const goodsOf = ({ afterSaleDetail }: Goods): PickupSaleItem[] =>
  (afterSaleDetail ?? []).map((row) => ({
    ...row,
    image: row.productImg,
    title: row.productName,
    price: row.orgAmt,
    qty: row.saleQty ?? row.qty,
  }))

export const queryAddress = (orderNo: string, saleNo: string) =>
  service.postForm<PickupAddresses>({
    url: `${base}/address`,
    data: { orderNo, saleNo },
    needsData: true,
  })

/**
 * All fields of the ranges are optional, so a caller has to cope with a day that is absent.
 */
export const getTimeRange = (
  data: PickupAddresses & { orderNo: string; saleNo: string; pickChannel: string },
) => service.postJson<PickupTimeRanges>({ url: `${base}/range_check`, data, fallback: {} })

export const estimate = (data: EstimateBody) =>
  service.postJson<PickupFee[]>({ url: `${base}/estimate`, data, fallback: [] })

/**
 * The pickNo is optional in the answer, so check it before using it to query the new booking.
 */
export const createOrder = (data: BookingBody) =>
  service.postJson<{ pickNo?: string }>({ url: `${base}/reserve`, data, fallback: {} })

export const edit = (data: BookingBody) => service.postJson({ url: `${base}/edit`, data })

/**
 * An empty saleNo is left out of the form altogether, not sent as an empty value.
 */
export const requestPickup = (pickNo: string, saleNo?: string) =>
  service.postForm<PickupAnswer>({
    url: `${base}/query`,
    data: { pickNo, type: config.env === 'test' ? 2 : 1, ...(saleNo && { saleNo }) },
    needsData: true,
  })

export async function queryOrder(pickNo: string, saleNo?: string): Promise<PickupOrder> {
  const pickup = await requestPickup(pickNo, saleNo)
  // The completed goods come after the spread; in the other order the raw list would overwrite
  // them.
  return { ...pickup, afterSaleDetail: goodsOf(pickup) }
}

/** For a shared parcel, `cancelAll` is 1, or 0 with the `saleNo` that leaves it. */
export const cancel = (data: { pickNo: string; cancelAll?: number; saleNo?: string }) =>
  service.postJson({ url: `${base}/cancel`, data })

/** The booked pickup that the request may join, if any. */
export const mergeCheck = (saleNo: string) =>
  service.postForm<(PickupAddresses & { pickNo?: string; relatedNum?: number }) | null>({
    url: `${base}/merge_check`,
    data: { saleNo },
  })

/** `type` is 1 when the booking is being changed, 0 when it is being joined. */
export const requestMergeOrder = (data: { saleNo: string; pickNo: string; type: number }) =>
  service.postForm<Goods>({ url: `${base}/merge_order`, data, fallback: {} })

/**
 * The parameter type is taken from requestMergeOrder, so the two cannot drift apart. An answer
 * without goods gives an empty list.
 */
export async function mergeOrderInfo(data: Parameters<typeof requestMergeOrder>[0]) {
  const parcel = await requestMergeOrder(data)
  return { ...parcel, afterSaleDetail: goodsOf(parcel) }
}

export const mergeableSaleList = (data: {
  orderNo: string
  saleNo: string
  pickChannel?: string
}) => service.postJson<MergeableSale[]>({ url: `${base}/mergeable_sale_list`, data, fallback: [] })
