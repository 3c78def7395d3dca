import { hasChanged } from '@/kit/pages/taps'

/** Scrolls a strip sideways; `scrollIntoView` would also scroll the page. */
export function centreChild(strip: Element, index: number) {
  const child = strip.children[index] as HTMLElement | undefined
  if (!child) return
  strip.scrollLeft = child.offsetLeft - (strip.clientWidth - child.offsetWidth) / 2
  hasChanged(strip) // another child is under the finger now
}
