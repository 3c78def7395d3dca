import { service } from '@/framework'

export interface Carrier {
  name: string
  code: string
  /** The initial by which carriers are grouped. */
  jp?: string
}

/** Where a freight subsidy is paid. */
export interface PayoutAccount {
  alipayName: string
  alipayAccount: string
}

export interface SendBackBody extends PayoutAccount {
  saleNo: string
  transportCode: string
  transportNo: string
  backImage: string
  /** 1 asks for the freight to be reimbursed; `backPayImage` then proves its payment. */
  isBxFee: number
  backPayImage: string
  contact: string
  phone: string
  mergeAfterSaleNoList: string[]
  backSenderAddressId: number
}

export const getTransportList = () =>
  service.get<Carrier[]>({
    url: '/pym-common/api/transport/all_list',
    loadingText: '加载中...',
    fallback: [],
  })

export const submitBackTransport = (data: SendBackBody) =>
  service.postJson({
    url: '/pym-order-app/api/auth/after_sale/back_transport',
    data,
    loadingText: '正在提交',
  })

/** Whether the channel may collect this request's goods. */
export const restrictCheck = (data: { orderNo: string; saleNo: string; pickChannel: string }) =>
  service.postJson<{ pass?: boolean; message?: string }>({
    url: '/pym-order-app/api/auth/order/pickup/restrict_check',
    data,
    fallback: {},
  })

export const getAlipayInfo = () =>
  service.get<PayoutAccount[]>({
    url: '/pym-order-app/api/auth/after_sale/alipay_account',
    fallback: [],
  })
