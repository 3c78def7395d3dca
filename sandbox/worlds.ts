import { AsyncLocalStorage } from 'node:async_hooks'
import { join } from 'node:path'
import type { Connect } from 'vite'
import { keepWorld } from './world.ts'
import type { Visit } from './world.ts'

/** A request with this header works on a separate world of that name, so tests can run in parallel. */
export const worldHeader = 'x-sandbox-world'

/** `visit` opens the world that the middleware `selectWorld` has chosen for the current request. */
export function keepWorlds(folder: string) {
  const mainWorld = keepWorld(folder)
  const namedWorlds = new Map<string, Visit>()
  const selected = new AsyncLocalStorage<Visit>()

  function worldNamed(name: string) {
    if (!/^[\w-]+$/.test(name)) return mainWorld
    if (!namedWorlds.has(name)) namedWorlds.set(name, keepWorld(join(folder, 'worlds', name)))
    return namedWorlds.get(name)!
  }

  const selectWorld: Connect.NextHandleFunction = ({ headers }, _response, next) =>
    selected.run(worldNamed(String(headers[worldHeader] ?? '')), next)

  const visit: Visit = (act) => (selected.getStore() ?? mainWorld)(act)

  return { selectWorld, visit }
}
