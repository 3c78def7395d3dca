import { reactive, ref } from 'vue'
import { $toast } from '@/framework/utils/common'
import { useTimer } from '@/kit/timers'
import { WHEEL_STATUS } from '@/service/live'
import type { LiveLottery, LotteryAward, LotteryDrawResult } from '@/service/live'
import { ignoreFailure } from '@/utils/ignore-failure'

export type WheelResult = LotteryAward & { success: boolean }

const sectors = 8
const sectorDegrees = 360 / sectors
/** The first prize stands under the pointer. */
const restingDegrees = sectorDegrees / 2
const fullTurns = 5 * 360
/** Lets the wheel be drawn at its starting angle before it turns. */
const startDelay = 100
const turnDuration = 4000

export const isUpcoming = (status?: number) =>
  status === WHEEL_STATUS.NOT_STARTED || status === WHEEL_STATUS.PREHEAT

/** One draw at a time: the back end draws, and the wheel turns to that prize. */
export function useSpin(
  draw: (wheelId: number) => Promise<LotteryDrawResult | null>,
  onResult: (result: WheelResult) => void,
) {
  const spinDegrees = ref(restingDegrees)
  const isTurning = ref(false)
  const timer = useTimer()
  let isDrawing = false

  function refusal({ status, userChance }: LiveLottery) {
    if (status !== WHEEL_STATUS.RUNNING) return isUpcoming(status) ? '活动未开始' : '活动已结束'
    if (!Number(userChance?.usableChances)) return '您的抽奖次数不足哦'
    if (isDrawing) return '抽奖中...'
  }

  function turnTo(index: number, result: WheelResult) {
    isTurning.value = true
    spinDegrees.value = fullTurns + restingDegrees + (sectors - index) * sectorDegrees
    timer.after(turnDuration, () => {
      isTurning.value = isDrawing = false
      onResult(result)
    })
  }

  async function startLottery(wheel: LiveLottery) {
    const reason = refusal(wheel)
    if (reason) return void $toast(reason)
    isDrawing = true
    spinDegrees.value %= fullTurns
    const answer = await draw(wheel.id).catch(ignoreFailure)
    if (!answer?.award) return void (isDrawing = false)
    const { award, success } = answer
    const index = (wheel.awardList ?? []).findIndex(({ id }) => id === award.id)
    timer.after(startDelay, () => turnTo(index, { ...award, success }))
  }

  /** A draw that is under way keeps its angle, so that it still stops on its prize. */
  function reset() {
    if (!isDrawing) spinDegrees.value = restingDegrees
  }

  return reactive({ spinDegrees, isTurning, startLottery, reset })
}
