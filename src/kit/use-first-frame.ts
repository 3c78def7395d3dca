import { ref } from 'vue'
import { afterPaint, beforePaint } from './timers'

/**
 * False while a component mounts, and true from just before its first paint. Requests made on
 * mounting leave only when the rendering is over, so what waits for this no longer holds them up.
 */
export function useFirstFrame() {
  const isDue = ref(false)
  void beforePaint().then(() => (isDue.value = true))
  return isDue
}

/** True once the component's first frame is on screen, for parts that it need not wait for. */
export function useFirstPaint() {
  const isPainted = ref(false)
  void afterPaint().then(() => (isPainted.value = true))
  return isPainted
}
