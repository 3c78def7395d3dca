import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import type { OrderAnswer } from '../order'
import type { InvoiceApplication, InvoiceDetail, InvoiceHistoryItem } from './records'

/** A request is found by its id or, without one, by one of its orders. */
export interface InvoiceKey {
  invoiceId?: number | string
  orderNo?: string
}

const keyFields = ({ invoiceId, orderNo }: InvoiceKey) => (invoiceId ? { invoiceId } : { orderNo })

export const submitApplyInvoice = (data: InvoiceApplication) =>
  service.postJson({ url: '/pym-order-app/api/auth/order/invoice/apply', data })

export const getInvoiceDetail = (key: InvoiceKey) =>
  service.get<InvoiceDetail>({
    url: '/pym-order-app/api/auth/order/invoice/detail',
    data: keyFields(key),
    needsData: true,
  })

/** The order as the back end sends it, unlike the function of this name in the order service. */
export const getOrderDetail = (orderNo: string) =>
  service.get<OrderAnswer>({
    url: '/pym-order-app/api/auth/order/detail',
    data: { orderNo },
    needsData: true,
  })

export const invoiceHistory = (data: { pk?: string | number }) =>
  service.get<PageResult<InvoiceHistoryItem> | null>({
    url: '/pym-order-app/api/auth/order/query/invoice',
    data,
  })

export const cancelInvoice = (key: InvoiceKey) =>
  service.get({ url: '/pym-order-app/api/auth/order/invoice/cancel', data: keyFields(key) })

export const retrySendMail = (data: { invoiceId: number | string; receiveEmail: string }) =>
  service.postJson<{ msg?: string }>({
    url: '/pym-order-app/api/auth/order/invoice/retry_send_mail',
    data,
    fallback: {},
  })
