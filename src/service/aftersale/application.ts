import { service } from '@/framework'

export interface AftersaleReason {
  id?: number
  reason: string
  /** 0 for goods not received, 1 for goods received, 2 for either. */
  receiveType?: number
  /** 1 when proof pictures are required. */
  isCertificate?: number
  qualityType?: number
}

/** Where a reissue or an exchange is sent. */
export interface AftersaleReceiveAddress {
  addressId?: number
  name?: string
  receiverName?: string
  cellphone?: string
  receiverPhone?: string
  provinceId?: number
  provinceName: string
  cityId?: number
  cityName: string
  areaId?: number
  areaName: string
  addressDetail?: string
  fullAddress?: string
}

/** With a `saleNo`, it changes that request. */
export interface AftersaleApplication {
  orderNo: string
  saleNo?: string
  type: number
  rejectExtendType?: number
  refuseType?: number
  reason: string
  qualityType?: number
  isQuality: number
  description?: string
  receiveType?: number
  /** URLs joined by commas. */
  certificateImage: string
  details: {
    skuId: number
    skuName: string
    saleQty: number
    exchangeSkuId: number
    exchangeSkuName?: string
  }[]
  userReceiveAddress?: AftersaleReceiveAddress & { saleNo: string }
}

export interface AftersalePrompt {
  /** 1 a list to agree to, 2 a notice to confirm, 3 a notice that leads to customer service. */
  promptType?: number
  afterSalesPromptTitle?: string
  afterSalesPromptList?: { afterSalesPromptTitle?: string; afterSalesPromptContent?: string }[]
  afterSalesPromptContent?: string
}

export const getReasonList = (data: { orderNo: string; saleType: number }) =>
  service.get<AftersaleReason[]>({
    url: '/pym-order-app/api/auth/after_sale/reasons',
    data,
    fallback: [],
  })

export const preCheckAftersale = (data: AftersaleApplication) =>
  service.postJson<AftersalePrompt | null>({
    url: '/pym-order-app/api/auth/after_sale/submit_precheck',
    data,
  })

const loadingText = '正在提交'

export const requestNewAftersale = (data: AftersaleApplication) =>
  service.postJson({ url: '/pym-order-app/api/auth/after_sale/submit', data, loadingText })

export const requestAftersaleEdit = (data: AftersaleApplication) =>
  service.postJson({ url: '/pym-order-app/api/auth/after_sale/edit', data, loadingText })

export const submitAftersale = (data: AftersaleApplication) =>
  data.saleNo ? requestAftersaleEdit(data) : requestNewAftersale(data)

/** `hasCount` is set when a refund would affect puzzle cards that the order has brought. */
export const hasPuzzleCard = ({ orderNo }: { orderNo: string }) =>
  service.get<{ hasCount?: number | boolean }>({
    url: '/pym-activity/api/auth/activity_puzzle/has_puzzle_card',
    data: { orderNo },
    fallback: {},
  })
