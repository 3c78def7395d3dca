/*
 * Lets a component name its bus handlers in an events option. A global mixin finds the option
 * before the component is created and ties the listeners to its mounting and unmounting, so that
 * none outlives it.
 */
import { callWithAsyncErrorHandling, ErrorCodes, onBeforeUnmount, onMounted } from 'vue'
import type { App, ComponentPublicInstance } from 'vue'
import { bus } from '@/kit/bus'
import type { BusEvent } from '@/kit/bus'

type EventHandlers = { [Event in BusEvent]?: string }

declare module 'vue' {
  interface ComponentCustomOptions {
    /** Bus events, each with the name of the method that handles it while the component is mounted. */
    events?: EventHandlers
  }
}

export function installEvents(app: App) {
  app.mixin({
    beforeCreate(this: ComponentPublicInstance) {
      if (this.$options.events) subscribe(this, this.$options.events)
    },
  })
}

function subscribe(component: ComponentPublicInstance, events: EventHandlers) {
  // Built once and kept, because bus.off has to get the same function as bus.on.
  const listeners = Object.entries(events).map(([event, method]) => {
    const listener = (...values: unknown[]) => {
      // Looked up at each event, since the methods don't exist yet when beforeCreate subscribes.
      const handler = (component as unknown as Record<string, () => unknown>)[method]!
      callWithAsyncErrorHandling(handler, component.$, ErrorCodes.COMPONENT_EVENT_HANDLER, values)
    }
    return [event as BusEvent, listener] as const
  })
  onMounted(() => listeners.forEach(([event, listener]) => bus.on(event, listener)), component.$)
  onBeforeUnmount(
    () => listeners.forEach(([event, listener]) => bus.off(event, listener)),
    component.$,
  )
}
