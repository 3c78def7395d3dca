import { readAddressBar } from './address'
import { lastStep } from './motion'
import { back, onStackChange, openStack, pages, push, topPage } from './stack'

/**
 * The browser keeps an entry for each open page, and for each thing that lies open over the top one,
 * so that its back key is the phone's back key. An entry remembers the whole stack: a reload, also
 * one that the browser decides on, loses no page.
 */
interface Entry {
  position: number
  pages: string[]
}

/** The entry that the browser shows, counted from our first. */
let position = 1
let travelling = false
let scheduled = false

const wanted = () => pages.length + topPage()!.closers.length

export function startHistory() {
  const entry = history.state as Entry | null
  position = entry?.position ?? 1
  openStack(entry?.pages ?? [readAddressBar(location.hash)])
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
  if (position > wanted()) return travel()
  while (position < wanted()) {
    position++
    history.pushState(currentEntry(), '', address())
  }
  history.replaceState(currentEntry(), '', address())
}

/** A web page inside the app leaves entries among ours, which a step of the history would count. */
function travel() {
  travelling = true
  const steps = wanted() - position
  const { navigation } = window
  const target = navigation?.entries()[navigation.currentEntry!.index + steps]
  if (target) navigation.traverseTo(target.key)
  else history.go(steps)
}

function arrive(event: PopStateEvent) {
  const entry = event.state as Entry | null
  if (!entry) return openTyped()
  position = entry.position
  if (travelling) {
    travelling = false
    return follow()
  }
  const steps = wanted() - position
  if (steps > 0) back(steps, 'system')
  if (position < wanted()) travel()
  else follow()
  if (event.hasUAVisualTransition) lastStep.kind = 'replace' // the browser has moved the page
}

/** Somebody wrote another address behind the "#"; the browser has made an entry for it. */
function openTyped() {
  position++
  void push(readAddressBar(location.hash))
  follow()
}

const currentEntry = (): Entry => ({
  position,
  pages: pages.slice(0, position).map((page) => page.fullPath),
})

/** Queries carry names, phones and addresses: the address bar shows only the route. */
const address = () => `#/${pages[Math.min(position, pages.length) - 1]!.route}`
