import { reactive } from 'vue'
import { EVENT_ORDER_UPDATE } from '@/constants/order'
import { quietFailure } from '@/framework/hooks'
import type { Failure } from '@/framework/hooks'
import { $toast } from '@/framework/utils/common'
import { bus } from '@/kit/bus'
import { showModal } from '@/kit/feedback'
import { isAlreadyPaid, isBalance, payTimeOver, wrongPayPassword } from '@/service/pay'
import type { PayChannel } from '@/service/pay'
import { payChannel } from '@/service/payment/app'
import type { PayOrderInfo } from '@/service/payment/app'
import { useIsInFront } from '@/utils/in-front'
import { toastFailure } from './failures'
import { useFreePay } from './use-free-pay'
import type { PayChannels } from './use-pay-channels'
import { usePayPrompts } from './use-pay-prompts'

/** Fixed at the tap: a channel list that arrives later can't change what is paid, or how. */
export interface Attempt {
  order: PayOrderInfo
  channel: PayChannel
}

/** What differs between the places that take a payment. */
export interface PaymentHost {
  /** Other texts for the dialog about an order that is paid. */
  paidDialog?: { content?: string; confirmText?: string }
  /** The user has confirmed that dialog. */
  afterPaid(): unknown
  /** The toast about an order whose time has run out has ended. */
  afterTimeout(): unknown
  /** Returns true when it has dealt with a balance that doesn't cover the amount. */
  handleShortBalance?(attempt: Attempt): boolean
  /** Returns true when it has shown the failure itself; it never sees "already paid". */
  handleFailure?(failure: Failure, attempt: Attempt): boolean
  /** Replaces the dialog about a wrong password. */
  offerRetry?(retry: () => void): unknown
  /** The balance has paid. Needed only with `formHalf`, where no success page opens. */
  afterBalancePaid?(): unknown
}

export type Payment = ReturnType<typeof usePayment>

/** The steps of a payment, from the tap to its result. The host renders `payment-popups` for it. */
export function usePayment(channels: PayChannels, host: PaymentHost) {
  const isInFront = useIsInFront()
  const prompts = usePayPrompts()
  const freePay = useFreePay(prompts, () => channels.payKey)
  let isPaying = false
  let isPaidDialogOpen = false

  async function oneAtATime(step: () => Promise<unknown>) {
    if (isPaying) return
    isPaying = true
    await step().finally(() => (isPaying = false))
  }

  /** Resolves when the payment has ended, was handed over or waits for the password. */
  async function pay(order: PayOrderInfo, channel: PayChannel | undefined) {
    if (!channel) return void $toast('请选择支付方式')
    await oneAtATime(() => (isBalance(channel) ? payFromBalance : send)({ order, channel }))
  }

  async function payFromBalance(attempt: Attempt) {
    if (!(await prompts.checkHasPassword()) || host.handleShortBalance?.(attempt)) return
    if (freePay.skipsPassword) await send(attempt, '')
    else askPassword(attempt)
  }

  const askPassword = (attempt: Attempt) =>
    prompts.openKeypad({ ...attempt, submit: (pwd) => oneAtATime(() => send(attempt, pwd)) })

  async function send(attempt: Attempt, pwd?: string) {
    const { channel, order } = attempt
    try {
      await payChannel(channel, order, pwd, isBalance(channel) ? channels.payKey : undefined)
    } catch (failure) {
      return showFailure(failure as Failure, attempt)
    }
    prompts.closeKeypad()
    if (!isBalance(channel)) return
    bus.emit(EVENT_ORDER_UPDATE)
    host.afterBalancePaid?.()
  }

  function showFailure(failure: Failure, attempt: Attempt) {
    if (failure === quietFailure) return prompts.closeKeypad()
    if (isAlreadyPaid(failure)) return void showPaid()
    if (failure.code === wrongPayPassword) {
      return void (host.offerRetry ?? prompts.offerRetry)(() => askPassword(attempt))
    }
    if (isInFront() && host.handleFailure?.(failure, attempt)) return
    if (failure.code === payTimeOver) return showTimeout()
    toastFailure(failure)
  }

  async function showTimeout() {
    bus.emit(EVENT_ORDER_UPDATE)
    await $toast('订单支付超时')
    prompts.closeKeypad()
    if (isInFront()) host.afterTimeout()
  }

  /** Also for the host's own pay queries. A covered page shows nothing and asks again on return. */
  async function showPaid() {
    prompts.closeKeypad()
    bus.emit(EVENT_ORDER_UPDATE)
    if (isPaidDialogOpen || !isInFront()) return
    isPaidDialogOpen = true
    const texts = { content: '订单已完成支付', confirmText: '去查看', ...host.paidDialog }
    const isConfirmed = await showModal({ title: '提示', showCancel: false, ...texts })
    isPaidDialogOpen = false
    if (isConfirmed) host.afterPaid()
  }

  return reactive({ prompts, freePay, pay, showPaid })
}
