import { reactive, shallowRef, watch } from 'vue'
import { $toast } from '@/framework/utils/common'
import { isShort } from '@/service/pay'
import type { PayChannel, PayChannelQuery } from '@/service/pay'
import type { PayOrderInfo } from '@/service/payment/app'
import { formatCents } from '../checkout/totals'
import type { PayChannels } from './use-pay-channels'
import { usePayment } from './use-payment'
import type { PaymentHost } from './use-payment'

interface Inputs {
  channels: PayChannels
  /** 0 while no channels are wanted. */
  getTotalCents(): number
  /** Further fields of the request for the channels. */
  getQuery?(): Partial<PayChannelQuery>
  host: PaymentHost
}

export type PayInPlace = ReturnType<typeof usePayInPlace>

/** Pays an order on its confirmation, without the cashier. The channels follow the total. */
export function usePayInPlace({ channels, getTotalCents, getQuery, host }: Inputs) {
  const payment = usePayment(channels, host)
  /** The created order. Every further tap pays it instead of ordering again. */
  const order = shallowRef<PayOrderInfo>()
  let channelAtTap: PayChannel | undefined

  async function loadChannels() {
    if (!getTotalCents()) return
    const totalAmt = formatCents(getTotalCents())
    const query: PayChannelQuery = { totalAmt, compPay: 1, ...getQuery?.() }
    await Promise.all([channels.load(query), payment.freePay.load(totalAmt)])
  }

  watch(getTotalCents, loadChannels)

  return reactive({
    channels,
    payment,
    order,
    loadChannels,

    /**
     * Fixes how the order is paid, as a channel list that arrives after the tap must not change it.
     * Returns false when the chosen balance is short, which the user has been told.
     */
    keepChannel() {
      channelAtTap = channels.chosen
      const isCovered = !isShort({ totalAmt: formatCents(getTotalCents()) }, channelAtTap)
      if (!isCovered) void $toast('余额不足，请选择其他支付方式')
      return isCovered
    },

    pay(created: PayOrderInfo) {
      order.value = created
      return payment.pay(created, channelAtTap)
    },
  })
}
