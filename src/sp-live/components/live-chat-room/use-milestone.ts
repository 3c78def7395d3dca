/*
 * Watches the sales figure and runs one celebration at a time through showing, leaving and hidden.
 */
import { reactive, watch } from 'vue'
import { useTimer } from '@/kit/timers'

interface MilestoneSource {
  sales(): number | undefined
  /** Every multiple of it is a milestone. */
  multiplier(): number | undefined
  canShow(): boolean
}

const showTime = 5800
const leaveTime = 400

/** Celebrates the explained product's sales. A change during a celebration is not queued. */
export function useMilestone({ sales, multiplier, canShow }: MilestoneSource) {
  const timer = useTimer()
  let isSlotTaken = false
  const milestone = reactive({
    sales: 0,
    phase: 'hidden' as 'hidden' | 'showing' | 'leaving',
    freeSlot: () => void (isSlotTaken = false),
  })

  function leave() {
    milestone.phase = 'leaving'
    timer.after(leaveTime, () => {
      milestone.phase = 'hidden'
      milestone.freeSlot()
    })
  }

  watch(sales, (sold = 0) => {
    const step = Number(multiplier())
    // With a multiplier of 1000, 2100 gives 2000. A missing or zero multiplier gives NaN, which
    // becomes 0 and celebrates nothing.
    const reached = Math.trunc(sold / step) * step || 0
    // A milestone turned away here isn't recorded, so the next change of the sales can still bring
    // it up.
    if (isSlotTaken || !canShow() || reached <= milestone.sales) return
    isSlotTaken = true
    Object.assign(milestone, { sales: reached, phase: 'showing' })
    timer.after(showTime, leave)
  })

  return milestone
}
