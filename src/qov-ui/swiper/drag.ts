/** In pixels, and in pixels a millisecond. */
const slack = 8
const flick = 0.3

export interface Draggable {
  reaches(steps: number): boolean
  step(steps: number): void
  hold(isHeld: boolean): void
}

/** Lets a finger move the slides along their track. Not by rendering: a finger is too fast for it. */
export function dragSlides(track: HTMLElement, slides: HTMLElement, swiper: Draggable) {
  let start: PointerEvent | null = null
  let moved = 0

  function begin(event: PointerEvent) {
    if (!event.isPrimary) return
    start = event
    moved = 0
  }

  function move(event: PointerEvent) {
    const distance = start ? event.clientX - start.clientX : 0
    if (!start || (!moved && Math.abs(distance) < slack)) return
    if (!moved) swiper.hold(true)
    moved = distance
    slides.style.translate = `${swiper.reaches(-Math.sign(moved)) ? moved : moved / 3}px`
  }

  function end({ type, timeStamp }: PointerEvent) {
    if (!start) return
    const speed = Math.abs(moved) / (timeStamp - start.timeStamp)
    const isMeant =
      type !== 'pointercancel' && (speed > flick || Math.abs(moved) > track.clientWidth / 3)
    start = null
    if (!moved) return
    slides.style.translate = ''
    swiper.hold(false)
    if (isMeant) swiper.step(-Math.sign(moved))
  }

  /** A mouse that has dragged clicks as it lets go; a key clicks with no detail. */
  function guard(event: MouseEvent) {
    if (moved && event.detail) event.stopPropagation()
  }

  track.addEventListener('pointerdown', begin)
  track.addEventListener('pointermove', move)
  for (const type of ['pointerup', 'pointerleave', 'pointercancel'] as const) {
    track.addEventListener(type, end)
  }
  track.addEventListener('click', guard, true)
  track.addEventListener('dragstart', (event) => event.preventDefault())
}
