import { ref } from 'vue'
import { usePayChannels } from '@/components/payment/use-pay-channels'
import { usePayInPlace } from '@/components/payment/use-pay-in-place'
import { push } from '@/kit/pages/stack'
import { useTimer } from '@/kit/timers'
import { checkPayResult, isBalance, payTimeOver } from '@/service/pay'
import { logFailure } from '@/utils/debug-log'
import { useIsInFront } from '@/utils/in-front'
import type { HalfCheckout } from './use-half-checkout'

const HIDE_DELAY = 800

/** Pays in the sheet. However a payment ends, `hide` closes the sheet; an unpaid order waits in the list. */
export function useHalfPayment(checkout: HalfCheckout, hide: () => void) {
  const isInFront = useIsInFront()
  const hideTimer = useTimer()
  /** A payment that starts meanwhile would be cut off by the answer. */
  const isChecking = ref(false)

  const inPlace = usePayInPlace({
    channels: usePayChannels(undefined, { keepsChoice: true }),
    getTotalCents: () => checkout.totalCents,
    getQuery: () => ({
      busChannel: 'qovlive',
      paySupports: checkout.confirmation.info?.paySupports,
    }),
    host: {
      paidDialog: { confirmText: '确认' },
      afterPaid: hide,
      afterTimeout: () => push('/pages/order/list'),

      afterBalancePaid(): void {
        hide()
        void inPlace.payment.showPaid()
      },

      handleFailure({ code }, { channel }) {
        if (!isBalance(channel) && code !== payTimeOver) hideTimer.after(HIDE_DELAY, hide)
        return false
      },
    },
  })

  /** For the return from a pay app or a web cashier. */
  async function checkResult() {
    const { order, payment } = inPlace
    if (!order?.mainOrderNo) return
    isChecking.value = true
    try {
      const result = await checkPayResult(order.mainOrderNo, order.orderNo)
      if (result?.paySuccess) await payment.showPaid()
      // The back key closes the dialog without confirming it. A covered page asks again on return.
      if (!result?.paySuccess || isInFront()) hide()
    } catch (failure) {
      logFailure('half-screen purchase: no pay result', failure)
    } finally {
      isChecking.value = false
    }
  }

  return { inPlace, checkResult, isChecking }
}
