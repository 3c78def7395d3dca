import { getCurrentInstance } from 'vue'
import type { ComponentPublicInstance } from 'vue'
import { Page } from './page'

/** As much of a component as is needed to find its page, whatever it emits. */
export type PageChild = Pick<ComponentPublicInstance, '$props' | '$parent'>

/** The page that contains a component. Known from the component's creation on. */
export function pageOf(component?: PageChild | null): Page | undefined {
  if (!component) return
  const { page } = component.$props as { page?: unknown }
  return page instanceof Page ? page : pageOf(component.$parent)
}

/** `pageOf` for `setup` and `use…` functions. */
export const usePage = () => pageOf(getCurrentInstance()?.proxy)
