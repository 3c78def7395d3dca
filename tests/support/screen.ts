import { vi } from 'vitest'
import { topPage } from '@/kit/pages/stack'
import { settle } from './time'

/** Where to look; without it, on the top page and in whatever lies over it. */
type Within = ParentNode | null | undefined

const tappable = 'button, a, label, [role=button], [role=tab], [role=checkbox], [role=switch]'

/** Pages that are covered, and pages and popups that are still animating out. */
function isGone(found: Element) {
  const frame = found.closest('.page-frame')
  if (frame && frame !== topFrame()) return true
  return Boolean(found.closest('[class*="-leave-active"]'))
}

export const topFrame = () => topPage()?.view?.$el.parentElement?.closest('.page-frame') as Element

export function elements<Kind extends Element = HTMLElement>(selector: string, within?: Within) {
  const found = [...(within ?? document).querySelectorAll<Kind>(selector)]
  return within ? found : found.filter((one) => !isGone(one))
}

/** The first match; throws when there is none. */
export function element<Kind extends Element = HTMLElement>(selector: string, within?: Within) {
  const [found] = elements<Kind>(selector, within)
  if (!found) throw new Error(`Nothing matches ${selector}`)
  return found
}

const textOf = (node: Element) => node.textContent.trim()
const nameOf = (node: Element) => node.getAttribute('aria-label') ?? textOf(node)

export const texts = (selector: string, within?: Within) => elements(selector, within).map(textOf)

/** The text of the first match, if there is one; without a selector, that of the top page. */
export const text = (selector = '.page-scroller', within?: Within) => texts(selector, within)[0]

/** The labels or texts of all buttons. */
export const buttons = (within?: Within) => elements('button', within).map(nameOf)

const fits = (name: string | null, wanted: string | RegExp) =>
  name !== null && (typeof wanted === 'string' ? name === wanted : wanted.test(name))

/** The last button with this label or text, as a popup's follow the page's; else any such element. */
export function button(name: string | RegExp, within?: Within) {
  const named = (one: Element) => fits(nameOf(one), name) || fits(textOf(one), name)
  return elements(tappable, within).findLast(named) ?? elements('*', within).findLast(named)
}

export async function tap(target: string | RegExp | Element | null | undefined, within?: Within) {
  const found =
    typeof target === 'string' || target instanceof RegExp ? button(target, within) : target
  if (!found)
    throw new Error(`Cannot tap ${target}; the buttons are: ${buttons(within).join(', ')}`)
  // Vue drops a bubbling event from the millisecond in which its listener was added.
  if (vi.isFakeTimers()) vi.setSystemTime(Date.now() + 1)
  else await settle(2)
  ;(found as HTMLElement).click()
  await settle()
}

/** The last input or text area with this label or placeholder. */
export function field(name: string, within?: Within) {
  const found = elements<HTMLInputElement>('input, textarea', within).findLast((one) =>
    ['aria-label', 'placeholder'].some((attribute) => one.getAttribute(attribute) === name),
  )
  if (!found) throw new Error(`There is no field ${name}`)
  return found
}

/** Types into fields by label or placeholder, or into one field that the test has found. */
export function fill(values: Record<string, string>, within?: Within): Promise<void>
export function fill(input: Element, value: string): Promise<void>
export async function fill(target: Element | Record<string, string>, second?: string | Within) {
  if (target instanceof Element) return type(target as HTMLInputElement, second as string)
  for (const [name, value] of Object.entries(target)) {
    await type(field(name, second as Within), value)
  }
}

function type(input: HTMLInputElement, value: string) {
  input.focus()
  input.value = value
  input.dispatchEvent(new Event('input', { bubbles: true }))
  return settle()
}
