/**
 * Every event's name with its arguments. A feature adds its own events next to its code:
 * `declare module '@/kit/bus' { interface BusEvents { remind: [goodsId: number] } }`
 */
export interface BusEvents {}

export type BusEvent = keyof BusEvents

type Listener<Event extends BusEvent> = (...values: BusEvents[Event]) => unknown

const listeners = new Map<BusEvent, unknown[]>()

const listenersOf = <Event extends BusEvent>(event: Event) =>
  (listeners.get(event) ?? []) as Listener<Event>[]

export const bus = {
  on<Event extends BusEvent>(event: Event, listener: Listener<Event>) {
    listeners.set(event, [...listenersOf(event), listener])
  },

  off<Event extends BusEvent>(event: Event, listener: Listener<Event>) {
    const rest = listenersOf(event).filter((known) => known !== listener)
    listeners.set(event, rest)
  },

  emit<Event extends BusEvent>(event: Event, ...values: BusEvents[Event]) {
    for (const listener of listenersOf(event)) listener(...values)
  },
}
