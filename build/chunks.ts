import { join } from 'node:path'

interface Modules {
  getModuleInfo(id: string): { importedIds: readonly string[] } | null
}

const source = (path: string) => join(import.meta.dirname, '../src', path)

const main = source('app/main.ts')

/** What the app fetches by itself once the first goods are shown, by chunk. */
const prefetched = {
  feed: [
    'components/home/blocks.ts',
    'components/home/floor-list.vue',
    'pages/index/index/home/waiting-popup.vue',
    'utils/jump/targets.ts',
    'utils/launch-check.ts',
  ].map(source),
  product: ['pages/product/detail.vue'].map(source),
  tabs: [
    'pages/index/index/interactive-center.vue',
    'pages/index/index/cart.vue',
    'pages/index/index/user.vue',
  ].map(source),
}

/** Code that pages of any subject use. */
const general = /\/src\/(kit|framework|constants|utils|service|qov-ui|components\/common)\//

function withImports(roots: string[], modules: Modules) {
  const found = new Set(roots)
  for (const id of found) {
    const info = modules.getModuleInfo(id)
    if (!info) throw new Error(`The chunk table names ${id}, which the app doesn't import.`)
    for (const imported of info.importedIds) found.add(imported)
  }
  return [...found]
}

/** A module goes to the first chunk that needs it, so a chunk imports only from earlier ones. */
function assignChunks(modules: Modules) {
  const early = withImports(Object.values(prefetched).flat(), modules)
  const roots = { start: [main], common: early.filter((id) => general.test(id)), ...prefetched }
  const chunks = new Map<string, string>()
  for (const [name, files] of Object.entries(roots)) {
    for (const id of withImports(files, modules)) if (!chunks.has(id)) chunks.set(id, name)
  }
  // Otherwise the agreement page, which shares the start chunk, would launch the app.
  chunks.delete(main)
  return chunks
}

/**
 * Puts the code of the first screens into a few files. Left alone, the bundler makes over a hundred
 * tiny ones of it, and a tap on a product has to wait for them all.
 */
export function chunkNamer() {
  let chunks: Map<string, string> | undefined
  return (id: string, modules: Modules) => (chunks ??= assignChunks(modules)).get(id) ?? null
}
