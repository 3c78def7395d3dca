import { vi } from 'vitest'
import { nextTick } from 'vue'

/** Moves the clock, then waits until answers and lazy modules have arrived and are rendered. */
export async function settle(milliseconds = 0) {
  await advance(milliseconds)
  await vi.dynamicImportSettled()
  await advance(0)
  await nextTick()
}

const advance = (milliseconds: number) =>
  vi.isFakeTimers()
    ? vi.advanceTimersByTimeAsync(milliseconds)
    : new Promise((resolve) => setTimeout(resolve, milliseconds))

/** A promise that the test resolves or rejects when it chooses. */
export function deferred<Value = void>() {
  let resolve!: (value: Value) => void
  let reject!: (reason?: unknown) => void
  const promise = new Promise<Value>((onValue, onFailure) => {
    resolve = onValue
    reject = onFailure
  })
  return { promise, resolve, reject }
}
