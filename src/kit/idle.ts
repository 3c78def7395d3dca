import { hasOpenRequests, requestsFinished } from './http'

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
