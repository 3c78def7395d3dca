/*
 * Takes a prize draw from the tap to the result. `start` waits 300 ms and sends the request; a
 * failure is shown as a toast, while an answer sets the light running, each `moveTo` booking the
 * next one by timer until `stopAt` ends the run. `phase` is the lock: a draw begins only from
 * 'idle', and both endings lead back there.
 */
import { reactive, ref } from 'vue'
import type { Failure } from '@/framework/hooks'
import { $toast } from '@/framework/utils/common'
import { showLoading } from '@/kit/feedback'
import { useTimer } from '@/kit/timers'
import type { LotteryDrawResult } from '@/service/lottery'
import { FIRST_STEP_MS, nextStep, showsOutcome } from './board'
import type { Cell } from './board'

const START_DELAY_MS = 300
const SHORTEST_SPIN_MS = 6000
const RESULT_DELAY_MS = 1000
const REFUSAL_TOAST_MS = 3000

/** One draw after another: the request, the light's run around the ring, and the result. */
export function useSpin(getRing: () => Cell[], draw: () => Promise<LotteryDrawResult>) {
  const timer = useTimer()
  const phase = ref<'idle' | 'starting' | 'refused' | 'spinning' | 'stopped'>('idle')
  /** The lit place of the ring, or -1. */
  const current = ref(-1)
  const result = ref<LotteryDrawResult>()
  const isResultOpen = ref(false)

  function start() {
    if (phase.value !== 'idle') return
    phase.value = 'starting'
    timer.after(START_DELAY_MS, startlottery)
  }

  async function startlottery() {
    // Taken before the request, so waiting for the answer counts towards the 6000 ms: an answer
    // after 2 s leaves about 4 s of running.
    const startTime = Date.now()
    const loading = showLoading('加载中...')
    try {
      result.value = await draw().finally(loading.hide)
    } catch (failure) {
      return showRefusal(failure as Failure)
    }
    phase.value = 'spinning'
    current.value = 0
    timer.after(FIRST_STEP_MS, () => moveTo(FIRST_STEP_MS, startTime))
  }

  async function showRefusal({ msg }: Failure) {
    phase.value = 'refused'
    if (msg) await $toast(msg, 'none', REFUSAL_TOAST_MS)
    phase.value = 'idle'
  }

  function moveTo(step: number, startTime: number) {
    const ring = getRing()
    const elapsed = Date.now() - startTime
    // Wraps around: in a ring of 8, place 7 is followed by 0.
    current.value = (current.value + 1) % ring.length
    if (elapsed > SHORTEST_SPIN_MS) {
      const matches = ring.map((cell) => showsOutcome(cell, result.value!))
      // Once the time is up, the light still walks on to the next matching cell instead of jumping
      // there.
      if (matches[current.value]) return stopAt(current.value)
      // With more than seven prizes, some outcomes have no cell.
      if (!matches.includes(true)) return stopAt(-1)
    }
    const next = nextStep(step, elapsed)
    timer.after(next, () => moveTo(next, startTime))
  }

  function stopAt(place: number) {
    current.value = place
    phase.value = 'stopped'
    timer.after(RESULT_DELAY_MS, () => {
      isResultOpen.value = true
      phase.value = 'idle'
    })
  }

  return reactive({ phase, current, result, isResultOpen, start })
}
