/*
 * Serves the buyer's side of invoicing: apply, browse, view, cancel and resend by mail. Lookups go
 * through ownInvoices, so an account reaches only invoices whose title it owns. The endpoints
 * check first and change the world last, which means a Refusal leaves the data as it was.
 */
import type {
  cancelInvoice,
  getInvoiceDetail,
  InvoiceApplication,
  invoiceHistory,
  InvoiceKey,
  retrySendMail,
  submitApplyInvoice,
} from '@/service/invoice'
import { INVOICE_STATE } from '@/service/invoice/records'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cursorPage } from '../../gateway/paging.ts'
import { requireOrder } from '../orders/own-order.ts'
import { canInvoice, covers, invoices, openInvoice } from './book.ts'
import { describeHistoryRow, describeInvoice } from './describe.ts'
import { checkEmail, saveTitle } from './titles.ts'

type InvoiceCall<Fields = unknown> = Call<Fields & InvoiceKey>

const ownInvoices = ({ world, account }: Call<unknown>) =>
  invoices(world).filter(({ title }) => title.uid === account.uid)

/** An order number finds the order's newest request. */
function requireInvoice(call: InvoiceCall) {
  // The invoiceId decides when it is given, and orderNo counts only without it. The first match is
  // taken, so this depends on newer invoices standing first in the list.
  const { invoiceId, orderNo } = call.fields
  const found = ownInvoices(call).find((one) =>
    invoiceId ? one.id === Number(invoiceId) : covers(one, orderNo),
  )
  if (!found) throw new Refusal('发票不存在')
  return found
}

export const endpoints: Endpoints = {
  'POST /pym-order-app/api/auth/order/invoice/apply'(
    call: Call<InvoiceApplication & { orderNo: string }>,
  ): Answer<typeof submitApplyInvoice> {
    // A single order arrives as orderNo and becomes a list of one. The default applies only when
    // orderList is missing, so an empty list reaches the refusal below. What remains in info is
    // saved as the title.
    const { orderNo, orderList = [orderNo], isMerge, ...info } = call.fields
    // The Set drops repeated numbers, which would otherwise put the same order on the request
    // twice.
    const orders = [...new Set(orderList)].map((number) => requireOrder(call, number))
    if (!orders.length) throw new Refusal('请选择需要开票的订单')
    const barred = orders.find((order) => !canInvoice(call.world, order))
    if (barred) throw new Refusal(`订单${barred.orderNo}已申请发票或不可开票`)
    // Comes after the order checks so that a barred order doesn't leave an unused title behind.
    const title = saveTitle(call, info)
    // Orders A and B give one group [A, B] when merged, otherwise the groups [A] and [B]. All
    // groups share the title just saved.
    for (const group of isMerge ? [orders] : orders.map((order) => [order])) {
      openInvoice(call.world, title, group)
    }
  },

  'GET /pym-order-app/api/auth/order/query/invoice'(
    call: Call<{ pk?: string }>,
  ): Answer<typeof invoiceHistory> {
    // Pages first and describes afterwards, so only the rows of this page are built.
    const page = cursorPage(ownInvoices(call), call.fields.pk)
    return { ...page, list: page.list.map((one) => describeHistoryRow(call.world, one)) }
  },

  'GET /pym-order-app/api/auth/order/invoice/detail': (
    call: InvoiceCall,
  ): Answer<typeof getInvoiceDetail> => describeInvoice(call.world, requireInvoice(call)),

  'GET /pym-order-app/api/auth/order/invoice/cancel'(
    call: InvoiceCall,
  ): Answer<typeof cancelInvoice> {
    const invoice = requireInvoice(call)
    // Once the issuer has started, the state is no longer WAITING and the buyer can't withdraw.
    if (invoice.state !== INVOICE_STATE.WAITING) throw new Refusal(`发票${invoice.state}，无法取消`)
    invoice.state = INVOICE_STATE.CANCELLED
  },

  'POST /pym-order-app/api/auth/order/invoice/retry_send_mail'(
    call: InvoiceCall<{ receiveEmail: string }>,
  ): Answer<typeof retrySendMail> {
    const { receiveEmail } = call.fields
    if (requireInvoice(call).state !== INVOICE_STATE.ISSUED) throw new Refusal('发票尚未开具')
    checkEmail(receiveEmail)
    return { msg: `发票已发送至 ${receiveEmail}` }
  },
}
