import { AsyncLocalStorage } from 'node:async_hooks'
import { join } from 'node:path'
import type { Connect } from 'vite'
import { createWorldStore } from './world.ts'
import type { WithWorld } from './world.ts'

/** A request with this header works on a separate world of that name, so tests can run in parallel. */
export const worldHeader = 'x-sandbox-world'

/** `withWorld` opens the world that the middleware `selectWorld` has chosen for the current request. */
export function createWorldStores(folder: string) {
  const mainWorld = createWorldStore(folder)
  const namedWorlds = new Map<string, WithWorld>()
  const selected = new AsyncLocalStorage<WithWorld>()

  function worldNamed(name: string) {
    if (!/^[\w-]+$/.test(name)) return mainWorld
    if (!namedWorlds.has(name))
      namedWorlds.set(name, createWorldStore(join(folder, 'worlds', name)))
    return namedWorlds.get(name)!
  }

  const selectWorld: Connect.NextHandleFunction = ({ headers }, _response, next) =>
    selected.run(worldNamed(String(headers[worldHeader] ?? '')), next)

  const withWorld: WithWorld = (act) => (selected.getStore() ?? mainWorld)(act)

  return { selectWorld, withWorld }
}
