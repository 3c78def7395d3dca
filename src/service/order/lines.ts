/*
 * Turns order answers into records for display: each line gains an image, a title and a unit
 * price, divided out of whichever line total the caller names.
 */
import type { PageResult } from '@/framework/page-result'
import { unitPrice } from '@/utils/amount'
import type { OrderAnswer, OrderDetail, OrderLine, OrderLineAnswer } from './records'

type LineTotal = 'productOrgAmt' | 'productTotalAmt'

export const completeLine = (
  line: OrderLineAnswer,
  total: LineTotal = 'productOrgAmt',
): OrderLine => ({
  ...line,
  image: line.productImg,
  title: line.productName,
  price: unitPrice(line[total], line.qty),
})

export const completeOrderPage = (
  page: PageResult<OrderAnswer>,
  total?: LineTotal,
): PageResult<OrderDetail> => ({
  ...page,
  list: page.list.map((order) => ({
    ...order,
    products: (order.products ?? []).map((line) => completeLine(line, total)),
  })),
})

/**
 * Undefined, null and 0 all fail the comparison and read as free shipping.
 */
export const freightText = (amount?: number | null) =>
  Number(amount) > 0 ? `运费 ¥${amount}` : '该规格该地区包邮'
