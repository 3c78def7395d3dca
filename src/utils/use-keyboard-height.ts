/*
 * Measures the gap below the visual viewport into a ref until the surrounding scope is disposed;
 * without `visualViewport` the ref stays 0.
 */
import { onScopeDispose, ref } from 'vue'

/** How many pixels of the window the on-screen keyboard covers. */
export function useKeyboardHeight() {
  const height = ref(0)
  const viewport = window.visualViewport
  if (!viewport) return height

  const listening = new AbortController()
  const measure = () => {
    // A window of 800 with a viewport of 500, offset by 20, gives 280.
    height.value = Math.max(0, innerHeight - viewport.height - viewport.offsetTop)
  }
  for (const event of ['resize', 'scroll']) {
    viewport.addEventListener(event, measure, { signal: listening.signal })
  }
  onScopeDispose(() => listening.abort())
  measure()
  return height
}
