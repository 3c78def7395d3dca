import { computed, reactive, ref } from 'vue'
import { logFailure } from '@/utils/debug-log'
import { newestRun } from '@/utils/newest-run'

export type LoadOutcome = 'done' | 'failed' | 'replaced'

/** A repeated read that an order depends on. Only its newest answer is applied. */
export function useLatestLoad() {
  const running = reactive(new Set<Promise<unknown>>())
  const hasFailed = ref(false)

  /** `request` may ask `isNewest` to skip work that has been replaced meanwhile. */
  async function run<Answer>(
    request: (isNewest: () => boolean) => Promise<Answer>,
    apply: (answer: Answer) => void,
  ): Promise<LoadOutcome> {
    const isNewest = newestRun(running, 'load')
    hasFailed.value = false
    const load = request(isNewest)
      .then((answer): LoadOutcome => {
        if (!isNewest()) return 'replaced'
        apply(answer)
        return 'done'
      })
      .catch((failure): LoadOutcome => {
        if (!isNewest()) return 'replaced'
        logFailure('checkout: loading failed', failure)
        hasFailed.value = true
        return 'failed'
      })
    running.add(load)
    return load.finally(() => running.delete(load))
  }

  return reactive({
    isRunning: computed(() => running.size > 0),
    /** The newest load failed, so what is on screen belongs to earlier choices. */
    hasFailed,
    run,
    /** Ignores the answers that are still under way. */
    cancel() {
      newestRun(running, 'load')
      hasFailed.value = false
    },
    async whenIdle() {
      while (running.size) await Promise.all(running)
    },
  })
}
