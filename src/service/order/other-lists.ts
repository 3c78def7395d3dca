/*
 * Reads the recycled and the invoiceable orders, and completes their lines like those of the main
 * order list. The two differ in which line total gives the unit price and in whether a page may be
 * null.
 */
import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { completeOrderPage } from './lines'
import type { OrderAnswer } from './records'

export const requestRecycledOrders = (pk: string | number, kw: string) =>
  service.get<PageResult<OrderAnswer>>({
    url: '/pym-order-app/api/auth/order/recycled/query',
    data: { pk, kw },
    needsData: true,
  })

/**
 * Unit prices here come from `productTotalAmt`, not from the default `productOrgAmt`.
 */
export const getRecycledOrders = async (pk: string | number = '', kw = '') =>
  completeOrderPage(await requestRecycledOrders(pk, kw), 'productTotalAmt')

interface InvoiceListFields {
  pk?: string | number
  kw?: string
}

export const requestInvoiceOrderList = (data: InvoiceListFields) =>
  service.postForm<PageResult<OrderAnswer> | null>({
    url: '/pym-order-app/api/auth/order/invoice/list',
    data,
  })

/** The orders that can still be invoiced. */
export async function getInvoiceOrderList(fields: InvoiceListFields) {
  const page = await requestInvoiceOrderList(fields)
  // A null page is handed on, so callers must check for it.
  return page && completeOrderPage(page)
}
