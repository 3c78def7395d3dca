/*
 * Supplies the transport page with the parcel of an after-sale request. Traces and heading are
 * both looked up by `saleNo`, and the query's types decide which parcel is asked for.
 */
import { TRANSFER_PARCEL } from '@/components/aftersale/urls'
import {
  AFTERSALE_PARCEL,
  getAftersaleDetail,
  getAftersaleTransport,
  REFUSE_AND_REISSUE,
  SALE_TYPE,
} from '@/service/aftersale'
import type { ParcelSource, TransportQuery } from './sources'

export function parcelTypeOf({ orderOnlytype, refuseType }: TransportQuery) {
  const type = Number(orderOnlytype)
  // Checked first, so a transfer parcel stays one even if `refuseType` would make it a parcel sent
  // again.
  if (type === TRANSFER_PARCEL) return AFTERSALE_PARCEL.FROM_TRANSFER
  const isSentAgain =
    type === SALE_TYPE.REISSUE ||
    type === SALE_TYPE.EXCHANGE ||
    Number(refuseType) === REFUSE_AND_REISSUE
  return isSentAgain ? AFTERSALE_PARCEL.FROM_MERCHANT : AFTERSALE_PARCEL.RETURN
}

export function aftersaleSource(query: TransportQuery): ParcelSource {
  const { saleNo = '' } = query
  return {
    loadTraces: () => getAftersaleTransport(saleNo, parcelTypeOf(query)),

    async loadHeading() {
      const { orderNo, createTime, details } = await getAftersaleDetail(saleNo)
      return { orderNo, time: createTime, image: details[0]?.image }
    },
  }
}
