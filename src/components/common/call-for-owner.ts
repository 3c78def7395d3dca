import type { ComponentInternalInstance, VNode } from 'vue'

type PlacedNode = VNode & { ctx: ComponentInternalInstance | null }

/**
 * Calls a function in the context of the component whose template holds this one. The parent may be
 * another one, such as a popup around both.
 */
export const callForOwner = <Value, Answer>(
  { vnode }: ComponentInternalInstance,
  func: (value: Value) => Answer,
  value: Value,
): Answer => func.call((vnode as PlacedNode).ctx?.proxy, value)
