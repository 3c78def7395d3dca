import { onStackChange, topPage } from './stack'

/*
 * People tap on when nothing seems to happen. Such a series of taps belongs to the screen on which
 * it began: none of them may act on a page or popup that has come to the front meanwhile. Only the
 * times of the fingers count, because a busy phone handles their taps late, in batches or not at all.
 */

/** In ms. After a longer pause the finger means what it sees. */
const seriesPause = 500
/** In ms. Whoever taps the back arrow on leaves page after page, but only one with a double tap. */
const backPause = 300
/** In pixels. A finger that taps on in one place strays less. */
const reach = 30
/** More than a busy phone holds back. */
const remembered = 20

interface Tap {
  x: number
  y: number
  down: number
  up: number
  /** When the first finger of its series came down. */
  seriesBegin: number
  /** What the first finger of a series came down on; nothing if that wasn't on the screen yet. */
  target?: EventTarget | null
  isHandled: boolean
}

const taps: Tap[] = []
let lastAction = -Infinity

/** The top page and its open popups. */
let front: unknown[] = []
let changedAt = 0
let isUncovered = false

/** Call when other controls take the place of what the user has tapped, without a page or popup. */
export function screenChanged() {
  changedAt = performance.now()
  isUncovered = false
}

onStackChange((step) => {
  const page = topPage()
  const now = [page, ...(page?.closers ?? [])]
  // Before the first page, a change can only be a popup with the agreements.
  if (page && now.length === front.length && now.every((one, index) => one === front[index])) return
  front = now
  screenChanged()
  isUncovered = step === 'back'
})

addEventListener('pointerdown', remember, true)
// A field is focused by `mousedown`, which a touch sends right before its click.
addEventListener('mousedown', dropStray, true)
addEventListener('click', dropStray, true)

function remember(event: PointerEvent) {
  if (!event.isPrimary) return
  const { timeStamp: down, clientX: x, clientY: y } = event
  if (changedAt > performance.now()) changedAt = 0 // a browser's test clock begins anew
  const last = taps.at(-1)
  const continues =
    last && down - last.up < seriesPause && Math.hypot(x - last.x, y - last.y) < reach
  const seriesBegin = continues ? last.seriesBegin : down
  const target = continues || down < changedAt ? undefined : event.target
  taps.push({ x, y, down, up: down, seriesBegin, target, isHandled: false })
  if (taps.length > remembered) taps.shift()
}

function dropStray(event: MouseEvent) {
  // A keyboard, a screen reader and code click without a finger.
  const tap = event.detail ? taps.findLast(({ down }) => down <= event.timeStamp) : undefined
  // A label passes its click on to its field.
  if (!tap || tap.isHandled) return
  const isStray =
    tap.seriesBegin < changedAt && tap.target !== event.target && !leavesNextPage(event)
  if (isStray) {
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  if (event.type !== 'click') return
  tap.up = event.timeStamp
  tap.isHandled = true
  if (!isStray) lastAction = event.timeStamp
}

const leavesNextPage = ({ target, timeStamp }: MouseEvent) =>
  isUncovered &&
  timeStamp - lastAction >= backPause &&
  (target as Element).closest('[aria-label=返回]') !== null
