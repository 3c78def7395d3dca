import { ref, watch } from 'vue'
import { usePage } from '@/kit/pages/own-page'
import { useTimer } from '@/kit/timers'

const LANES = [1, 2, 3, 4]
const STEP_MS = 1000
const NAME_LENGTH = 5

interface User {
  userName?: string
  userPhoto?: string
}

/** Lets the users cross a picture in turn on four lanes, a new one every second, `most` at once. */
export function useBarrage(users: () => User[], most: number) {
  const page = usePage()
  const timer = useTimer()
  const lines = ref<{ key: number; lane: number; name: string; photo?: string }[]>([])
  let count = 0
  let freeLanes: number[] = []

  function addLine() {
    const { userName, userPhoto: photo } = users()[count % users().length]!
    if (!freeLanes.length) freeLanes = [...LANES]
    const lane = (Math.random() < 0.5 ? freeLanes.pop() : freeLanes.shift())!
    const name = [...(userName ?? '')].slice(0, NAME_LENGTH).join('')
    lines.value = [...lines.value, { key: count++, lane, name, photo }].slice(-most)
  }

  function restart() {
    timer.stop()
    lines.value = []
    freeLanes = []
    count = 0
    if (users().length && page?.visible !== false) timer.every(STEP_MS, addLine)
  }

  // The lines of a covered page would all start to move again at once on return.
  watch([users, () => page?.visible], restart, { immediate: true })
  return lines
}
