import type { AftersaleLineAnswer } from '@/service/aftersale'
import type { OrderFlag } from '@/service/order'

export const PICK_CHANNEL = {
  /** The freight is paid to the courier. */
  SF: 'SF',
  /** Any courier nearby; the freight is paid in the app. */
  KDN: 'KDN',
} as const

/** The highest declared value that the channel "KDN" insures, in yuan. */
export const KDN_MAX_VALUE = 3000

export const PICKUP_STATE = {
  FAILED: 99,
  PROCESSING: 90,
  BOOKED: 100,
  PICKED_UP: 104,
  CANCELLED: 203,
  FALSE_PICKUP: 206,
  COLLECTED: 301,
  IN_TRANSIT: 2,
  SIGNED: 3,
} as const

/** From collection on, the freight is the measured one. */
export const isSettled = (state?: number | string) =>
  [PICKUP_STATE.COLLECTED, PICKUP_STATE.IN_TRANSIT, PICKUP_STATE.SIGNED].some(
    (settled) => settled === Number(state),
  )

export interface PickupAddress {
  personName?: string
  personMobile?: string
  provinceId?: number
  provinceName?: string
  cityId?: number
  cityName?: string
  areaId?: number
  areaName?: string
  addressDetail?: string
  /** "high" or "middle" in a risk area. */
  riskArea?: string
}

export interface PickupAddresses {
  sender?: PickupAddress
  receiver?: PickupAddress
}

/** An estimate. Amounts are in yuan. */
export interface PickupFee {
  pickChannel?: string
  totalFee?: number
  /** The freight before the subsidy. */
  cost?: number
  /** The part that the return-freight insurance covers. */
  subsidyFee?: number
  premiumFee?: number
  insureFlag?: OrderFlag
  /** The declared value. */
  insureAmount?: number
  firstWeightAmount?: number
  continuousWeightAmount?: number
  insuranceAmount?: number
  packageFee?: number
  overFee?: number
  otherFee?: number
  /** In kg. */
  weight?: number
}

export interface PickupSaleAnswer extends Pick<
  AftersaleLineAnswer,
  'productImg' | 'productName' | 'skuName' | 'orgAmt' | 'saleQty' | 'qty'
> {
  saleNo: string
  orderTime?: string
}

export interface PickupSaleItem extends PickupSaleAnswer {
  image: string
  title: string
  price?: number
}

export interface PickupAnswer extends PickupFee, PickupAddresses {
  pickNo: string
  orderNo: string
  saleNo: string
  state: number
  startDate?: string | number
  endDate?: string | number
  createTime?: string
  pickCode?: string
  /** The courier. */
  personName?: string
  personTel?: string | number
  pickHint?: string
  transportName?: string
  transportNo?: string
  transportState?: string
  payableFee?: number
  realPayFee?: number
  isPay?: OrderFlag
  paySupports?: string
  freightInsType?: number
  freightComCode?: string
  /** How many requests share the parcel. */
  relatedNum?: number
  afterSaleDetail?: PickupSaleAnswer[] | null
}

export interface PickupOrder extends PickupAnswer {
  afterSaleDetail: PickupSaleItem[]
}

export interface PickupWindow {
  startTime: string | number
  endTime: string | number
}

export interface PickupTimeRanges {
  /** The channel that will serve the booking. */
  pickChannel?: string
  pickPopFlag?: boolean
  pickPopMsg?: string
  today?: PickupWindow[]
  tomorrow?: PickupWindow[]
  afterTomorrow?: PickupWindow[]
}

/** Another request of the order that returns to the same address. */
export interface MergeableSale {
  saleNo: string
  saleDetails?: AftersaleLineAnswer[]
}

export interface EstimateBody extends PickupAddresses {
  orderNo: string
  saleNo: string
  pickNo: string
  pickChannel: string
  /** Empty for none. */
  insureAmount: string
  mergeAfterSaleNoList: string[]
  /** 1 asks the back end to propose the insurance. */
  insureAuto?: 0 | 1
}

export interface BookingBody extends PickupAddresses {
  /** The booking to change or to join; empty for a new parcel. */
  pickNo: string
  saleNo: string
  startDate: string | number
  endDate: string | number
  insureAmount: number | null
  premiumFee: number | null
  pickChannel: string
  mergeAfterSaleNoList: string[]
}
