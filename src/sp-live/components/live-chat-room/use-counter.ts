import { reactive } from 'vue'
import { useTimer } from '@/kit/timers'
import { nextCount } from './steps'
import type { StepTable } from './steps'

const pulseTime = 200

/** A number that climbs to its target in random steps, and pulses at each. */
export function useCounter(table: StepTable, interval: () => number, onReached?: () => void) {
  const [stepTimer, pulseTimer] = [useTimer(), useTimer()]
  const counter = reactive({ shown: 0, isPulsing: false, climbTo, reset })
  let target: number | undefined

  function step() {
    counter.shown = nextCount(counter.shown, target!, table)
    counter.isPulsing = true
    pulseTimer.after(pulseTime, () => (counter.isPulsing = false))
    if (counter.shown !== target) return
    reset(counter.shown)
    onReached?.()
  }

  function climbTo(value: number | string) {
    if (target === undefined) stepTimer.every(interval(), step)
    target = Number(value) || 0
  }

  /** Shows the number at once, and stops climbing. */
  function reset(shown: number) {
    stepTimer.stop()
    target = undefined
    counter.shown = shown
  }

  return counter
}
