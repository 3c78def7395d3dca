import { service } from '@/framework'

interface PaidLineAnswer {
  productImg?: string
  productName?: string
  skuName?: string
  /** Of the whole line. */
  orgAmt: number
  qty: number
}

export interface PaidLine extends PaidLineAnswer {
  image?: string
  title?: string
  price: number
}

interface SubOrder<Line> {
  orderNo: string
  state: number
  detail: Line[]
}

/** An order with its parts, as whoever pays it for a friend sees it. */
export interface MainOrderInfo<Line = PaidLine> {
  order: SubOrder<Line>[]
  totalAmt: number
  paySupports?: string
  busSource?: string
  autoCancelTime?: number | string
  /** Who asks for the payment. */
  userName?: string
  userPhoto?: string
}

const completeLine = (line: PaidLineAnswer): PaidLine => ({
  ...line,
  image: line.productImg,
  title: line.productName,
  price: line.orgAmt / line.qty,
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
  })
  const order = answer.order.map((part) => ({ ...part, detail: part.detail.map(completeLine) }))
  return { ...answer, order }
}
