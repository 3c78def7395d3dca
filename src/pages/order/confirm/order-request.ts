/*
 * Turns the state of the checkout into the body of the create request. The shared part comes from
 * orderBody, and the fields that only this page knows are laid over it. The caller also learns
 * whether the order holds merged goods, and nothing here changes the checkout.
 */
import { MIN_PAYABLE } from '@/components/checkout/goods-amounts'
import { holdsMergedGoods, orderBody } from '@/components/checkout/order-body'
import type { CreateOrderRequest } from '@/service/cart'
import type { Checkout } from './use-checkout'

/** The one cent that every total has is not charged for goods that cost only points. */
export const costsNoMoney = ({ purchase, pricing }: Checkout) =>
  purchase.isPointsOnly && pricing.totalCents <= MIN_PAYABLE

/** The order as it stands. Every consignee must have an address and a price. */
export function orderRequest(checkout: Checkout) {
  const { purchase, consignees, pricing } = checkout
  const { query } = purchase
  const first = { addressId: consignees.first!.addressId, info: pricing.first.info! }
  const isFromCart = purchase.cartIds.length > 0
  // Goods can count as merged only when they come from the cart. The buyer's confirmation alone
  // decides it.
  const hasMergedGoods = isFromCart && holdsMergedGoods(first)

  // The order of the spreads matters: totalAmt 0 has to follow orderBody to replace the amount set
  // there. Otherwise a points-only order would ask for its one cent.
  const body: CreateOrderRequest = {
    ...orderBody({
      first,
      second: consignees.second && {
        addressId: consignees.second.addressId,
        info: pricing.second.info!,
      },
      isFromCart,
      hasMergedGoods,
      orderDiscountId: query.orderDiscountId,
      groupBuyActId: purchase.groupBuyActId,
      invoice: checkout.invoice,
      idCard: checkout.crossBorder.infoCard,
    }),
    ...(costsNoMoney(checkout) && { totalAmt: 0 }),
    totalPoints: checkout.isPointsGoods ? first.info.totalPoints : '',
    subGroupIndex: purchase.subGroupIndex,
    materialId: purchase.materialId,
    groupRelayId: query.groupRelayId ?? '',
    supplementOrderNo: query.orderNo || null,
    roomId: query.roomId,
    liveSource: query.liveSource,
    overseaPackageChannel: consignees.overseaData?.channel,
  }
  return { body, hasMergedGoods }
}
