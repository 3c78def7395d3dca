import { service } from '@/framework'

/** One event of a parcel. */
export interface TraceEntry {
  acceptTime: string
  acceptStation: string
}

/** One stage of a parcel. */
export interface TraceSegment {
  /** The logistics state code, such as "211". */
  action: string
  tracesDetailList?: TraceEntry[]
  pickInfo?: { pickAddress?: string; pickHint?: string }
  cnPickInfo?: { pickUpCode?: string; pickUpAddress?: string; pickUpStation?: string }
  courierInfo?: {
    courier?: string
    courierPhone?: string
    courierCompany?: string
    courierHint?: string
  }
}

export interface ParcelTrace {
  /** 4 from the transfer warehouse, 6 from the consolidation warehouse. */
  transportType?: number
  transportName?: string
  transportNo?: string
  estimatedDate?: string
  /** The URL of a map of the parcel's route. */
  tracesMap?: string
  orderNo?: string
  tracesList?: TraceSegment[]
}

export interface TransportTraces {
  traces?: ParcelTrace[]
  /** Describes a problem with the delivery. */
  wechatMsg?: { content?: string }
}

export const getOrderTransport = (orderNo: string) =>
  service.get<TransportTraces>({
    url: '/pym-order-app/api/auth/transport/query_traces',
    data: { orderNo },
    fallback: {},
  })
