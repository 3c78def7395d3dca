import type { PageQuery } from '@/kit/pages/address'
import { isBalance } from '@/service/pay'
import type { PayChannel, PayChannelQuery } from '@/service/pay'
import { isFlagSet } from '@/service/payment/app'
import type { PayOrderInfo } from '@/service/payment/app'
import { readAmount, toCents, toYuan } from '@/utils/amount'
import friendIcon from './friend.svg'

const friendChannel: PayChannel = {
  appId: 'friend',
  channelType: 'friend',
  icon: friendIcon,
  label: '好友代付',
}

/** How links write a missing value, the older ones as "undefined"; or a forged negative amount. */
const noValue = /^(null|undefined|-[\d.]+)$/

export const readOrder = (query: PageQuery) =>
  Object.fromEntries(Object.entries(query).filter(([, text]) => !noValue.test(text)))

export const isStoreCoupon = (order: PayOrderInfo) => order.payType === 'jexAppPay'

/** A balance part of 0 counts too. */
export const isMixed = (order: PayOrderInfo) => readAmount(order.balanceAmt) !== undefined

/** What is left for the chosen channel. */
export const amountLeft = ({ totalAmt, balanceAmt }: PayOrderInfo) =>
  toYuan(Math.max(0, toCents(totalAmt) - toCents(balanceAmt))).toFixed(2)

export function channelQuery(order: PayOrderInfo): PayChannelQuery {
  const { totalAmt, paySupports, busSource } = order
  return {
    totalAmt,
    paySupports,
    busSource,
    mainOrderNo: order.mainOrderNo || order.giveGiftsNo,
    compPay: !isStoreCoupon(order) && (!order.orderNo || isMixed(order)) ? 1 : 0,
    busChannel: isMixed(order) ? 'mixPay' : undefined,
  }
}

/**
 * Neither the balance nor a friend can pay the rest of a mixed payment. Before the channels have
 * loaded, the friend would be the only one, and so the chosen one.
 */
export function arrangeChannels(order: PayOrderInfo, loaded: PayChannel[]) {
  if (isMixed(order)) return loaded.filter((channel) => !isBalance(channel))
  return isFlagSet(order.wxFriendPay) && loaded.length ? [...loaded, friendChannel] : loaded
}
