/*
 * Turns a confirmed quote into the draft of an order for one consignee. Charges are worked out per
 * product for that consignee's address, `billOf` combines them, and the options are gathered from
 * the request, the purchase and the charges. Nothing is stored here: the caller gets the draft
 * together with the coupons it uses.
 */
import { INSURANCE_TYPE, INVOICE_SWITCH } from '@/service/cart/codes'
import type { OrderDraft } from '../orders/book.ts'
import type { OrderOptions } from '../orders/order.ts'
import { billOf } from './bill.ts'
import { chargesOf } from './charges.ts'
import type { Charges, OrderCall } from './charges.ts'
import type { Destination } from './destination.ts'
import { FROM_TYPE } from './order-kinds.ts'
import { groupOf, orderDiscountOf } from './purchase.ts'
import { pointsPriceOf } from './quote.ts'
import type { Quote } from './quote.ts'

/**
 * The first match wins, so goods priced in points decide the type even when an order discount or a
 * group applies too. An ordinary order has none.
 */
function fromTypeOf({ fields }: OrderCall, { purchase, goods }: Quote) {
  if (goods.some(pointsPriceOf)) return FROM_TYPE.POINTS
  if (orderDiscountOf(purchase)) return FROM_TYPE.EXCHANGE
  if (groupOf(purchase)) return FROM_TYPE.GROUP_BUY
  return fields.groupRelayId ? FROM_TYPE.GROUP_RELAY : undefined
}

/**
 * Empty or zero values become undefined, so an option is set only where it applies. The
 * replenished order's number, for one, is ignored for other kinds of purchase.
 */
function optionsOf({ fields }: OrderCall, { purchase, to }: Quote): OrderOptions {
  const hasInvoice = fields.invoiceSwitch === INVOICE_SWITCH.ISSUE
  return {
    groupBuyActId: groupOf(purchase),
    subGroupIndex: groupOf(purchase) && fields.subGroupIndex,
    groupRelayId: Number(fields.groupRelayId) || undefined,
    fullDiscountId: orderDiscountOf(purchase),
    liveRoomId: String(fields.liveRoomId ?? '') || undefined,
    liveSource: fields.liveSource || undefined,
    materialId: fields.materialId || undefined,
    invoiceId: hasInvoice ? Number(fields.invoiceId) : undefined,
    declinesInvoice: fields.invoiceSwitch === INVOICE_SWITCH.NONE || undefined,
    supplementOrderNo: purchase.kind === 'replenishment' ? fields.supplementOrderNo! : undefined,
    overseaPackageChannel: to?.isOverseas ? fields.overseaPackageChannel : undefined,
  }
}

function shippingOf(all: Charges[]): OrderOptions {
  // One order can hold products with different insurance, but carries a single type: optional
  // insurance goes before the merchant's. One product sent by transfer marks the whole order.
  const types = all.map(({ insuranceType }) => insuranceType)
  const { OPTIONAL, FROM_MERCHANT } = INSURANCE_TYPE
  return {
    freightInsType: [OPTIONAL, FROM_MERCHANT].find((type) => types.includes(type)),
    isTransfer: all.some(({ isTransfer }) => isTransfer) || undefined,
  }
}

/** The order of one consignee, with a child order for each exchange product. */
export function draftOrder(
  call: OrderCall,
  quote: Quote,
  { consignee }: Destination,
  remark?: string,
) {
  const draft = (all: Charges[], options: OrderOptions): OrderDraft => ({
    uid: call.account.uid,
    consignee,
    ...billOf(all),
    options: { ...options, ...shippingOf(all) },
  })
  const { addressId } = consignee
  const charges = quote.goods.map((goods) => chargesOf(call, addressId, goods))
  // Each exchange product is charged with its main product at hand and gets a bill of its own. Its
  // draft carries only shipping options, since the rest belong to the parent.
  const children = quote.goods.flatMap((main) =>
    main.exchanges.map((goods) => draft([chargesOf(call, addressId, goods, main)], {})),
  )
  const order: OrderDraft = {
    ...draft(charges, { ...optionsOf(call, quote), remark }),
    fromType: fromTypeOf(call, quote),
    children,
  }
  // Holds one entry per main product, in the order of the quote; exchange goods add none.
  return { order, coupons: charges.map(({ coupons }) => coupons) }
}
