import type { ComponentInternalInstance, VNode } from 'vue'

type VNodeWithOwner = VNode & { ctx: ComponentInternalInstance | null }

/**
 * Calls `func` with `this` bound to the component whose template contains this one. That isn't always
 * `$parent`, which is the popup for a list in a popup's slot.
 */
export const callForOwner = <Value, Result>(
  { vnode }: ComponentInternalInstance,
  func: (value: Value) => Result,
  value: Value,
): Result => func.call((vnode as VNodeWithOwner).ctx?.proxy, value)
