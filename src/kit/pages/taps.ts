import { onStackChange, topPage } from './stack'

/*
 * People tap on when nothing seems to happen. So what has just appeared where the finger tapped last
 * ignores it until people have had half a second to see it.
 */

/** In ms. */
const lookingTime = 500
/** In ms. What a closing page or popup uncovers is known already, and ignores only a double tap. */
const doubleTapTime = 300
/** In ms. People react no quicker, so what they tap is still what was there before. */
const reactionTime = 300
/** In pixels. A finger that taps on in one place strays less. */
const reach = 20

interface Change {
  at: number
  pause: number
}

/** The newest change of a place; `document` stands for the whole screen. */
const changes = new WeakMap<EventTarget, Change>()
let last = { x: 0, y: 0, time: 0, isStray: false }

/** Call when other controls take the place of a tapped one, without a page or popup. */
export const hasChanged = (place: EventTarget = document, pause = lookingTime) =>
  changes.set(place, { at: performance.now(), pause })

/** For a popup that opens by itself: it takes no tap that was meant for the page below it. */
export const hasSurprised = (popup: Element) =>
  changes.set(popup, { at: performance.now() + reactionTime, pause: lookingTime })

hasChanged()
let front: { page?: unknown; popups: number } = { popups: 0 }

onStackChange((step) => {
  const before = front
  const page = topPage()
  front = { page, popups: page?.closers.length ?? 0 }
  const isSamePage = page === before.page
  if (isSamePage && front.popups === before.popups) return
  const isUncovered = step === 'back' || (isSamePage && front.popups < before.popups)
  hasChanged(document, isUncovered ? doubleTapTime : lookingTime)
})

addEventListener('click', dropStray, true)

function dropStray(event: MouseEvent) {
  const { timeStamp: time, clientX: x, clientY: y } = event
  const isMouse = (event as PointerEvent).pointerType === 'mouse'
  // A keyboard and code click without a finger, and a label passes its click on to its field.
  if (isMouse || !event.detail || time === last.time) return
  const changesHere = event.composedPath().flatMap((place) => changes.get(place) ?? [])
  const { at, pause } = changesHere.sort((one, other) => other.at - one.at)[0]!
  // Whoever has tapped there since the change has seen it.
  const isNear = (last.isStray || last.time <= at) && Math.hypot(x - last.x, y - last.y) < reach
  // Whoever taps on has not looked yet.
  const since = last.isStray && pause === lookingTime ? Math.max(at, last.time) : at
  // A busy phone hands over a tap late, when another control may be in its place.
  const isStray = time < at || (isNear && time < since + pause)
  last = { x, y, time, isStray }
  if (!isStray) return
  event.preventDefault()
  event.stopImmediatePropagation()
}
