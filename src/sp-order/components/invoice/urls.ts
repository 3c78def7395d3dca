/*
 * Builds the addresses of the invoice pages, so that their query parameters are named in one
 * place.
 */
import { $formatQuery } from '@/framework/utils/common'
import type { InvoiceKey } from '@/service/invoice'

export interface InvoiceBatch {
  total?: number | string
  orderNos: string[]
  /** 1 for one invoice that covers all orders; otherwise each order gets its own. */
  isMerge?: number | string
}

/**
 * A batch is nested under batchApply, while a single order is passed as a plain orderNo.
 */
export const invoiceApplyUrl = (query: { orderNo?: string } | { batchApply: InvoiceBatch }) =>
  `/sp-order/invoice/apply${$formatQuery(query)}`

export const invoiceDetailUrl = (key: InvoiceKey) => `/sp-order/invoice/detail${$formatQuery(key)}`

export const invoiceOrdersUrl = (invoiceId: number | string = '') =>
  `/sp-order/invoice/detail-order-list${$formatQuery({ invoiceId })}`

/**
 * Invoices use the order transport page, with isInvoice set to 1 to mark them.
 */
export const invoiceTransportUrl = ({ orderNo, invoiceId }: InvoiceKey) =>
  `/pages/order/transport${$formatQuery({ orderNo: orderNo ?? '', invoiceId, isInvoice: 1 })}`
