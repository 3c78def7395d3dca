import { afterPaint, sleep } from '../timers'
import { readAddressBar } from './address'
import { lastStep } from './transition'
import { back, onStackChange, openStack, pages, push, rewrite, topPage } from './stack'

/**
 * The browser history holds one entry per open page and one per popup of the top page, so the
 * browser's back button acts as the phone's back key. Each entry stores the whole stack, so that a
 * reload loses no page.
 */
interface Entry {
  position: number
  pages: string[]
}

/** `history.go` fails silently, for example when the browser has dropped the oldest entries. */
const traversalTimeout = 1000

/** A hidden tab paints no frame, and must get its entries all the same. */
const longestPaint = 300

/** The current history entry, counted from the app's first. */
let position = 1
let traversing = false
let traversalTimer: ReturnType<typeof setTimeout> | undefined
let scheduled = false

/**
 * Until the next tap after a back key that has closed nothing. Chromium takes entries that are added
 * in between for a trap, and its next back key leaves the app. So the question that a page asks in
 * answer to the back key gets no entry; the page's own one brings it the next press.
 */
let hasRefused = false

const targetPosition = () => pages.length + topPage()!.closers.length

const typedAddress = () => rewrite('addressBar', readAddressBar(location.hash))

export function startHistory() {
  const entry = history.state as Entry | null
  position = entry?.position ?? 1
  openStack(entry?.pages ?? [typedAddress()])
  syncHistory()
  onStackChange(scheduleSync)
  addEventListener('popstate', onPopState)
  addEventListener('beforeunload', keepPages)
  addEventListener('click', () => (hasRefused = false), { capture: true })
}

/** Writing to the history is slow, so the change that the user waits for is painted first. */
async function scheduleSync() {
  if (scheduled) return
  scheduled = true
  await Promise.race([afterPaint(), sleep(longestPaint)])
  if (!scheduled) return
  scheduled = false
  syncHistory()
}

/** A reload before that paint must find all pages, but can be given neither entry nor address. */
function keepPages() {
  if (!scheduled) return
  scheduled = false
  history.replaceState({ position, pages: pages.map(({ fullPath }) => fullPath) }, '')
}

function syncHistory() {
  if (traversing) return
  if (position > targetPosition()) return traverse(targetPosition() - position)
  if (!isEntryCurrent()) history.replaceState(currentEntry(), '', address())
  while (position < (hasRefused ? pages.length : targetPosition())) {
    position++
    history.pushState(currentEntry(), '', address())
  }
}

/** Most steps leave nothing to correct. */
const isEntryCurrent = () =>
  location.hash === address() && JSON.stringify(history.state) === JSON.stringify(currentEntry())

/** Prefers the Navigation API: `history.go` also counts the entries that iframes have added. */
function traverse(steps: number) {
  traversing = true
  const { navigation } = window
  const target = navigation?.entries()[navigation.currentEntry!.index + steps]
  if (target) navigation.traverseTo(target.key).committed?.catch(abandonTraversal)
  else {
    history.go(steps)
    traversalTimer = setTimeout(abandonTraversal, traversalTimeout)
  }
}

/** The browser has stayed where it was, so its current entry takes the place of the wanted one. */
function abandonTraversal() {
  if (!traversing) return
  traversing = false
  position = Math.min(position, targetPosition())
  syncHistory()
}

function onPopState(event: PopStateEvent) {
  const entry = event.state as Entry | null
  if (!entry) return openTypedAddress()
  clearTimeout(traversalTimer)
  const steps = position - entry.position
  position = entry.position
  if (traversing) {
    traversing = false
    return syncHistory()
  }
  if (steps > 0) back(steps, 'system')
  // What has stayed open keeps the entries that the browser has just left.
  const stepsForward = Math.min(steps, targetPosition() - position)
  hasRefused = stepsForward > 0
  if (hasRefused) traverse(stepsForward)
  else syncHistory()
  if (event.hasUAVisualTransition) lastStep.kind = 'replace' // already animated
}

/** The user has edited the hash, and the browser has already added an entry for it. */
function openTypedAddress() {
  position++
  void push(typedAddress())
  syncHistory()
}

const currentEntry = (): Entry => ({
  position,
  pages: pages.slice(0, position).map((page) => page.fullPath),
})

/** Queries carry names, phones and addresses: the address bar shows only the route. */
const address = () => `#/${pages[Math.min(position, pages.length) - 1]!.route}`
