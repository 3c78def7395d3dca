/*
 * Maps the name of an order action to the flow that carries it out. The `satisfies` clause makes
 * the compiler demand an entry for each `OrderAction` except "comment", while the declared type
 * accepts any string, so a lookup may yield nothing and callers must allow for that.
 */
import { $push } from '@/framework/utils/common'
import type { OrderAction } from '@/service/order'
import { orderTransportUrl } from '../urls'
import { applyAfterSale, applyRefund, viewAfterSale } from './after-sale'
import { cancel, cancelGift } from './cancel'
import { confirmReceipt, delayDelivery, extendReceipt, priorityDelivery, remind } from './delivery'
import { payOrder } from './pay'
import { remove, removeForGood, restore } from './removal'
import { buyAgain, replenish } from './reorder'
import { openFreebieResult, openPage } from './steps'
import type { Flow } from './steps'

/**
 * Also used by the after-sale request actions, which add their own query.
 */
export const customerService = '/sp-user/user/customer-qa'

export const orderFlows: Partial<Record<string, Flow>> = {
  // Wrapped because `payOrder` takes `isInFront` second, where a flow receives `openDialog`.
  pay: (order, _openDialog, isInFront) => payOrder(order, isInFront),
  cancel,
  giftcancel: cancelGift,
  confirm: confirmReceipt,
  delay: extendReceipt,
  remind,
  priorityDelivery,
  delayDelivery,
  del: remove,
  del2: removeForGood,
  restore,
  again: buyAgain,
  replenishment: replenish,
  refund: applyRefund,
  apply_after_sale: applyAfterSale,
  view_after_sale: viewAfterSale,

  // Without a product of its own the order is represented by its first one; an empty product list
  // leaves both product fields undefined.
  cs: ({ productId, orderNo, products: [first] }) =>
    openPage(customerService, {
      from: 'order',
      productId: productId || first?.productId,
      orderNo,
      goodsAttr: first?.goodsAttr && encodeURIComponent(first.goodsAttr),
    }),
  giftcs: () => openPage(customerService),
  transport: (order) => $push(orderTransportUrl(order)),
  show: ({ orderNo }) => openPage('/sp-order/order/show', { orderNo }),
  receipt: ({ orderNo }) => openPage('/sp-order/invoice/apply', { orderNo }),
  after_receipt: ({ orderNo }) => openPage('/sp-order/invoice/detail', { orderNo }),
  courtesyresult: openFreebieResult,
} satisfies Record<Exclude<OrderAction, 'comment'>, Flow>
