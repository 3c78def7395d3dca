import { nextTick, shallowReactive } from 'vue'
import type { Component } from 'vue'

/**
 * Shows a popup component. Resolves with the value of its `choose` event, or with nothing when it is
 * closed otherwise.
 */
export type OpenDialog = <Choice = never, Props = object>(
  component: new () => { $props: Props },
  props?: NoInfer<Props>,
) => Promise<Choice | undefined>

interface Dialog {
  id: number
  component: Component
  props: object
  isOpen: boolean
}

/** Every call gets a popup of its own, so two flows never share a record. */
export function useDialogs() {
  const list = shallowReactive<Dialog[]>([])
  let lastId = 0

  const open = (component: Component, props?: object) =>
    new Promise((resolve) => {
      const listeners = {
        onChoose(choice: unknown) {
          dialog.isOpen = false
          resolve(choice)
        },
        onInput() {
          dialog.isOpen = false
          void nextTick(() => resolve(undefined)) // a popup may close just before it emits its choice
        },
        onClosed: () => list.splice(list.indexOf(dialog), 1),
      }
      const dialog: Dialog = shallowReactive({
        id: ++lastId,
        component,
        props: { ...props, ...listeners },
        isOpen: true,
      })
      list.push(dialog)
    })

  return { list, open: open as OpenDialog }
}
