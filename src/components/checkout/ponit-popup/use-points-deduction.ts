/*
 * Asks what the user's points can pay for a product and holds the answer as reactive state. Both
 * loading and recalling begin a new run, which resets the answer and the failure flag. A load
 * writes its result only while its run is the newest.
 */
import { reactive, ref } from 'vue'
import { countPointdeduct } from '@/service/cart'
import type { ConfirmGoods, PointsDeduction } from '@/service/cart'
import { getUserpoints } from '@/service/user/user'
import { toYuan } from '@/utils/amount'
import { newestRun } from '@/utils/newest-run'
import { deductibleAmount, floorPoints } from '../point-choice'

/** What the user's points can pay of the product shown. Each product's last answer is kept. */
export function usePointsDeduction() {
  const kept = new Map<number, PointsDeduction>()
  /** Missing until the product shown has an answer of its own. */
  const answer = ref<PointsDeduction>()
  const hasFailed = ref(false)
  // Requested once and shared by all loads. A failure becomes an empty string, so it doesn't make
  // a load fail.
  const balance = getUserpoints({}).then(
    (points) => points?.bonusPoints ?? ('' as const),
    () => '' as const,
  )

  function start(known?: PointsDeduction) {
    answer.value = known
    hasFailed.value = false
    return newestRun(kept, 'deduction')
  }

  async function load(goods: ConfirmGoods, usedPoints: number) {
    const isNewest = start()
    try {
      const deduction = await countPointdeduct({
        bonusPoints: await balance,
        userPoints: floorPoints(usedPoints),
        placeOrderAmount: toYuan(deductibleAmount(goods)),
        goodsSkuNum: goods.nums ?? 0,
        goodsId: goods.goodsId,
      })
      // An overtaken answer is neither shown nor kept.
      if (!isNewest()) return
      answer.value = deduction ?? {}
      kept.set(goods.goodsId, answer.value)
    } catch {
      if (isNewest()) hasFailed.value = true
    }
  }

  // A product without a kept answer gets an empty object, so the state doesn't look like one still
  // loading.
  const recall = ({ goodsId }: ConfirmGoods) => void start(kept.get(goodsId) ?? {})

  return reactive({ answer, hasFailed, load, recall })
}
