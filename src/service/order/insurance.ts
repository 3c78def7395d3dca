import { service } from '@/framework'

/** The `freightInsState` of an order's return-freight cover. */
export const COVER_STATE = { ACTIVE: 1, PAID: 3, FAILED: -10, EXPIRED: -20 } as const

/** The return-freight cover of an order. */
export interface FreightInsuranceDetail {
  orderNo: string
  saleNo?: string
  /** A `COVER_STATE`. */
  freightInsState?: number
  /** 1 a payout for a parcel that the user sends; 2 and 3 a cheaper pickup. */
  reparationsWay?: number
  freightComCode?: string
  freightStaAmt?: number
  /** 1 when the payout account must be entered. */
  showAliPay?: number
  alipayAccount?: string
  transportName?: string
  transportNo?: string
  freightInsEndTime?: string
}

export const getInsuranceDetail = (orderNo: string) =>
  service.get<FreightInsuranceDetail>({
    url: '/pym-order-app/api/auth/order/freight_insurance/detail',
    data: { orderNo },
    needsData: true,
  })

export const reFreightSubsidy = (data: {
  alipayAccount: string
  alipayName: string
  insuranceFee?: number
  orderNo: string
}) => service.postJson({ url: '/pym-order-app/api/auth/order/freight_insurance/subsidy', data })
