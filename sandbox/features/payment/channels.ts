/*
 * Tells a cashier which pay channels there are and what the one channel discount is worth. Both
 * versions of the channel query share one list builder, and the discount query uses the same
 * function that works out the amount in cents, so its offer can't differ from that amount.
 */
import type { getPayChannels, getPayChannelsDiscount, PayChannel } from '@/service/pay'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cents } from '../../money.ts'
import { picture } from '../../pictures.ts'
import { walletOf } from '../wallet/book.ts'

export const BALANCE = 'balance'

export const channelLabels: Record<string, string> = {
  [BALANCE]: '余额支付',
  wx: '微信支付',
  ali: '支付宝支付',
  union_pay: '银行卡支付',
  yjzf: '快捷支付',
  wx_yp: '微信小程序支付',
}

/**
 * Both amounts are in cents: 5000 and 300 are the 50 and 3 yuan of the label in the discount query
 * below, which has to change with them.
 */
const discount = { channelType: 'ali', activityId: 1, from: 5000, amount: 300 }

/** In cents. The channel bears it, so the order's total stays the same. */
export const discountOf = (channelType: string, total: number) =>
  channelType === discount.channelType && total >= discount.from ? discount.amount : 0

/**
 * The balance channel hands this out as its timestamp, and a pay request has to send it back as
 * its pay key.
 */
export const payKeyOf = ({ account }: Call<unknown>) => account.registeredAt

function listChannels(call: Call): PayChannel[] {
  // A comma-separated list; when it is absent or empty, no channel is left out. The order comes
  // from channelLabels and not from the request, so the balance stays first whenever it is
  // allowed.
  const allowed = call.fields.paySupports
  const types = Object.keys(channelLabels).filter(
    (type) => !allowed || allowed.split(',').includes(type),
  )
  // For the balance, the last spread must come after the general appId to replace it. The wallet's
  // cents become yuan there, so 3050 is sent as 30.5.
  return types.map((channelType) => ({
    channelType,
    appId: `pay-${channelType}`,
    tradeType: 'app',
    label: channelLabels[channelType]!,
    icon: picture(`pay/${channelType}.svg`),
    ...(channelType === BALANCE && {
      appId: 'wallet',
      balanceAmt: walletOf(call.world, call.account.uid).balance / 100,
      timestamp: payKeyOf(call),
    }),
  }))
}

export const endpoints: Endpoints = {
  'GET /pym-pay-trade/api/auth/pay/channel/query': (call: Call): Answer<typeof getPayChannels> =>
    listChannels(call),

  'GET /pym-pay-trade/api/auth/pay/channel/v2/query': (call: Call): Answer<typeof getPayChannels> =>
    listChannels(call),

  'POST /pym-activity/api/auth/pay/channel/discount/all/conditions/info'({
    fields,
  }: Call<{ totalPayAmt: string }>): Answer<typeof getPayChannelsDiscount> {
    const { channelType, activityId } = discount
    // A total of 4999 cents gives no discount and an empty answer; 5000 gives an entry for the
    // channel.
    if (!discountOf(channelType, cents(fields.totalPayAmt))) return {}
    return { [channelType]: { activityId, discountLabel: '满50元立减3元' } }
  },
}
