import { service } from '@/framework'
import { unitPrice } from '@/utils/amount'

export interface PaidLineAnswer {
  productImg?: string
  productName?: string
  skuName?: string
  /** The total of the line. */
  orgAmt: number
  qty: number
}

export interface PaidLine extends PaidLineAnswer {
  image?: string
  title?: string
  price?: number
}

interface SubOrder<Line> {
  orderNo: string
  state: number
  detail: Line[]
}

/** A main order with its sub-orders, as shown to a friend who pays for it. */
export interface MainOrderInfo<Line = PaidLine> {
  order: SubOrder<Line>[]
  totalAmt: number
  paySupports?: string
  busSource?: string
  autoCancelTime?: number | string
  /** The user who asks for the payment. */
  userName?: string
  userPhoto?: string
}

const completeLine = (line: PaidLineAnswer): PaidLine => ({
  ...line,
  image: line.productImg,
  title: line.productName,
  price: unitPrice(line.orgAmt, line.qty),
})

/** The result code for an order that a friend may not pay. */
export const friendPayRefused = 168015

interface MainOrderQuery {
  mainOrderNo?: string
  orderNo?: string
  isToastError?: boolean
}

export const requestMainOrder = ({
  mainOrderNo = '',
  orderNo,
  isToastError = true,
}: MainOrderQuery) =>
  service.get<MainOrderInfo<PaidLineAnswer>>({
    url: '/pym-order-app/api/auth/order/main/query',
    data: { mainOrderNo, orderNo, friendPay: 1 },
    isToastError,
    needsData: true,
  })

export async function getByMainOrderNo(query: MainOrderQuery): Promise<MainOrderInfo> {
  const answer = await requestMainOrder(query)
  const order = (answer.order ?? []).map((subOrder) => ({
    ...subOrder,
    detail: (subOrder.detail ?? []).map(completeLine),
  }))
  return { ...answer, order }
}
