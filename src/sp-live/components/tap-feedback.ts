import { host } from '@/kit/host'

const duration = 15

/** A short vibration under the finger. */
export function tapFeedback() {
  if (host.vibrate) host.vibrate()
  else navigator.vibrate?.(duration)
}
