import { onStackChange, topPage } from './stack'
import type { Page } from './page'
import './taps.css'

/*
 * People tap on when nothing seems to happen. Such a series of taps belongs to the screen on which
 * it began: none of them may act on a page or popup that has opened meanwhile. Only the times of the
 * fingers count, because a busy phone handles their taps late, in batches or not at all.
 */

/** In ms. After a longer pause the finger means what it sees. */
const seriesPause = 500
/** In ms. Whoever has to wait for an answer may also tap on more slowly. */
const waitingPause = 1000
/** In ms. What a closing page or popup uncovers is known already, and ignores only a double tap. */
const doubleTapPause = 300
/** In pixels. A finger that taps on in one place strays less. */
const reach = 20
/** More than a busy phone holds back. */
const remembered = 20

interface Tap {
  x: number
  y: number
  down: number
  up: number
  /** How long the finger has rested since its last tap, if that had changed nothing. */
  rest?: number
  /** When the first finger of its series came down. */
  seriesBegin: number
  /** What the first finger of a series came down on; nothing if that wasn't on the screen yet. */
  target?: EventTarget | null
  isHandled: boolean
}

const taps: Tap[] = []
let lastAction = -Infinity

/**
 * Lies over a popup where the finger taps on, so that nothing there even looks pressed. A page gets
 * none, because the finger may already scroll it.
 */
const shield = document.createElement('div')
shield.className = 'tap-shield'
let shieldTimer: ReturnType<typeof setTimeout> | undefined

let front: { page?: Page; popups: number } = { popups: 0 }
let changedAt = 0
let isUncovered = false

onStackChange((step) => {
  const { page: pageBefore, popups } = front
  const page = topPage()
  front = { page, popups: page?.closers.length ?? 0 }
  const isSamePage = page === pageBefore
  if (isSamePage && front.popups === popups) return
  changedAt = performance.now()
  isUncovered = step === 'back' || (isSamePage && front.popups < popups)
  if (isSamePage) placeShield()
})

/** Call when other controls take the place of what the user has tapped, without a page or popup. */
export function screenChanged() {
  changedAt = performance.now()
  isUncovered = false
  placeShield()
}

const changes = new WeakMap<EventTarget, number>()

/** For a control that may appear, or controls that move, where a finger is tapping already. */
export const hasChanged = (place: Element) => changes.set(place, performance.now())

const isNew = (event: Event, since: number) =>
  event.composedPath().some((place) => changes.get(place)! > since)

function placeShield() {
  const last = taps.at(-1)
  if (!last?.isHandled) return // the finger may still lift from what it came down on
  const end = isUncovered ? lastAction + doubleTapPause : seriesEnd(last)
  const timeLeft = end - performance.now()
  if (timeLeft <= 0) return
  shield.style.translate = `${last.x}px ${last.y}px`
  document.body.append(shield)
  clearTimeout(shieldTimer)
  shieldTimer = setTimeout(() => shield.remove(), timeLeft)
}

/** Until then, a tap in the same place goes on from the last one. */
function seriesEnd({ up, rest }: Tap) {
  const wait = rest ?? changedAt - up
  return up + (wait > seriesPause ? waitingPause : seriesPause)
}

addEventListener('pointerdown', remember, true)
addEventListener('click', dropStray, true)

function remember(event: PointerEvent) {
  // A finger hides what it taps on; a mouse doesn't.
  if (!event.isPrimary || event.pointerType === 'mouse') return
  const { timeStamp: down, clientX: x, clientY: y } = event
  if (changedAt > performance.now()) changedAt = 0 // a browser's test clock begins anew
  const last = taps.at(-1)
  const isNear = last && Math.hypot(x - last.x, y - last.y) < reach
  const continues = isNear && down < seriesEnd(last)
  if (!continues) shield.remove()
  const seriesBegin = continues ? last.seriesBegin : down
  const wasThere = !continues && down >= changedAt && !isNew(event, down)
  const target = wasThere ? event.target : undefined
  const isWaiting = isNear && down - last.up < waitingPause && (continues || changedAt < last.up)
  const rest = isWaiting ? down - last.up : undefined
  taps.push({ x, y, down, up: down, rest, seriesBegin, target, isHandled: false })
  if (taps.length > remembered) taps.shift()
}

function dropStray(event: MouseEvent) {
  // A keyboard, a screen reader and code click without a finger.
  const tap = event.detail ? taps.findLast(({ down }) => down <= event.timeStamp) : undefined
  // A label passes its click on to its field.
  if (!tap || tap.isHandled) return
  const isKnown = isUncovered && event.timeStamp - lastAction >= doubleTapPause
  const continues = (tap.seriesBegin < changedAt && !isKnown) || isNew(event, tap.seriesBegin)
  const isStray = continues && tap.target !== event.target
  tap.up = event.timeStamp
  tap.isHandled = true
  if (!isStray) {
    tap.seriesBegin = tap.down // what follows goes on from here
    lastAction = event.timeStamp
    return
  }
  event.preventDefault()
  event.stopImmediatePropagation()
  if (shield.isConnected) placeShield()
}
