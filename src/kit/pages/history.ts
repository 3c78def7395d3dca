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

/** The current history entry, counted from the app's first. */
let position = 1
let traversing = false
let traversalTimer: ReturnType<typeof setTimeout> | undefined
let scheduled = false

const targetPosition = () => pages.length + topPage()!.closers.length

const typedAddress = () => rewrite('addressBar', readAddressBar(location.hash))

export function startHistory() {
  const entry = history.state as Entry | null
  position = entry?.position ?? 1
  openStack(entry?.pages ?? [typedAddress()])
  syncHistory()
  onStackChange(scheduleSync)
  addEventListener('popstate', onPopState)
}

/** Batches the stack changes of one tick into one history update. */
function scheduleSync() {
  if (scheduled) return
  scheduled = true
  queueMicrotask(() => {
    scheduled = false
    syncHistory()
  })
}

function syncHistory() {
  if (traversing) return
  if (position > targetPosition()) return traverse()
  while (position < targetPosition()) {
    position++
    history.pushState(currentEntry(), '', address())
  }
  if (!isEntryCurrent()) history.replaceState(currentEntry(), '', address())
}

/** Writing to the history is slow, and most steps leave nothing to correct. */
const isEntryCurrent = () =>
  location.hash === address() && JSON.stringify(history.state) === JSON.stringify(currentEntry())

/** Prefers the Navigation API: `history.go` also counts the entries that iframes have added. */
function traverse() {
  traversing = true
  const steps = targetPosition() - position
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
  position = entry.position
  if (traversing) {
    traversing = false
    return syncHistory()
  }
  const steps = targetPosition() - position
  if (steps > 0) back(steps, 'system')
  if (position < targetPosition()) traverse()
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
