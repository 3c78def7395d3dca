/** In pixels. */
const dragThreshold = 8
/** In pixels per millisecond. */
const flickSpeed = 0.3

export interface Draggable {
  canStep(steps: number): boolean
  step(steps: number): void
  setDragging(isDragging: boolean): void
}

/**
 * Drags the slides by writing their style directly: a render per move would lag behind the finger.
 */
export function dragSlides(
  track: HTMLElement,
  slides: HTMLElement,
  swiper: Draggable,
  isVertical = false,
) {
  const [axis, size] = isVertical
    ? (['clientY', 'clientHeight'] as const)
    : (['clientX', 'clientWidth'] as const)
  let start: PointerEvent | null = null
  let moved = 0

  function begin(event: PointerEvent) {
    if (!event.isPrimary) return
    start = event
    moved = 0
  }

  function move(event: PointerEvent) {
    const distance = start ? event[axis] - start[axis] : 0
    if (!start || (!moved && Math.abs(distance) < dragThreshold)) return
    if (!moved) swiper.setDragging(true)
    moved = distance
    const offset = swiper.canStep(-Math.sign(moved)) ? moved : moved / 3
    slides.style.translate = isVertical ? `0 ${offset}px` : `${offset}px`
  }

  function end({ type, timeStamp }: PointerEvent) {
    if (!start) return
    const speed = Math.abs(moved) / (timeStamp - start.timeStamp)
    const isSwipe =
      type !== 'pointercancel' && (speed > flickSpeed || Math.abs(moved) > track[size] / 3)
    start = null
    if (!moved) return
    slides.style.translate = ''
    swiper.setDragging(false)
    if (isSwipe) swiper.step(-Math.sign(moved))
  }

  /** Swallows the click that ends a mouse drag. Keyboard clicks have no `detail` and pass. */
  function swallowClick(event: MouseEvent) {
    if (moved && event.detail) event.stopPropagation()
  }

  track.addEventListener('pointerdown', begin)
  track.addEventListener('pointermove', move)
  for (const type of ['pointerup', 'pointerleave', 'pointercancel'] as const) {
    track.addEventListener(type, end)
  }
  track.addEventListener('click', swallowClick, true)
  track.addEventListener('dragstart', (event) => event.preventDefault())
}
