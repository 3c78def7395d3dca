/*
 * Assembles the request that creates an order from a draft of one or two shipments. The engine
 * fields, the line entries and the discount lists are worked out separately and spread into one
 * body, to which the joined addresses, tokens and total are added. Product lines come from the
 * first shipment alone, while points, shipping and discounts are gathered from both. The first
 * shipment also decides on the invoice and the activity discount.
 */
import { ORDER_ENGINE, ORDER_FROM } from '@/service/cart'
import type { ConfirmGoods, CreateOrderRequest } from '@/service/cart'
import type { IdCard } from '@/service/address'
import type { InvoiceChoice } from '../order/confirm-invoice.vue'
import { findGoods } from './goods-choices'
import { cartEntries, directEntries, isMerged, pointsEntry, shippingEntry } from './order-lines'
import type { OrderEntries, Shipment } from './order-lines'
import { formatCents, payableCents } from './totals'

export interface OrderDraft {
  first: Shipment
  /** Receives the same goods as the first. */
  second?: Shipment
  isFromCart?: boolean
  /** The order holds merged goods that the back end has to take apart. */
  hasMergedGoods?: boolean
  orderDiscountId?: number | string
  groupBuyActId?: number
  invoice?: InvoiceChoice
  idCard?: IdCard
}

export const holdsMergedGoods = ({ info }: Shipment) => info.goodsList.some(isMerged)

/**
 * The first match wins: a full-amount discount, then a group buy, then merged or ordinary goods.
 * Merged goods under a discount therefore still go to the promotion engine. The last case sets no
 * `from`.
 */
function engineFields({ first, orderDiscountId, groupBuyActId, hasMergedGoods }: OrderDraft) {
  const fullAmountDiscount = first.info.activityVo?.fullAmountDiscount ?? 0
  // An activity discount above 0 takes precedence over the draft's own id. With 8 from the
  // activity and an id of '5', 8 is sent; with 0 or no activity, '5' is.
  const fullDiscountId = fullAmountDiscount > 0 ? fullAmountDiscount : orderDiscountId
  if (fullDiscountId) {
    return { engine: ORDER_ENGINE.PROMOTION, from: ORDER_FROM.ORDER_DISCOUNT, fullDiscountId }
  }
  if (groupBuyActId) return { engine: ORDER_ENGINE.GROUP_BUY, from: ORDER_FROM.GROUP_BUY }
  return { engine: hasMergedGoods ? ORDER_ENGINE.MERGED_GOODS : ORDER_ENGINE.ORDINARY }
}

/** The second consignee adds no lines: the back end repeats those of the first. */
function orderEntries({ first, second, isFromCart, groupBuyActId }: OrderDraft): OrderEntries {
  const entries = (isFromCart ? cartEntries : directEntries)(first, groupBuyActId)
  if (!second) return entries
  const { goodsList } = second.info
  for (const line of entries.products) {
    // Changes the first consignee's lines in place. They gain the second's remark for the same
    // product, or undefined if it isn't found, and the group buy id, which lines built from a cart
    // id don't carry yet.
    Object.assign(line, { remarks: findGoods(goodsList, line.productId)?.remark, groupBuyActId })
  }
  // These follow the first consignee's entries, one for each product, even where a direct purchase
  // has repeated the first's for each SKU.
  for (const goods of goodsList) {
    entries.pointsDeduct.push(pointsEntry(second.addressId, goods))
    entries.shipToAddressVoList.push(shippingEntry(second.addressId, goods))
  }
  return entries
}

function discountLists(shipments: Shipment[]) {
  /** One entry for each product that has a value for the field. */
  const list = <Field extends string, Value>(
    field: Field,
    valueOf: (goods: ConfirmGoods) => Value | false | 0 | '' | undefined,
  ) =>
    shipments.flatMap(({ addressId, info }) =>
      info.goodsList.flatMap((goods) => {
        const value = valueOf(goods)
        const entry = { [field]: value } as Record<Field, Value>
        // A value of 0, false, '' or undefined leaves the product out. A coupon 5 on product 1 for
        // address 8 gives `{ addressId: 8, productId: 1, couponId: 5 }`.
        return value ? [{ addressId, productId: goods.goodsId, ...entry }] : []
      }),
    )

  return {
    coupons: list('couponId', (goods) => goods.coupon?.couponReceiveId),
    luckyRedEnvelopes: list('redEnvelopeCode', (goods) => goods.shopkeeperCoupon?.recordCode),
    reducePrices: list(
      'fullDiscountId',
      (goods) => goods.reducePriceAmt! > 0 && goods.reducePriceId,
    ),
    freeShippings: list('fullDiscountId', (goods) => goods.freeShippingId),
    couponGifts: list('couponGiftId', (goods) =>
      goods.platformUsableCouponGift ? goods.useCouponGiftId : '',
    ),
  }
}

/** What every order's request holds. The caller adds where the purchase came from. */
export function orderBody(draft: OrderDraft): CreateOrderRequest {
  const { first, second, invoice, idCard, groupBuyActId } = draft
  // This order carries over to the joined fields, so address '7,8' goes with token 'T1,T2'. A
  // missing token is dropped and leaves no stray comma.
  const shipments = second ? [first, second] : [first]
  return {
    ...engineFields(draft),
    ...orderEntries(draft),
    ...discountLists(shipments),
    ...(first.info.showInvoiceSwitch ? invoice : {}),
    addressId: shipments.map(({ addressId }) => addressId).join(','),
    token: shipments.flatMap(({ info }) => info.token || []).join(','),
    totalAmt: formatCents(payableCents(first.info, second?.info)),
    groupBuyActId,
    supplementOrderNo: null,
    realName: idCard?.realName ?? '',
    idNo: idCard?.idcard ?? '',
  }
}
