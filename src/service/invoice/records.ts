import type { UserAddress } from '../address'
import type { OrderDetail, ParcelTrace } from '../order'

export const RISE_TYPE = { PERSON: 1, COMPANY: 2 } as const

export const INVOICE_KIND = { PAPER: 1, ELECTRONIC: 2, SPECIAL: 3 } as const

/** The back end reports the state of a request only as these texts. */
export const INVOICE_STATE = {
  WAITING: '待开具',
  ISSUING: '开具中',
  ISSUED: '已开具',
  REJECTED: '已驳回',
  CANCELLED: '已取消',
} as const

/** By the `state` of an `InvoiceOrderItem`. */
export const INVOICE_ORDER_STATES: Record<number, string> = {
  0: INVOICE_STATE.WAITING,
  1: INVOICE_STATE.REJECTED,
  2: INVOICE_STATE.ISSUING,
  3: INVOICE_STATE.ISSUED,
  [-1]: INVOICE_STATE.CANCELLED,
}

export type InvoiceAddress = Partial<
  Pick<UserAddress, 'addressId' | 'name' | 'cellphone' | 'fullAddress'>
>

/** The texts of a title: the person or company that an invoice is made out to. */
export interface TitleFields {
  riseName?: string
  taxNum?: string
  openingBank?: string
  companyAddress?: string
  remark?: string
  realName?: string
  cardId?: string
  receiveEmail?: string
}

export interface InvoiceInfo extends TitleFields {
  /** A `RISE_TYPE`. */
  riseType?: number
  addressId?: number
  /** In answers only. */
  addressDto?: InvoiceAddress
}

/** Names either one order, or several with `isMerge`. */
export interface InvoiceApplication extends InvoiceInfo {
  orderNo?: string
  orderList?: string[]
  isMerge?: boolean
}

export interface CompanyTitle {
  riseName: string
  taxNum: string
}

export interface InvoiceOrderItem {
  orderNo: string
  state: number
  skuImage?: string
  productTitle?: string
  skuName?: string
  invoiceAmt?: number
}

/** What a row of the history and the detail of a request have in common. */
export interface InvoiceRequest {
  invoiceId: number | string
  totalAmt?: number
  /** Why it was rejected. */
  reason?: string
  /** Only for a request of one order. */
  orderNo?: string
  receiveEmail?: string
  invoiceOrderList?: InvoiceOrderItem[]
}

export interface InvoiceHistoryItem extends InvoiceRequest {
  /** The number of orders. */
  invoiceCount: number
  invoiceStateName: string
  invoiceTime?: string
  products?: { productImg?: string; productName?: string; qty?: number }[]
}

export interface InvoiceDetail extends InvoiceRequest, TitleFields {
  stateName: string
  riseType?: number
  /** An `INVOICE_KIND`. */
  invType?: number
  /** The number of orders. */
  count: number
  invoiceAmt?: number
  createTime?: string
  invoiceNo?: string
  /** The URLs of the issued invoice's pictures, joined by ",". */
  thumb?: string
  name?: string
  mobile?: string
  addressFull?: string
  transportNo?: string
  transportComp?: string
  transportList?: OrderDetail['transportList']
  invoiceTransportTraces?: ParcelTrace[]
  productImg?: string
}
