import { service } from '@/framework'
import { missingAsEmpty } from './missing'

export interface PayChannel {
  /** "wallet" for the balance. */
  appId: string
  channelType: string
  tradeType?: string
  outputType?: string
  icon?: string
  label: string
  /** What the user has; only on the balance. */
  balanceAmt?: number | string
  /** Only on the balance: its payments send it back as their `payKey`. */
  timestamp?: number | string
  discount?: ChannelDiscount
}

export interface ChannelDiscount {
  discountLabel: string
  activityId: number | string
}

export interface PayChannelQuery {
  totalAmt: number | string
  busSource?: string
  tradeType?: string
  channelType?: string
  mainOrderNo?: string
  /** What the order allows, as the back end has written it. */
  paySupports?: string
  compPay?: 0 | 1
  busChannel?: string
}

export function getPayChannels(query: PayChannelQuery) {
  const { busSource, totalAmt, tradeType = '', channelType = '', mainOrderNo = '' } = query
  const version = busSource === 'give_gifts' || busSource === 'coupon' ? 'v2/' : ''
  return service.get<PayChannel[] | null>({
    url: `/pym-pay-trade/api/auth/pay/channel/${version}query`,
    data: {
      busSource,
      tradeAmt: totalAmt,
      tradeType,
      channelType,
      mainOrderNo,
      paySupports: encodeURIComponent(missingAsEmpty(query.paySupports)),
      compPay: query.compPay,
      busChannel: query.busChannel,
    },
    isToastError: false,
  })
}

/** By the type of their channel. */
export const getPayChannelsDiscount = ({
  totalAmt,
  payAmt = totalAmt,
  mainOrderNo = '',
  orderNo = '',
}: {
  totalAmt: number | string
  payAmt?: number | string
  mainOrderNo?: string
  orderNo?: string
}) =>
  service.postForm<Record<string, ChannelDiscount> | null>({
    url: '/pym-activity/api/auth/pay/channel/discount/all/conditions/info',
    data: { totalPayAmt: totalAmt, payAmt, mainOrderNo, orderNo },
    isToastError: false,
  })
