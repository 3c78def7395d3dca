/*
 * Keeps the password-free setting for the amount being paid and changes it on the server. Turning
 * it on runs from the password check through the keypad to `sendTerms`; turning it off needs only
 * a confirmation. Both end in a fresh `load`, so the state shown is what the server answers and
 * not what was requested.
 */
import { computed, reactive, ref, shallowRef } from 'vue'
import type { Failure } from '@/framework/hooks'
import { useTimer } from '@/kit/timers'
import { FREE_PAY_STATE, payConfig, setFreePay, wrongPayPassword } from '@/service/pay'
import type { FreePayConfig, FreePayTerms, PayChannel } from '@/service/pay'
import { newestRun } from '@/utils/newest-run'
import { toastFailure } from './failures'
import type { PayPrompts } from './use-pay-prompts'

/** In ms. No password follows on the button's tap, so it waits until people have seen it. */
const lookingTime = 1000

export type FreePay = ReturnType<typeof useFreePay>

/** Password-free pay from the balance: its state for one amount, and turning it on and off. */
export function useFreePay(prompts: PayPrompts, getPayKey: () => PayChannel['timestamp']) {
  /** Undefined until it has loaded. */
  const config = shallowRef<FreePayConfig>()
  const isLoading = ref(false)
  const isChoosingTerms = ref(false)
  const isButtonNew = ref(true)
  const lookTimer = useTimer()
  // The last amount loaded, kept so that a reload after a change asks about the same one.
  let amount: number | string = 0

  const skipsPassword = computed(() => config.value?.state === FREE_PAY_STATE.ON)
  // On but needing a password counts as on, yet a payment then still opens the keypad.
  const isOn = computed(
    () => skipsPassword.value || config.value?.state === FREE_PAY_STATE.ON_BUT_NEEDS_PASSWORD,
  )

  async function load(totalAmt: number | string) {
    amount = totalAmt
    const isNewest = newestRun(config, 'load')
    isLoading.value = true
    // A failed request keeps the previous config instead of clearing it.
    const answer = await payConfig({ totalAmt }).catch(() => config.value)
    // An overtaken run leaves `isLoading` alone, because the newer run is still loading and will
    // reset it.
    if (!isNewest()) return
    config.value = answer ?? undefined
    isLoading.value = false
  }

  const askPassword = (terms: FreePayTerms) =>
    prompts.openKeypad({ terms, submit: (pwd) => sendTerms(terms, pwd) })

  async function turnOn(terms: FreePayTerms) {
    if (await prompts.checkHasPassword()) askPassword(terms)
  }

  async function sendTerms(terms: FreePayTerms, pwd: string) {
    try {
      await setFreePay({ ...terms, pwd, payKey: getPayKey(), closed: 0 })
    } catch (failure) {
      const { code } = failure as Failure
      // Returns early so that the keypad stays and the same terms can be sent with another
      // password. Other failures go on to close the keypad and reload.
      if (code === wrongPayPassword) return prompts.offerRetry(() => askPassword(terms))
      toastFailure(failure as Failure)
    }
    prompts.closeKeypad()
    await load(amount)
    // The terms stay open if the reloaded config doesn't confirm the change.
    if (isOn.value) isChoosingTerms.value = false
  }

  const turnOff = () =>
    setFreePay({ freePayDays: 0, freePayAmt: 0, payKey: getPayKey(), closed: 1 })
      .catch(toastFailure)
      .finally(() => load(amount))

  return reactive({
    config,
    isOn,
    skipsPassword,
    isChoosingTerms,
    mustBeSeen: computed(() => (isLoading.value || skipsPassword.value) && isButtonNew.value),
    buttonShown: () => lookTimer.after(lookingTime, () => (isButtonNew.value = false)),
    load,
    turnOn,
    chooseTerms: () => void (isChoosingTerms.value = true),
    closeTerms: () => void (isChoosingTerms.value = false),
    askToTurnOff: () =>
      prompts.ask({ content: '确定关闭免密支付吗？', confirmText: '确定', confirm: turnOff }),
  })
}
