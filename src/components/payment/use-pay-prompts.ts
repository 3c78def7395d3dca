import { shallowReactive } from 'vue'
import { showModal } from '@/kit/feedback'
import { push } from '@/kit/pages/stack'
import type { FreePayTerms, PayChannel } from '@/service/pay'
import type { PayOrderInfo } from '@/service/payment/app'
import { getPassword } from '@/service/user/user'
import { useIsInFront } from '@/utils/in-front'

/** What the keypad shows, and where its six digits go: to a payment, or to new terms. */
export interface Keypad {
  order?: PayOrderInfo
  channel?: PayChannel
  terms?: FreePayTerms
  submit(password: string): unknown
}

export interface Question {
  content: string
  confirmText: string
  confirm(): unknown
}

export type PayPrompts = ReturnType<typeof usePayPrompts>

/** What a payment asks of the user; `payment-popups` shows it. */
export function usePayPrompts() {
  const isInFront = useIsInFront()

  const prompts = shallowReactive({
    keypad: undefined as Keypad | undefined,
    question: undefined as Question | undefined,

    /** A copy each time, so that an open keypad is emptied too. */
    openKeypad: (keypad: Keypad): void => void (prompts.keypad = { ...keypad }),
    closeKeypad: (): void => void (prompts.keypad = undefined),
    ask: (question: Question): void => void (prompts.question = question),

    offerRetry: (confirm: () => void): void =>
      prompts.ask({ content: '支付密码错误', confirmText: '重新支付', confirm }),

    /** Whether the balance can be used. A user without a pay password is asked to set one. */
    async checkHasPassword() {
      const hasPassword = await getPassword().catch(() => undefined)
      if (hasPassword === undefined || !isInFront()) return false
      if (!hasPassword) void askToSetPassword()
      return Boolean(hasPassword)
    },
  })
  return prompts
}

async function askToSetPassword() {
  if (await showModal({ title: '提示', content: '暂未设置支付密码，请先设置支付密码' })) {
    await push('/sp-user/user/safe?type=payType')
  }
}
