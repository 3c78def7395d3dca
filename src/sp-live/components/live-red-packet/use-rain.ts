/*
 * Takes the viewer through a red-packet rain: countdown, tapping, and the result after the end.
 * `queryDetail` loads the rain, `react` decides by its state what happens next, and `take` puts it
 * on show. The screen isn't set anywhere but derived from the detail, the countdown and the
 * flipping. A newer load makes the answer to an older one void.
 */
import { computed, reactive, ref } from 'vue'
import { useTimer } from '@/kit/timers'
import { getRedBagDetail, joinRedbagActivity, RAIN_STATE } from '@/service/live'
import type { RedPacketRain } from '@/service/live'
import { ignoreFailure } from '@/utils/ignore-failure'
import { newestRun } from '@/utils/newest-run'
import { tapFeedback } from '../tap-feedback'

/**
 * Only 'end' changes the course: the packet flips while the result is loading.
 */
export type RainMode = '' | 'start' | 'end'

const countFrom = 3
/** How long the packet goes on flipping once the result is known. */
const flipDuration = 1000

/** The viewer's way through one red-packet rain. */
export function useRain() {
  const show = ref(false)
  const detail = ref<RedPacketRain>()
  const downTime = ref(countFrom)
  const clickNum = ref(0)
  const flipMove = ref(false)
  /** Repeats the last load, if that has failed. */
  const retry = ref<() => Promise<void>>()
  const [countTimer, flipTimer] = [useTimer(), useTimer()]
  let isJoinSent = false

  const screen = computed(() => {
    // Comes first, because the packet must flip even before any detail is there.
    if (flipMove.value) return 'rain'
    if (!detail.value) return 'none'
    const { state, isQualification, isJoin } = detail.value
    // Stands before the check of the qualification, so that whoever joined sees the result in any
    // case.
    if (state === RAIN_STATE.ENDED && isJoin) return 'result'
    if (!isQualification || state === RAIN_STATE.PENDING) return 'waiting'
    if (state !== RAIN_STATE.RUNNING) return 'none'
    return downTime.value ? 'count' : 'rain'
  })

  // From 3 it shows 3, 2 and 1 for a second each, and 0 switches the screen to the rain. Called
  // with 0, it ends a countdown still running.
  function countIn(from: number) {
    downTime.value = from
    if (from) countTimer.after(1000, () => countIn(from - 1))
    else countTimer.stop()
  }

  function take(rain: RedPacketRain) {
    detail.value = rain
    flipMove.value = false
  }

  function react(rain: RedPacketRain, mode: RainMode) {
    isJoinSent = false
    if (rain.state === RAIN_STATE.RUNNING) {
      // Whoever has already joined keeps the tap count and skips the countdown.
      if (!rain.isJoin) clickNum.value = 0
      countIn(rain.isJoin ? 0 : countFrom)
    }
    // After the end, a viewer who didn't join sees the popup close, and one who did gets the
    // result, in 'end' mode after one more second of flipping.
    if (rain.state !== RAIN_STATE.ENDED) take(rain)
    else if (!rain.isJoin) show.value = flipMove.value = false
    else if (mode === 'end') flipTimer.after(flipDuration, () => take(rain))
    else take(rain)
  }

  async function queryDetail(mode: RainMode, id?: number): Promise<void> {
    // Stands before the check of the id, so that a call without one also voids a load under way.
    const isNewest = newestRun(detail, 'rain')
    show.value = Boolean(id)
    if (!id) return
    // Another rain must not show the detail or the taps of the one before while it loads.
    if (detail.value?.id !== id) {
      detail.value = undefined
      clickNum.value = 0
    }
    // Otherwise a result still waiting for its flip could replace the detail loaded now.
    flipTimer.stop()
    flipMove.value = mode === 'end'
    retry.value = undefined
    const rain = await getRedBagDetail(id).catch(ignoreFailure)
    if (!isNewest()) return
    if (rain) return react(rain, mode)
    flipMove.value = false
    retry.value = () => queryDetail(mode, id)
  }

  function showPop(id?: number) {
    countTimer.stop()
    downTime.value = countFrom
    clickNum.value = 0
    return queryDetail('', id)
  }

  async function tapPacket() {
    if (flipMove.value) return
    clickNum.value++
    tapFeedback()
    // Later taps only raise the count on screen; the request has gone out with the count at that
    // moment.
    if (isJoinSent || detail.value!.isJoin) return
    isJoinSent = true
    // A failure frees the way for the next tap, which sends the higher count: 1 is refused, then 2
    // is sent.
    await joinRedbagActivity(detail.value!.id, clickNum.value).catch(() => (isJoinSent = false))
  }

  return reactive({
    show,
    detail,
    screen,
    downTime,
    clickNum,
    flipMove,
    retry,
    queryDetail,
    showPop,
    tapPacket,
  })
}
