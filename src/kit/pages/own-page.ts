import type { ComponentPublicInstance } from 'vue'
import { Page } from './page'

/** As much of a component as is needed to find its page, whatever it emits. */
export type Standing = Pick<ComponentPublicInstance, '$props' | '$parent'>

/** The page in which a component stands, from its creation on. */
export function pageOf(component?: Standing | null): Page | undefined {
  if (!component) return
  const { page } = component.$props as { page?: unknown }
  return page instanceof Page ? page : pageOf(component.$parent)
}
