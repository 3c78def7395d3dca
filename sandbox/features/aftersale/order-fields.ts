/*
 * Adds the after-sale status to an order's answer whenever the order is described. The newest
 * request that contains a line supplies its status, number and amount, while the refunded and held
 * pieces are added up over several requests.
 */
import { SALE_TYPE } from '@/service/aftersale/kinds'
import { AFTER_SALE_TYPE } from '@/service/order/line-types'
import { yuan } from '../../money.ts'
import type { World } from '../../world.ts'
import { orderDescribed } from '../orders/order-events.ts'
import { openPieces, piecesIn, salesOfOrder } from './book.ts'
import { saleStateNames, typeNameOf } from './describe.ts'
import { isOpen } from './sale.ts'
import type { Sale, SaleLine } from './sale.ts'
import { paidFor } from './settling.ts'

/** The `afterSaleType` of a line whose request is open, and of one whose request has ended. */
const [OPEN, ENDED] = [1, 2]

function statusFields(world: World, sale: Sale, line: SaleLine) {
  const isCompensated = sale.type === SALE_TYPE.COMPENSATION && !sale.revocationBillId
  // A refund is shown as this line's share, compensation as the request's whole amount. Once
  // withdrawn, it falls through to 0.
  const amount = sale.refunded ? paidFor(world, sale, line) : isCompensated && sale.compensation
  return {
    afterSaleOrderNo: sale.saleNo,
    afterSaleStatus: `${typeNameOf(sale)}-${saleStateNames[sale.state]}`,
    afterSaleType: isOpen(sale) ? OPEN : isCompensated ? AFTER_SALE_TYPE.COMPENSATION : ENDED,
    afterSaleRefundAmount: yuan(amount || 0),
  }
}

orderDescribed.on((world, order, answer) => {
  const requests = salesOfOrder(world, order.orderNo)
  if (!requests.length) return
  // Only the first line of each request is listed; `checkLines` ensures that an opened request has
  // one.
  answer.afterSales = requests.map(({ saleNo, lines: [first] }) => ({
    saleNo,
    skuId: first!.skuId,
    saleQty: first!.qty,
  }))
  // The flag is cleared only when no line has a piece left to apply for.
  if (!order.lines.some((line) => openPieces(world, order, line))) answer.afterSaleFlag = 0

  const refunds = requests.filter(({ refunded }) => refunded)
  order.lines.forEach((line, index) => {
    const isOwn = ({ skuId }: SaleLine) => skuId === line.skuId
    const newest = requests.find(({ lines }) => lines.some(isOwn))
    if (!newest) return
    const refunded = piecesIn(refunds, line.skuId)
    // `isRefundAll` is 0 with nothing refunded, 1 for a part and 2 for the whole line: of 3
    // pieces, 1 refunded gives 1, and 3 give 2.
    Object.assign(answer.products[index]!, {
      detailSaleQty: line.qty - openPieces(world, order, line),
      isRefundAll: refunded && (refunded < line.qty ? 1 : 2),
      ...statusFields(world, newest, newest.lines.find(isOwn)!),
    })
  })
})
