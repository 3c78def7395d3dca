import { service } from '@/framework'
import type { CompanyTitle, InvoiceInfo } from './records'

/** Saves the title for an order that is being confirmed, and returns its id. */
export const submitConfirmOrderInvoice = (data: InvoiceInfo) =>
  service.postJson<number>({
    url: '/pym-order-app/api/auth/invoice/info/save_update',
    data,
    needsData: true,
  })

export const queryConfirmOrderInvoice = (id: number | string) =>
  service.get<InvoiceInfo>({
    url: '/pym-order-app/api/auth/invoice/info/query',
    data: { id },
    needsData: true,
  })

/** The title that the user used last. */
export const queryInvoiceHistory = () =>
  service.get<InvoiceInfo | null>({ url: '/pym-order-app/api/auth/invoice/user/last_record' })

/** All titles that the user has used. */
export const getUserInvoiceList = () =>
  service.get<InvoiceInfo[]>({ url: '/pym-order-app/api/auth/order/invoice/history', fallback: [] })

/** Looks up companies by name or tax number. */
export const company = (data: { company: string }) =>
  service.get<CompanyTitle[]>({
    url: '/pym-order-app/api/auth/order/invoice/company',
    data,
    isToastError: false,
    fallback: [],
  })
