import { service } from '@/framework'
import { unitPrice } from '@/utils/amount'

interface PaidLineAnswer {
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

export async function getByMainOrderNo({
  mainOrderNo = '',
  orderNo,
  isToastError = true,
}: {
  mainOrderNo?: string
  orderNo?: string
  isToastError?: boolean
}): Promise<MainOrderInfo> {
  const answer = await service.get<MainOrderInfo<PaidLineAnswer>>({
    url: '/pym-order-app/api/auth/order/main/query',
    data: { mainOrderNo, orderNo, friendPay: 1 },
    isToastError,
    needsData: true,
  })
  const order = answer.order.map((subOrder) => ({
    ...subOrder,
    detail: subOrder.detail.map(completeLine),
  }))
  return { ...answer, order }
}
