const longEnough = 500
const slack = 10

/** A phone makes its click out of a tap only after a while. */
const clickDelay = 300

/** Calls `act` when the finger that has just come down rests long enough; its lifting is no tap. */
export function awaitLongPress({ clientX, clientY }: PointerEvent, act: () => void) {
  const end = new AbortController()
  const { signal } = end

  const timer = setTimeout(() => {
    addEventListener('click', (event) => event.stopPropagation(), {
      capture: true,
      once: true,
      signal,
    })
    act()
  }, longEnough)

  function move(event: PointerEvent) {
    if (Math.hypot(event.clientX - clientX, event.clientY - clientY) > slack) clearTimeout(timer)
  }

  function lift() {
    clearTimeout(timer)
    setTimeout(() => end.abort(), clickDelay)
  }

  addEventListener('pointermove', move, { signal })
  addEventListener('pointerup', lift, { signal })
  addEventListener('pointercancel', lift, { signal })
}
