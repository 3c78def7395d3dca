type Listener = (...values: never[]) => void

const listeners = new Map<string, Listener[]>()

export const bus = {
  on(event: string, listener: Listener) {
    listeners.set(event, [...(listeners.get(event) ?? []), listener])
  },

  off(event: string, listener: Listener) {
    const rest = (listeners.get(event) ?? []).filter((known) => known !== listener)
    if (rest.length) listeners.set(event, rest)
    else listeners.delete(event)
  },

  emit(event: string, ...values: unknown[]) {
    for (const listener of listeners.get(event) ?? []) listener(...(values as never[]))
  },
}
