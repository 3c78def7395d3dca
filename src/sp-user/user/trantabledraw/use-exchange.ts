import { reactive, ref } from 'vue'
import { getAwardChangeByscore } from '@/service/lottery'
import { getUserpoints } from '@/service/user/user'
import { readAmount } from '@/utils/amount'
import { newestRun } from '@/utils/newest-run'

export type ExchangeStep = 'confirm' | 'done' | 'tooFew'

/** The exchange of points for a chance. */
export function useExchange(getLotteryId: () => string, onExchanged: () => unknown) {
  const userPoints = ref<number>()
  const price = ref(0)
  /** The dialog that is open. */
  const step = ref<ExchangeStep>()

  async function loadPoints() {
    const isNewest = newestRun(userPoints, 'points')
    const answer = await getUserpoints({})
    if (isNewest()) userPoints.value = readAmount(answer?.bonusPoints) ?? 0
  }

  /** Waits for the points, because a draw may have paid some since they were read. */
  async function getChange(creditPoint = 0) {
    await loadPoints().catch((failure) => {
      if (userPoints.value === undefined) throw failure
    })
    price.value = creditPoint
    step.value = (userPoints.value ?? 0) >= creditPoint ? 'confirm' : 'tooFew'
  }

  async function sureExchange() {
    try {
      await getAwardChangeByscore({ lotteryId: getLotteryId() })
      step.value = 'done'
    } catch (failure) {
      // The dialog would hide the chances, which show whether an exchange was made after all.
      step.value = undefined
      throw failure
    } finally {
      await Promise.allSettled([onExchanged(), loadPoints()])
    }
  }

  return reactive({ userPoints, price, step, loadPoints, getChange, sureExchange })
}
