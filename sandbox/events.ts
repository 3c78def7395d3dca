import type { World } from './world.ts'

/** Lets other features react to something without its own feature importing them. */
export function worldEvent<Values extends unknown[] = []>() {
  const listeners: ((world: World, ...values: Values) => void)[] = []
  return {
    on: (listener: (world: World, ...values: Values) => void) => void listeners.push(listener),
    emit(world: World, ...values: Values) {
      for (const listener of listeners) listener(world, ...values)
    },
  }
}

/** Raised before each gateway request, for whatever happens by the clock: deadlines, draws. */
export const clockTick = worldEvent<[now: number]>()
