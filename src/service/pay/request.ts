import { EVENT_ORDER_UPDATE } from '@/constants/order'
import { service } from '@/framework'
import type { Failure } from '@/framework/hooks'
import { bus } from '@/kit/bus'
import { readAmount } from '@/utils/amount'
import type { RawAmount } from '@/utils/amount'
import type { PayChannel } from './channels'
import { missingAsEmpty } from './missing'

export interface PayRequest extends Pick<
  PayChannel,
  'appId' | 'channelType' | 'tradeType' | 'outputType'
> {
  mainOrderNo?: string
  orderNo?: string
  /** The whole amount, also when the balance pays a part of it. */
  totalAmt: number | string
  balanceAmt?: RawAmount
  /** "jexAppPay" together with `couponsCode` pays for a store coupon. */
  payType?: string
  couponsCode?: string
  /** Set when paying for a gift package. */
  giveGiftsNo?: string
  returnUrl?: string
  /** 1 when several orders are paid at once. */
  isMergePay?: number | string
  /** The pay password; empty when the balance pays without it. */
  pwd?: string
  payKey?: PayChannel['timestamp']
  isFreePay?: number
  payReductionActivityId?: number | string
}

/** Which fields are set depends on the channel. */
export interface PayTradeResult {
  /** What the channel needs to continue: a code, a query or a URL. */
  tn?: string
  cashier?: unknown
  miniProgramOrgId?: string
  giveGiftsNo?: string
  orderNo?: string
}

const alreadyPaid = 908001

/** The order service and the payment service each have a code for it. */
export const isAlreadyPaid = ({ code }: Failure) => code === alreadyPaid || code === 988400

/** The result code for an order whose time to pay has run out. */
export const payTimeOver = 908002

/** The order service needs a moment to register a payment. */
const orderUpdateDelay = 2500

const commonFields = (request: PayRequest) => ({
  totalAmt: request.totalAmt,
  channelType: request.channelType,
  tradeType: request.tradeType,
  appId: request.appId,
  outputType: request.outputType,
  returnUrl: request.returnUrl,
  pwd: request.pwd,
  payKey: request.payKey,
  isFreePay: request.isFreePay ?? 1,
})

/** The common fields, plus those of a payment that the balance covers in part. */
const mixableFields = (request: PayRequest) => {
  const { channelType, balanceAmt } = request
  const isMixed = readAmount(balanceAmt) !== undefined
  return {
    ...commonFields(request),
    channelType: isMixed ? `mix_${channelType}` : channelType,
    balanceAmt: isMixed ? balanceAmt : undefined,
  }
}

const isMergePay = (request: PayRequest) => Number(request.isMergePay ?? 0)

export async function requestPayment(request: PayRequest): Promise<PayTradeResult> {
  try {
    return (await sendToEndpoint(request)) ?? {}
  } catch (failure) {
    if ((failure as Failure).code === alreadyPaid) {
      setTimeout(() => bus.emit(EVENT_ORDER_UPDATE), orderUpdateDelay)
    }
    throw failure
  }
}

function sendToEndpoint(request: PayRequest) {
  if (request.payType === 'jexAppPay' && request.couponsCode) return requestcCouponPayment(request)
  if (request.giveGiftsNo) return requestGiftsPayment(request)
  return requestOrderPayment(request)
}

export const requestOrderPayment = (request: PayRequest) =>
  service.postJson<PayTradeResult | null>({
    url: '/pym-pay-trade/api/auth/trade/order/pay',
    data: {
      mainOrderNo: request.mainOrderNo,
      orderNo: missingAsEmpty(request.orderNo),
      ...mixableFields(request),
      isMergePay: isMergePay(request),
      payReductionActivityId: request.payReductionActivityId,
    },
    isToastError: false,
  })

export const requestcCouponPayment = (request: PayRequest) =>
  service.postJson<PayTradeResult | null>({
    url: '/pym-activity/api/auth/store/lucky/red/envelope/pay',
    data: {
      couponsCode: request.couponsCode,
      ...mixableFields(request),
    },
    isToastError: false,
  })

export const requestGiftsPayment = (request: PayRequest) =>
  service.postJson<PayTradeResult | null>({
    url: '/pym-moments/api/auth/give/gifts/pay',
    data: {
      giveGiftsNo: request.giveGiftsNo,
      ...commonFields(request),
      isMergePay: isMergePay(request),
    },
    isToastError: false,
  })
