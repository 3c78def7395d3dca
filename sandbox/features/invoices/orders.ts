/*
 * Ties invoicing to orders. On import it registers two listeners: one adds the invoice fields
 * whenever an order is described, the other opens a request when an order is received. The
 * endpoint lists the orders an account can still invoice, and relies on the first listener for
 * their amounts.
 */
import { INVOICE_SWITCH } from '@/service/cart/codes'
import type { requestInvoiceOrderList } from '@/service/order'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { cursorPage } from '../../gateway/paging.ts'
import { yuan } from '../../money.ts'
import { ordersOf } from '../orders/book.ts'
import { describeOrder } from '../orders/describe.ts'
import type { ListCall } from '../orders/lists.ts'
import { orderDescribed, orderReceived } from '../orders/order-events.ts'
import { canInvoice, hasInvoice, invoiceableAmount, openInvoice, titles } from './book.ts'

orderDescribed.on((world, order, answer) => {
  const isInvoiced = hasInvoice(world, order)
  const { invoiceId, declinesInvoice } = order.options
  answer.isInvoice = Number(isInvoiced || canInvoice(world, order))
  answer.haveInvoice = Number(isInvoiced)
  answer.invoiceAmt = yuan(invoiceableAmount(order))
  // A chosen title wins over a refusal, and an order that was declined but invoiced later keeps
  // the switch it came with.
  if (invoiceId) answer.invoiceSwitch = INVOICE_SWITCH.ISSUE
  else if (declinesInvoice && !isInvoiced) answer.invoiceSwitch = INVOICE_SWITCH.NONE
})

orderReceived.on((world, order) => {
  // The title must belong to the buyer too, so an id of someone else's title opens no request.
  const title = titles(world).find(
    ({ id, uid }) => id === order.options.invoiceId && uid === order.uid,
  )
  if (title && canInvoice(world, order)) openInvoice(world, title, [order], order.completeTime)
})

export const endpoints: Endpoints = {
  'POST /pym-order-app/api/auth/order/invoice/list'({
    world,
    account,
    fields,
  }: ListCall): Answer<typeof requestInvoiceOrderList> {
    // An empty keyword leaves the list unfiltered, because includes('') is true for any string.
    const keyword = fields.kw?.trim() ?? ''
    const found = ordersOf(world, account.uid)
      .filter((order) => canInvoice(world, order))
      .map((order) => describeOrder(world, order))
      .filter(({ orderNo, receiver, products }) =>
        [orderNo, receiver, ...(products ?? []).map(({ productName }) => productName)].some(
          (text) => text?.includes(keyword),
        ),
      )
      .map((row) => ({ ...row, totalAmt: row.invoiceAmt! }))
    return cursorPage(found, fields.pk)
  },
}
