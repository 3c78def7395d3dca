import { hasOpenRequests, requestsFinished } from './http'
import { afterPaint, sleep } from './timers'

const longestWait = 500

/**
 * Runs work that can wait, such as prefetching, when neither the processor nor the network is busy.
 * The browser alone would call a page idle while it waits for its data.
 */
export function whenIdle(work: () => void) {
  function runOrWait() {
    if (hasOpenRequests()) void requestsFinished().then(() => whenIdle(work))
    else work()
  }
  if ('requestIdleCallback' in globalThis) requestIdleCallback(runOrWait)
  else setTimeout(runOrWait, 500)
}

/** Lets the content that is being loaded be painted first, if it comes soon. */
export async function afterContent(content?: Promise<unknown>) {
  if (!content && !hasOpenRequests()) return
  await Promise.race([content ?? requestsFinished(), sleep(longestWait)])
  await afterPaint()
}
