/*
 * Turns a stored invoice into the answers the app expects: a short row for the history and a full
 * record for the detail page. Both build on describeRequest, which prices the parts and shows each
 * order by its first product, and the detail adds title, address and parcel data. Nothing is
 * written to the world; parcel progress is worked out from the clock on each call.
 */
import { INVOICE_KIND, INVOICE_ORDER_STATES } from '@/service/invoice/records'
import type { InvoiceDetail, InvoiceHistoryItem } from '@/service/invoice/records'
import { hour } from '../../durations.ts'
import { sum, yuan } from '../../money.ts'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { fullAddressOf } from '../addresses/book.ts'
import { findOrder } from '../orders/book.ts'
import { describeLine } from '../orders/describe.ts'
import type { Invoice } from './book.ts'

const productsOf = (world: World, orderNo: string) =>
  findOrder(world, orderNo)!.lines.map((line) => describeLine(world, line))

export const totalOf = ({ parts }: Invoice) => yuan(sum(parts, ({ amount }) => amount))

function describeRequest(world: World, invoice: Invoice) {
  const { id, parts, state, reason, title } = invoice
  // The map runs from code to state name, so it is searched backwards. Its keys come out as
  // strings, hence Number(code) below. A state without an entry would make this destructuring
  // throw.
  const [code] = Object.entries(INVOICE_ORDER_STATES).find(([, name]) => name === state)!
  return {
    invoiceId: id,
    totalAmt: totalOf(invoice),
    reason,
    orderNo: parts.length === 1 ? parts[0]!.orderNo : undefined,
    receiveEmail: title.info.receiveEmail,
    invoiceOrderList: parts.map(({ orderNo, amount }) => {
      const { productImg, productName, skuName } = productsOf(world, orderNo)[0]!
      const goods = { skuImage: productImg, productTitle: productName, skuName }
      return { orderNo, state: Number(code), invoiceAmt: yuan(amount), ...goods }
    }),
  }
}

/**
 * The hours count from issueTime and must stay ascending: describeParcel uses the number of steps
 * reached as an index into this list.
 */
const parcelSteps = [
  { hours: 0, action: '1', name: '已揽收', text: '顺丰速运已收取快件' },
  { hours: 10, action: '2', name: '运输中', text: '快件已发往目的地转运中心' },
  { hours: 40, action: '3', name: '已签收', text: '快件已签收，签收人：本人' },
]

/** A paper invoice is posted when it is issued, and moves on with the clock. */
function describeParcel(world: World, { id, issueTime, isPaper }: Invoice) {
  if (!isPaper || !issueTime) return
  const parcel = { transportName: '顺丰速运', transportNo: `SF1000000${id}` }
  // The first step is kept whatever the clock says, so the list is never empty and the index below
  // stays valid. Twelve hours after issue, steps 0 and 10 remain, and the parcel's actionName is
  // parcelSteps[1], 运输中.
  const tracesList = parcelSteps
    .map((step) => ({ ...step, time: issueTime + step.hours * hour }))
    .filter(({ time }, index) => !index || time <= now(world))
    .map(({ action, text, time }) => ({
      action,
      tracesDetailList: [{ acceptTime: shopTime(time), acceptStation: text }],
    }))
  return {
    transportNo: parcel.transportNo,
    transportComp: parcel.transportName,
    transportList: [{ ...parcel, actionName: parcelSteps[tracesList.length - 1]!.name }],
    invoiceTransportTraces: [{ ...parcel, tracesList }],
  }
}

export const describeHistoryRow = (world: World, invoice: Invoice): InvoiceHistoryItem => ({
  ...describeRequest(world, invoice),
  invoiceCount: invoice.parts.length,
  invoiceStateName: invoice.state,
  invoiceTime: shopTime(invoice.createTime),
  products: productsOf(world, invoice.parts[0]!.orderNo),
})

export function describeInvoice(world: World, invoice: Invoice): InvoiceDetail {
  const { info, address } = invoice.title
  const request = describeRequest(world, invoice)
  // The order of spreads matters: fields of the request replace equally named ones of the title's
  // info. Without an issueTime the invoiceNo and thumb are left out, and for an electronic invoice
  // describeParcel returns undefined, which spreads to nothing.
  return {
    ...info,
    ...request,
    stateName: invoice.state,
    invType: invoice.isPaper ? INVOICE_KIND.PAPER : INVOICE_KIND.ELECTRONIC,
    count: invoice.parts.length,
    invoiceAmt: request.totalAmt,
    createTime: shopTime(invoice.createTime),
    productImg: request.invoiceOrderList[0]!.skuImage,
    name: address.name,
    mobile: address.cellphone,
    addressFull: fullAddressOf(address),
    ...(invoice.issueTime && { invoiceNo: `26${invoice.id}`, thumb: picture('invoice.svg') }),
    ...describeParcel(world, invoice),
  }
}
