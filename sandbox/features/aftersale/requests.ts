/*
 * Answers the buyer's calls about after-sale requests: listing and searching them, finding orders
 * that can still be applied for, and reading, cancelling or adding to a single request. The calls
 * on one request fetch it with requireSale first, and the answers are shaped by the describing
 * helpers. Changes of state are left to the life cycle; the only data written directly here is
 * what the buyer adds.
 */
import { AFTERSALE_INIT } from '@/constants/order'
import type {
  appendInfo,
  cancel,
  checkCancelTakeAlongbuy,
  getAftersaleDetail2,
  getAuditMsg,
  getTraces,
  querySendBackCount,
  requestAftersaleList,
  requestApplyAftersaleList,
} from '@/service/aftersale'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cursorPage } from '../../gateway/paging.ts'
import { now } from '../../world.ts'
import { findOrder, ordersOf, takeAlongsOf } from '../orders/book.ts'
import { matches, orderPage } from '../orders/lists.ts'
import type { ListCall } from '../orders/lists.ts'
import { allowsAfterSale } from '../orders/terms.ts'
import { addStep, openPieces, requireSale, salesOf, salesOfOrder } from './book.ts'
import type { SaleCall } from './book.ts'
import { describeNote, describeSale } from './describe.ts'
import { awaitsReturn, cancelSale, requireState } from './life-cycle.ts'
import { isOpen } from './sale.ts'

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/after_sale/list'({
    world,
    account,
    fields,
  }: ListCall): Answer<typeof requestAftersaleList> {
    const keyword = fields.kw?.trim() ?? ''
    // The request number has to equal the keyword in full; otherwise the order behind the request
    // decides by the same match that the order lists use.
    const found = salesOf(world, account.uid).filter(
      ({ saleNo, orderNo }) => saleNo === keyword || matches(findOrder(world, orderNo)!, keyword),
    )
    // The page is cut before describing, so only the requests on it are described.
    const page = cursorPage(found, fields.pk)
    return { ...page, list: page.list.map((sale) => describeSale(world, sale)) }
  },

  'GET /pym-order-app/api/auth/order/query/after_sale'(
    call: ListCall,
  ): Answer<typeof requestApplyAftersaleList> {
    const { world, account } = call
    // One line with pieces left to apply for is enough to keep an order in the list.
    const eligible = ordersOf(world, account.uid).filter(
      (order) =>
        allowsAfterSale(order) && order.lines.some((line) => openPieces(world, order, line)),
    )
    return orderPage(call, eligible)
  },

  'GET /pym-order-app/api/auth/after_sale/detail': (
    call: SaleCall,
  ): Answer<typeof getAftersaleDetail2> => describeSale(call.world, requireSale(call)),

  'GET /pym-order-app/api/auth/after_sale/cancel': (call: SaleCall): Answer<typeof cancel> =>
    cancelSale(call.world, requireSale(call)),

  'GET /pym-order-app/api/auth/after_sale/cancel_check'(
    call: SaleCall,
  ): Answer<typeof checkCancelTakeAlongbuy> {
    const { world } = call
    // This only warns and cancels nothing. It looks for open requests on the orders taken along
    // with this request's order; ended ones do not count, and an empty object means that there is
    // nothing to say.
    const takeAlongs = takeAlongsOf(world, findOrder(world, requireSale(call).orderNo)!)
    const hasRelated = takeAlongs.some(({ orderNo }) => salesOfOrder(world, orderNo).some(isOpen))
    return hasRelated ? { promptType: 1, promptContent: '顺手带商品的售后申请需要另行取消' } : {}
  },

  'GET /pym-order-app/api/auth/after_sale/order_receiver': ({
    world,
    account,
  }: Call): Answer<typeof querySendBackCount> =>
    salesOf(world, account.uid).filter(awaitsReturn).length,

  'GET /pym-order-app/api/auth/after_sale/msg/trades': (
    call: SaleCall,
  ): Answer<typeof getAuditMsg> => requireSale(call).messages.map(describeNote),

  'GET /pym-order-app/api/auth/after_sale/progress/trades': (
    call: SaleCall,
  ): Answer<typeof getTraces> =>
    requireSale(call)
      .trail.map(describeNote)
      .map(({ leaveMsg, ...rest }) => ({ optLog: leaveMsg, ...rest })),

  'POST /pym-order-app/api/auth/after_sale/msg/append'(
    call: SaleCall<{ leaveMsg?: string; leaveImage?: string }>,
  ): Answer<typeof appendInfo> {
    const { world, fields } = call
    const sale = requireSale(call)
    // Additions are accepted only while the merchant has not answered yet.
    requireState(sale, AFTERSALE_INIT)
    if (!fields.leaveImage) throw new Refusal('请上传凭证')
    // Several uploads arrive as one string joined by commas. A picture is required, but the text
    // may be left out.
    const media = fields.leaveImage.split(',')
    // The addition is kept with its text, while the trail gets a fixed sentence with the same
    // media.
    sale.additions.push({ time: now(world), text: fields.leaveMsg ?? '', media })
    addStep(world, sale, '您补充了售后信息', media)
  },
}
