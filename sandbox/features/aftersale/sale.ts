import {
  AFTERSALE_CANCEL,
  AFTERSALE_CLOSED,
  AFTERSALE_COMPLETE,
  AFTERSALE_REJECT,
  AFTERSALE_REPLY,
} from '@/constants/order'
import { REFUSE_AND_REISSUE, SALE_TYPE } from '@/service/aftersale/kinds'
import { day } from '../../durations.ts'

export const TIME_TO_ANSWER = 2 * day
export const TIME_TO_SEND_BACK = 7 * day

/** What the buyer asks for, and may change until the merchant has answered. */
export interface Application {
  /** One of `SALE_TYPE`. */
  type: number
  rejectExtendType?: number
  refuseType?: number
  isQuality?: boolean
  reason: string
  description?: string
  /** The URLs of the pictures and the video. */
  proof?: string[]
  lines: SaleLine[]
  /** Where reissued or exchanged goods go; by default, where the order went. */
  receiver?: { name: string; cellphone: string; address: string }
}

/** An after-sale request. Every amount is in whole cents. */
export interface Sale extends Application {
  saleNo: string
  orderNo: string
  uid: number
  /** One of the `AFTERSALE_…` codes of `@/constants/order`. */
  state: number
  createTime: number
  endTime?: number
  /** An accepted request closes at this time unless its goods are on their way. */
  sendBackBy?: number
  /** The newest first. */
  trail: Note[]
  /** What the merchant has written to the buyer. */
  messages: Note[]
  /** What the buyer has added since applying. */
  additions: Note[]
  returnParcel?: Parcel
  /** The goods that the merchant has sent out again. */
  newParcel?: Parcel
  refunded?: number
  /** The wallet bills of the refund, one for each way that the money went. */
  refundBillIds?: number[]
  compensation?: number
  /** The bill that took the compensation back. */
  revocationBillId?: number
  rating?: Rating
}

export interface SaleLine {
  skuId: number
  qty: number
  exchangeSkuId?: number
}

export interface Note {
  time: number
  /** HTML in the trail, plain text elsewhere. */
  text: string
  media?: string[]
}

export interface Parcel {
  carrierCode: string
  carrierName: string
  trackingNo: string
  time: number
}

export interface Rating {
  evaluateContent: string
  productUserScore: number
  productlabels: string
  transportUserScore: number
  transportlabels: string
  afterUserScore: number
  afterlabels: string
}

/** Where returned goods go. */
export const RETURN_ADDRESS = {
  name: 'QOV 售后仓',
  cellphone: '10000008800',
  provinceName: '浙江省',
  cityName: '杭州市',
  regionName: '余杭区',
  address: '仓兴街 88 号 3 号库退货组',
}

const unservedStates = [AFTERSALE_CANCEL, AFTERSALE_REJECT, AFTERSALE_REPLY, AFTERSALE_CLOSED]

export const isOpen = ({ state }: Sale) => state >= 0 && state !== AFTERSALE_COMPLETE

/** It ended without a service, so its pieces can be applied for again. */
export const isUnserved = ({ state }: Sale) => unservedStates.includes(state)

export const endsInNewParcel = ({ type, refuseType }: Application) =>
  type === SALE_TYPE.REISSUE ||
  type === SALE_TYPE.EXCHANGE ||
  (type === SALE_TYPE.REFUSAL && refuseType === REFUSE_AND_REISSUE)

export const endsInRefund = (sale: Application) =>
  sale.type !== SALE_TYPE.COMPENSATION && !endsInNewParcel(sale)
