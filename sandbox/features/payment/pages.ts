/*
 * Lists the payment pages for the panel, with links that open them with a ready query as a given
 * account. The numbers in the links come from the orders and the store coupon that the world holds
 * when the list is built.
 */
import { STATE_WAIT_PAYMENT } from '@/constants/order'
import type { Page, PageLink } from '../../panel/feature.ts'
import type { World } from '../../world.ts'
import { ordersOf } from '../orders/book.ts'
import { storeCoupon } from './store-coupon.ts'

const json = (record: object) => JSON.stringify(record)

export function paymentPages(world: World): Page[] {
  const own = ordersOf(world, 6022)
  // An order that waits for payment is preferred; without one, the first order keeps the links
  // working. The account must have at least one order.
  const order = own.find(({ state }) => state === STATE_WAIT_PAYMENT) ?? own[0]!
  const { mainOrderNo, orderNo, autoCancelTime = '' } = order
  // Queries carry yuan while orders keep cents, so 5000 becomes 50.
  const totalAmt = order.total / 100
  // The cashier and both friend links share these numbers, so owner and friend open the same
  // order. Only the cashier adds the time of automatic cancelling, which is left empty if the
  // order has none.
  const numbers = `mainOrderNo=${mainOrderNo}&orderNo=${orderNo}&totalAmt=${totalAmt}`
  const cashier = `${numbers}&autoCancelTime=${autoCancelTime}`
  const coupon = storeCoupon(world)
  // The outcomes differ in payState alone; the amount is a fixed sample and belongs to no order.
  const outcome = (payState: string, label: string): PageLink => ({
    label,
    query: `payState=${payState}&orderInfo=${json({ totalAmt: 50 })}`,
  })

  return [
    {
      title: '收银台',
      route: '/pages/order/pay',
      links: [
        { label: '待付款订单', query: `${cashier}&wxFriendPay=1`, as: 6022 },
        { label: '组合支付', query: `${cashier}&balanceAmt=30`, as: 6022 },
        {
          label: '兄弟平台的代金券',
          query: `payType=jexAppPay&couponsCode=${coupon.code}&totalAmt=${coupon.total / 100}&busSource=coupon`,
          as: coupon.uid,
        },
      ],
    },
    {
      title: '好友代付',
      route: '/sp-order/order/friend-pay',
      links: [
        { label: '请好友付', query: numbers, as: 6022 },
        { label: '替好友付', query: `${numbers}&friend=1`, as: 6023 },
      ],
    },
    {
      title: '小程序里的支付页',
      route: '/sp-order/app/pay-app',
      links: [
        {
          label: '在应用里打开',
          query: `channel=${json({ channelType: 'wx' })}&params=${json({ mainOrderNo, totalAmt })}`,
          as: 6022,
          note: '在收银台选微信支付，它会在小程序里打开',
        },
      ],
    },
    {
      title: '代金券支付结果',
      route: '/sp-order/app/jex-pay-app',
      links: [outcome('success', '成功'), outcome('timeout', '超时'), outcome('error', '失败')],
    },
    { title: '支付宝支付', route: '/sp-order/order/pay-ali', links: [{ label: '空白页' }] },
    { title: '云闪付支付', route: '/sp-order/order/pay-yun', links: [{ label: '空白页' }] },
  ]
}
