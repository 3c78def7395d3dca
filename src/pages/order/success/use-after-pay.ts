import { reactive } from 'vue'
import { sleep } from '@/kit/timers'
import { getOrderDiscountAct } from '@/service/after-pay'
import type { AfterPayDiscount } from '@/service/after-pay'
import { getPuzzleCards } from '@/service/home'
import type { PuzzleCards } from '@/service/home'
import { getPayJielong } from '@/service/jielong-after-pay'
import type { PaidRelay } from '@/service/jielong-after-pay'
import { getSparkJump } from '@/service/product'
import type { AfterPay } from '@/service/product'

const askDelay = 500
const puzzleDelay = 1000

/**
 * The back end works out an order's campaigns shortly after the payment, so each query waits, and
 * is repeated once if its answer is incomplete. A failure counts as an answer without fields.
 */
async function askAtMostTwice<Answer>(
  ask: () => Promise<Answer | null>,
  show: (answer: Partial<Answer>) => void,
  isIncomplete: (answer: Partial<Answer>) => unknown,
) {
  for (let tries = 0; tries < 2; tries++) {
    await sleep(askDelay)
    const answer: Partial<Answer> = (await ask().catch(() => null)) ?? {}
    show(answer)
    if (!isIncomplete(answer)) return
  }
}

/** What a paid order has earned, as far as the back end needs time to find out. */
export function useAfterPay() {
  const state = reactive({
    discounts: [] as NonNullable<AfterPayDiscount['activityList']>,
    relay: {} as PaidRelay,
    successJumInfo: undefined as AfterPay['sparkJumpVo'],
    /** The first jump answer. A second one only replaces the banner. */
    nextSteps: undefined as AfterPay | undefined,
    puzzle: undefined as PuzzleCards | undefined,
    load,
  })

  function load(mainOrderNo?: string) {
    const order = mainOrderNo ? { mainOrderNo } : {}
    void askAtMostTwice(
      () => getOrderDiscountAct({ orderNo: mainOrderNo }),
      ({ activityList }) => (state.discounts = activityList ?? []),
      ({ accordWith, activityList }) => accordWith && !activityList?.length,
    )
    void askAtMostTwice(
      () => getPayJielong(order),
      (relay) => (state.relay = relay),
      ({ id }) => !id,
    )
    void askAtMostTwice(
      () => getSparkJump(order),
      (answer) => {
        state.nextSteps ??= answer
        state.successJumInfo = answer.sparkJumpVo
      },
      ({ sparkJumpVo }) => !sparkJumpVo?.afterPaySkipJump || !sparkJumpVo.afterPaySkipJumpIcon,
    )
    void loadPuzzle(order)
  }

  async function loadPuzzle(order: { mainOrderNo?: string }) {
    await sleep(puzzleDelay)
    const cards = await getPuzzleCards(order).catch(() => null)
    if (cards && Number(cards.count)) state.puzzle = cards
  }

  return state
}
