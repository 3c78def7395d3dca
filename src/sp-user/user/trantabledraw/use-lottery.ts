/*
 * Holds one lottery with the user's count and the winners, and derives the ring and the offer of
 * chances from it. `lotteryId` must be set before anything is loaded or drawn, since each request
 * reads it. The board and the winners load separately, and in both an answer is kept only if no
 * newer read has begun. A draw returns its result and starts a new read of the board on the side.
 */
import { computed, reactive, ref, shallowRef } from 'vue'
import { secondsLeft } from '@/components/campaign/seconds-left'
import { $formatQuery } from '@/framework/utils/common'
import { beginAward, getAwardList, LOTTERY_STATUS, showAwardedList } from '@/service/lottery'
import type { GridLottery, LotteryWinner } from '@/service/lottery'
import { ignoreFailure } from '@/utils/ignore-failure'
import { newestRun } from '@/utils/newest-run'
import { offerRecords } from '@/utils/offer-records'
import { layRing } from './board'

/** A lottery, the user's chances in it and its winners. */
export function useLottery() {
  const lotteryId = ref('')
  const awardObj = shallowRef<GridLottery>()
  const count = ref(0)
  const winners = shallowRef<LotteryWinner[]>([])

  // Empty until the lottery has loaded.
  const ring = computed(() => (awardObj.value ? layRing(awardObj.value) : []))
  const isRunning = computed(() => awardObj.value?.status === LOTTERY_STATUS.RUNNING)
  /** Chances may be on offer before the lottery starts. */
  const showChance = computed(
    () => isRunning.value || secondsLeft(awardObj.value?.ruleStartTime) < 0,
  )

  async function selectAwardList() {
    const isNewest = newestRun(awardObj, 'board')
    const answer = await getAwardList({ lotteryId: lotteryId.value })
    if (!isNewest()) return
    awardObj.value = answer
    // A missing or unreadable count becomes 0, and a string becomes a number.
    count.value = Number(answer.userLotteryCount) || 0
  }

  async function selectlotteryList() {
    const isNewest = newestRun(winners, 'winners')
    const answer = await showAwardedList({ lotteryId: lotteryId.value })
    if (isNewest()) winners.value = answer
  }

  // Rejects as soon as one read fails, but the other still stores its answer.
  const reload = () => Promise.all([selectAwardList(), selectlotteryList()])

  /** The back end decides whether a chance is left; our count may be outdated. */
  function draw() {
    // Shared by the draw and the link to the records, so both concern the same lottery even if
    // `lotteryId` changes meanwhile.
    const query = { lotteryId: lotteryId.value }
    const recordsUrl = `/sp-user/user/awardrecord${$formatQuery(query)}`
    // The board is read again after success and failure alike. `void` keeps the result from
    // waiting for that read, whose own failure is ignored. It comes before the `catch`, so the
    // read has begun by the time the records are offered.
    return beginAward(query)
      .finally(() => void selectAwardList().catch(ignoreFailure))
      .catch(offerRecords('抽奖', '抽奖机会可能已使用', '抽奖记录', recordsUrl))
  }

  return reactive({
    lotteryId,
    awardObj,
    count,
    winners,
    ring,
    showChance,
    selectAwardList,
    selectlotteryList,
    reload,
    draw,
  })
}
