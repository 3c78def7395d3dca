import { service } from '@/framework'

export interface Carrier {
  name: string
  code: string
  /** The initial by which carriers are grouped. */
  jp: string
}

export const getTransportList = () =>
  service.get<Carrier[]>({
    url: '/pym-common/api/transport/all_list',
    loadingText: '加载中...',
    fallback: [],
  })

export const submitBackTransport = (data: { saleNo: string }) =>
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
  service.get<{ alipayName: string; alipayAccount: string }[]>({
    url: '/pym-order-app/api/auth/after_sale/alipay_account',
    fallback: [],
  })
