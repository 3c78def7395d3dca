/*
 * Keeps the state of the sheet that lists the ways to earn chances. `open` shows the sheet at
 * once, loads the rules, and reads the matching orders only if one of the rules is about receipts.
 * A newer `open` outdates the earlier one, whose late answers are then dropped.
 */
import { reactive, ref, shallowRef } from 'vue'
import { getOrderListChance, JOIN_TYPE, MoreAwardChange } from '@/service/lottery'
import type { ChanceRule } from '@/service/lottery'
import { newestRun } from '@/utils/newest-run'

/** The sheet of the ways to earn chances. */
export function useChances(getLotteryId: () => string) {
  const isOpen = ref(false)
  const rules = shallowRef<ChanceRule[]>([])
  /** The orders whose receipt would earn a chance. */
  const orderList = shallowRef<{ orderNo: string }[]>([])
  const state = ref<'loading' | 'error'>()

  // Gives undefined when the load failed or is outdated, and `open` stops there. After a failure
  // the earlier rules stay in place beside the error state.
  async function loadRules(lotteryId: string, isNewest: () => boolean) {
    state.value = 'loading'
    const answer = await MoreAwardChange({ lotteryId }).catch(() => undefined)
    if (!isNewest()) return
    state.value = answer ? undefined : 'error'
    rules.value = answer ?? rules.value
    return answer
  }

  async function open() {
    const isNewest = newestRun(rules, 'rules')
    const lotteryId = getLotteryId()
    isOpen.value = true
    const loaded = await loadRules(lotteryId, isNewest)
    const receipt = loaded?.find(({ joinType }) => joinType === JOIN_TYPE.RECEIPT)
    if (!receipt) return
    // Emptied before the read, so that orders from an earlier opening don't show meanwhile.
    orderList.value = []
    const orders = await getOrderListChance({ lotteryId, ruleId: receipt.id })
    if (isNewest()) orderList.value = orders
  }

  return reactive({ isOpen, rules, orderList, state, open })
}
