import { service } from '@/framework'
import { readAmount, toCents } from '@/utils/amount'
import type { RawAmount } from '@/utils/amount'
import { missingAsEmpty } from './missing'

export interface PayChannel {
  /** "wallet" for the balance. */
  appId: string
  channelType: string
  tradeType?: string
  outputType?: string
  icon?: string
  label: string
  /** The user's balance; only on the wallet channel. */
  balanceAmt?: number | string
  /** Only on the wallet channel; a payment sends it back as `payKey`. */
  timestamp?: number | string
  discount?: ChannelDiscount
}

export const isBalance = ({ channelType }: PayChannel) => channelType === 'balance'

/** Whether the channel is a balance that doesn't cover the amount. */
export const isShort = (
  { totalAmt }: Pick<PayChannelQuery, 'totalAmt'>,
  { balanceAmt }: Partial<PayChannel> = {},
) => readAmount(balanceAmt) !== undefined && toCents(totalAmt) > toCents(balanceAmt)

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
  /** The channels that the order allows, passed on exactly as the back end sent them. */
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
      paySupports: missingAsEmpty(query.paySupports),
      compPay: query.compPay,
      busChannel: query.busChannel,
    },
    isToastError: false,
  })
}

/** The discounts, keyed by channel type. */
export const getPayChannelsDiscount = ({
  totalAmt,
  payAmt,
  mainOrderNo = '',
  orderNo = '',
}: {
  totalAmt: number | string
  payAmt?: RawAmount
  mainOrderNo?: string
  orderNo?: string
}) =>
  service.postForm<Record<string, ChannelDiscount> | null>({
    url: '/pym-activity/api/auth/pay/channel/discount/all/conditions/info',
    data: { totalPayAmt: totalAmt, payAmt: readAmount(payAmt) ?? totalAmt, mainOrderNo, orderNo },
    isToastError: false,
  })
