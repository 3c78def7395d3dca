import { $decodeChineseChar } from '@/framework/utils/common'
import { getInvoiceDetail } from '@/service/invoice'
import type { InvoiceDetail } from '@/service/invoice'
import { getOrderDetail, getOrderTransport } from '@/service/order'
import type { ParcelTrace, TransportTraces } from '@/service/order'

export interface TransportQuery {
  orderNo?: string
  time?: string
  /** Percent-encoded. */
  image?: string
  /** The parcel to show first, counted from 0. */
  index?: string
  pageSource?: string
  /** "1" hides the goods of a mystery gift. */
  isMysterious?: string
  /** "1" shows the parcels of an after-sale request; see `aftersaleTransportUrl`. */
  aftersaleType?: string
  saleNo?: string
  orderOnlytype?: string
  refuseType?: string
  /** "1" shows the parcel of a paper invoice. */
  isInvoice?: string
  invoiceId?: string
}

export interface Heading {
  orderNo?: string
  /** Milliseconds, or a ready-made text. */
  time?: number | string
  image?: string
  /** An invoice of several orders, whose own head replaces the order's. */
  batchInvoice?: InvoiceDetail
}

/** Where the page gets its parcels, and then the heading for the one that it shows first. */
export interface ParcelSource {
  loadTraces(): Promise<TransportTraces>
  loadHeading(parcel?: ParcelTrace): Promise<Heading>
}

export function orderSource(query: TransportQuery): ParcelSource {
  const { orderNo = '', time, image = '', pageSource } = query
  return {
    loadTraces: () => getOrderTransport(orderNo),

    async loadHeading(parcel) {
      if (!parcel?.orderNo) return { orderNo, time, image: $decodeChineseChar(image) }
      const order = await getOrderDetail(parcel.orderNo, '', false, pageSource)
      return { orderNo: order.orderNo, time: order.createTime, image: order.products[0]?.image }
    },
  }
}

export function invoiceSource({ orderNo, invoiceId }: TransportQuery): ParcelSource {
  let heading: Heading = {}
  return {
    async loadTraces() {
      const invoice = await getInvoiceDetail({ orderNo, invoiceId })
      const batchInvoice = invoice.count > 1 ? invoice : undefined
      heading = { orderNo, time: invoice.createTime, image: invoice.productImg, batchInvoice }
      return { traces: invoice.invoiceTransportTraces }
    },

    loadHeading: () => Promise.resolve(heading),
  }
}
