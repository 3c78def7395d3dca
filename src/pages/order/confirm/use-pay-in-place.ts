import { reactive, shallowRef, watch } from 'vue'
import { formatCents } from '@/components/checkout/totals'
import { usePayChannels } from '@/components/payment/use-pay-channels'
import { usePayment } from '@/components/payment/use-payment'
import { redirect } from '@/kit/pages/stack'
import type { PayChannel } from '@/service/pay'
import type { PayOrderInfo } from '@/service/payment/app'

const showOrderList = () => redirect('/pages/order/list')

/** Pays the order on the confirmation itself. `getTotalCents` is 0 while no channels are wanted. */
export function usePayInPlace(getTotalCents: () => number) {
  const channels = usePayChannels()
  const payment = usePayment(channels, { afterPaid: showOrderList, afterTimeout: showOrderList })
  /** The created order. Every further tap pays it instead of ordering again. */
  const order = shallowRef<PayOrderInfo>()
  let channelAtTap: PayChannel | undefined

  async function loadChannels() {
    if (!getTotalCents()) return
    const totalAmt = formatCents(getTotalCents())
    await Promise.all([channels.load({ totalAmt, compPay: 1 }), payment.freePay.load(totalAmt)])
  }

  watch(getTotalCents, loadChannels)

  return reactive({
    channels,
    payment,
    order,
    loadChannels,
    showOrderList,

    /** A channel list that arrives after the tap must not change how the order is paid. */
    keepChannel: () => void (channelAtTap = channels.chosen),

    pay(created: PayOrderInfo) {
      order.value = created
      return payment.pay(created, channelAtTap)
    },
  })
}
