/*
 * Keeps the invoice titles and invoice requests of a world and holds the rules for when an order
 * may be invoiced. canInvoice combines the order's state, its remaining amount and its earlier
 * requests, and openInvoice then adds a waiting request.
 */
import { STATE_END, STATE_FINISH } from '@/constants/order'
import { INVOICE_STATE } from '@/service/invoice/records'
import type { InvoiceInfo } from '@/service/invoice/records'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import type { Consignee, Order } from '../orders/order.ts'
import { sampleInvoices, sampleTitles } from './samples.ts'

export interface Title {
  id: number
  uid: number
  info: InvoiceInfo
  address: Consignee
}

export interface Invoice {
  id: number
  title: Title
  /** The invoiced cents of each order. */
  parts: { orderNo: string; amount: number }[]
  /** An `INVOICE_STATE`. */
  state: string
  createTime: number
  issueTime?: number
  isPaper?: boolean
  reason?: string
}

/** Every title that was saved or applied with, the newest first. */
export const titles = table('invoiceTitles', sampleTitles)

/** The newest first. */
export const invoices = table('invoices', sampleInvoices)

/**
 * In cents: a total of 10000 with 2500 refunded leaves 7500.
 */
export const invoiceableAmount = ({ total, refunded = 0 }: Order) => total - refunded

export const isOpen = ({ state }: Invoice) =>
  state === INVOICE_STATE.WAITING || state === INVOICE_STATE.ISSUING

/**
 * An undefined orderNo matches no part, so the result is false.
 */
export const covers = ({ parts }: Invoice, orderNo?: string) =>
  parts.some((part) => part.orderNo === orderNo)

/** A cancelled or rejected request frees its orders. */
export const hasInvoice = (world: World, { orderNo }: Order) =>
  invoices(world).some(
    (one) => covers(one, orderNo) && (isOpen(one) || one.state === INVOICE_STATE.ISSUED),
  )

export const canInvoice = (world: World, order: Order) =>
  (order.state === STATE_FINISH || order.state === STATE_END) &&
  invoiceableAmount(order) > 0 &&
  !hasInvoice(world, order)

/**
 * Doesn't call canInvoice itself. The amounts are fixed here, so a later refund doesn't change
 * them. Adding at the front keeps the newest first, and the id counts the requests before it: with
 * three in the list, the next is 880004.
 */
export function openInvoice(world: World, title: Title, orders: Order[], createTime = now(world)) {
  invoices(world).unshift({
    id: 880_001 + invoices(world).length,
    title,
    parts: orders.map((order) => ({ orderNo: order.orderNo, amount: invoiceableAmount(order) })),
    state: INVOICE_STATE.WAITING,
    createTime,
  })
}
