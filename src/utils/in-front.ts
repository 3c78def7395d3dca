import { pageOf, usePage } from '@/kit/pages/own-page'
import type { PageChild } from '@/kit/pages/own-page'
import { topPage } from '@/kit/pages/stack'

/** Check this after an `await` and before navigating: the user may have left the page meanwhile. */
export const isInFront = (component: PageChild) => pageOf(component) === topPage()

/** `isInFront` for `use…` functions, which have no `this`. */
export function useIsInFront() {
  const page = usePage()
  return () => page === topPage()
}
