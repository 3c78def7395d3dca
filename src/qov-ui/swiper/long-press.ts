const longPressDuration = 500
const moveTolerance = 10

/** Phones fire the click up to this long after the finger has lifted. */
const clickDelay = 300

/**
 * Call on `pointerdown`. Runs `callback` if the press lasts, and swallows the click that follows.
 */
export function awaitLongPress({ clientX, clientY }: PointerEvent, callback: () => void) {
  const end = new AbortController()
  const { signal } = end

  const timer = setTimeout(() => {
    addEventListener('click', (event) => event.stopPropagation(), {
      capture: true,
      once: true,
      signal,
    })
    callback()
  }, longPressDuration)

  function move(event: PointerEvent) {
    if (Math.hypot(event.clientX - clientX, event.clientY - clientY) > moveTolerance)
      clearTimeout(timer)
  }

  function lift() {
    clearTimeout(timer)
    setTimeout(() => end.abort(), clickDelay)
  }

  addEventListener('pointermove', move, { signal })
  addEventListener('pointerup', lift, { signal })
  addEventListener('pointercancel', lift, { signal })
}
