import { join } from 'node:path'

interface Modules {
  getModuleInfo(id: string): { importedIds: readonly string[] } | null
}

const start = join(import.meta.dirname, '../src/app/main.ts')

let needed: Set<string> | undefined

function collect(modules: Modules) {
  const found = new Set([start])
  for (const id of found) {
    for (const imported of modules.getModuleInfo(id)?.importedIds ?? []) found.add(imported)
  }
  return found
}

/**
 * All that the first product card needs comes as one file: many small ones take longer and weigh
 * more. `main.ts` itself stays out, or the agreement page, which shares this code, would launch the app.
 */
export function startChunk(id: string, modules: Modules): string | null {
  needed ??= collect(modules)
  return id !== start && needed.has(id) ? 'start' : null
}
