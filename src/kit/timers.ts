import { onScopeDispose } from 'vue'

export const sleep = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds))

const retryDelay = 5000

/** Repeats what a start can't do without until it succeeds: the network may be gone for a while. */
export const persist = <Value>(work: () => Promise<Value>): Promise<Value> =>
  work().catch(() => sleep(retryDelay).then(() => persist(work)))

/** Resolves when the next frame begins: what is rendered then is still painted in it. */
export const beforePaint = () => new Promise(requestAnimationFrame)

/** Resolves when the next frame has been painted. */
export const afterPaint = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)))

export interface Timer {
  after(milliseconds: number, callback: () => unknown): void
  every(milliseconds: number, callback: () => unknown): void
  stop(): void
}

/**
 * One timer that ends with its component. Starting it again replaces what was pending, and a start
 * after the component has gone (from a late answer, say) does nothing.
 */
export function useTimer(): Timer {
  let id: ReturnType<typeof setTimeout> | undefined
  let disposed = false
  let clear: (id?: ReturnType<typeof setTimeout>) => void = () => {}

  const stop = () => clear(id)

  onScopeDispose(() => {
    disposed = true
    stop()
  })

  return {
    after(milliseconds, callback) {
      stop()
      if (disposed) return
      id = setTimeout(callback, milliseconds)
      clear = clearTimeout
    },
    every(milliseconds, callback) {
      stop()
      if (disposed) return
      id = setInterval(callback, milliseconds)
      clear = clearInterval
    },
    stop,
  }
}
