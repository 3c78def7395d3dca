import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { $getTimeGaps } from '@/framework/utils/common'
import { timestamp } from '@/framework/utils/timestamp'
import { usePage } from '@/kit/pages/own-page'
import { useTimer } from '@/kit/timers'
import { serverClock } from '@/utils/server-time'

const TICK_MS = 1000

/** Milliseconds or date-time texts of the back end. Without a start, the period has begun. */
export interface Period {
  startTime?: number | string | null
  endTime?: number | string | null
}

const toMilliseconds = (time: Period['startTime']) => timestamp(time ?? 0) || 0

/**
 * Counts down by the server clock to the start of a period and then to its end, and calls `onFinish`
 * at each. It pauses while its page is hidden; a finish missed meanwhile is reported on return.
 */
export function useCountDown(getPeriod: () => Period | undefined, onFinish?: () => void) {
  const page = usePage()
  const tickTimer = useTimer()
  const finishTimer = useTimer()

  const start = computed(() => toMilliseconds(getPeriod()?.startTime))
  const end = computed(() => toMilliseconds(getPeriod()?.endTime))
  const isActive = computed(() => Boolean(getPeriod()) && (page?.visible ?? true))

  /** The time being counted down to: first `start`, then `end`. */
  const target = ref<number>()
  const remaining = shallowRef($getTimeGaps(0, 0))
  const hasStarted = computed(() => target.value === end.value)
  /** A period without an end never ends. */
  const isEndless = computed(() => target.value === 0)
  let isFinishPending = false

  function finish() {
    if (!isFinishPending) return
    isFinishPending = false
    onFinish?.()
  }

  function tick() {
    const now = serverClock.time
    const nextTarget = now > start.value ? end.value : start.value
    if (nextTarget !== target.value) {
      finish()
      target.value = nextTarget
      isFinishPending = now <= nextTarget
    }
    remaining.value = $getTimeGaps(now, nextTarget)
    if (remaining.value.gap >= TICK_MS) return
    finishTimer.after(remaining.value.gap, finish)
    if (hasStarted.value) tickTimer.stop()
  }

  function updateTimers() {
    tickTimer.stop()
    finishTimer.stop()
    if (!isActive.value) return
    tickTimer.every(TICK_MS, tick)
    tick()
  }

  function restart() {
    target.value = undefined
    isFinishPending = false
    updateTimers()
  }

  watch([start, end], restart, { immediate: true })
  watch(isActive, updateTimers)

  return reactive({ remaining, hasStarted, isEndless })
}
