import { getCurrentInstance } from 'vue'
import type { ComponentPublicInstance } from 'vue'
import { Page } from './page'

/** The part of a component that `pageOf` needs; fits any component, whatever it emits. */
export type PageChild = Pick<ComponentPublicInstance, '$props' | '$parent'>

/** The page that contains a component. Available from the component's creation on. */
export function pageOf(component?: PageChild | null): Page | undefined {
  if (!component) return
  const { page } = component.$props as { page?: unknown }
  return page instanceof Page ? page : pageOf(component.$parent)
}

/** `pageOf` for `setup` and `use…` functions. */
export const usePage = () => pageOf(getCurrentInstance()?.proxy)
