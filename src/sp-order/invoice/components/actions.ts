import { EVENT_ORDER_UPDATE } from '@/constants/order'
import { $push, $toast } from '@/framework/utils/common'
import { bus } from '@/kit/bus'
import { showModal } from '@/kit/feedback'
import { cancelInvoice, INVOICE_STATE } from '@/service/invoice'
import type { InvoiceKey, InvoiceRequest } from '@/service/invoice'
import { invoiceApplyUrl } from '@/sp-order/components/invoice/urls'

declare module '@/kit/bus' {
  interface BusEvents {
    /** An invoice request was made or cancelled. */
    invoiceUpdate: []
  }
}

interface InvoiceAction {
  name: 'resend' | 'cancel' | 'applyAgain'
  text: string
}

/** What the shopper can do with a request, by its state. */
export const invoiceActions: Partial<Record<string, InvoiceAction>> = {
  [INVOICE_STATE.ISSUED]: { name: 'resend', text: '重发邮箱' },
  [INVOICE_STATE.WAITING]: { name: 'cancel', text: '取消开票' },
  [INVOICE_STATE.REJECTED]: { name: 'applyAgain', text: '重新申请' },
}

/** The order pages reload too, because an order's invoice button depends on its request. */
export function announceInvoiceChange() {
  bus.emit('invoiceUpdate')
  bus.emit(EVENT_ORDER_UPDATE)
}

/** Resolves with whether the request was cancelled. After a failure too, its pages read it again. */
export async function askAndCancel(key: InvoiceKey) {
  const question = { title: '提示', content: '是否确认取消开票？', confirmText: '确认' }
  if (!(await showModal(question))) return false
  await cancelInvoice(key).finally(announceInvoiceChange)
  return true
}

export function applyAgain(request: InvoiceRequest, orderCount?: number | string) {
  if (!(Number(orderCount) > 1)) return $push(invoiceApplyUrl({ orderNo: request.orderNo }))
  const orderNos = request.invoiceOrderList?.map(({ orderNo }) => orderNo)
  if (!orderNos?.length) return void $toast('订单数据缺失')
  return $push(invoiceApplyUrl({ batchApply: { total: request.totalAmt, orderNos } }))
}
