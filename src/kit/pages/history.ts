import { answerModal } from '../feedback'
import { readAddressBar } from './address'
import { lastStep } from './motion'
import { back, onStackChange, openStack, pages, push } from './stack'

/**
 * The browser keeps one entry for each open page, so that its back key is the phone's back key.
 * An entry remembers the whole stack: a reload, also one that the browser decides on, loses nothing.
 */
interface Entry {
  pages: string[]
}

/** How many of our entries there are up to the one that the browser shows. */
let position = 0
let travelling = false
let scheduled = false

export function startHistory() {
  const entry = history.state as Entry | null
  const typed = readAddressBar(location.hash)
  position = entry?.pages.length ?? 1
  openStack(entry?.pages ?? [typed])
  follow()
  onStackChange(followSoon)
  addEventListener('popstate', arrive)
}

/** Several openings and closings of one turn end in one step of the browser. */
function followSoon() {
  if (scheduled) return
  scheduled = true
  queueMicrotask(() => {
    scheduled = false
    follow()
  })
}

function follow() {
  if (travelling) return
  if (position > pages.length) return travel(pages.length)
  while (position < pages.length) {
    position++
    history.pushState(entryAt(position), '', addressAt(position))
  }
  history.replaceState(entryAt(position), '', addressAt(position))
}

function travel(target: number) {
  travelling = true
  history.go(target - position)
}

function arrive(event: PopStateEvent) {
  const entry = event.state as Entry | null
  if (!entry) return openTyped()
  position = entry.pages.length
  if (travelling) {
    travelling = false
    return follow()
  }
  const steps = pages.length - position
  if (steps > 0 && (answerModal(false) || !back(steps, 'system'))) travel(pages.length)
  else follow()
  if (event.hasUAVisualTransition) lastStep.kind = 'replace' // the browser has moved the page
}

/** Somebody wrote another address behind the "#"; the browser has made an entry for it. */
function openTyped() {
  position++
  void push(readAddressBar(location.hash))
  follow()
}

const entryAt = (depth: number): Entry => ({
  pages: pages.slice(0, depth).map((page) => page.fullPath),
})

/** Queries carry names, phones and addresses: the address bar shows only the route. */
const addressAt = (depth: number) => `#/${pages[depth - 1]!.route}`
