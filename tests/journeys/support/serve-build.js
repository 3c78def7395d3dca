// Builds the app and serves it with the sandbox on a free port. It runs as a process of
// its own, because Vite takes NODE_ENV from the process.
import { join } from 'node:path'
import { build, preview } from 'vite'

const [folder] = process.argv.slice(2)
const outDir = join(folder, 'app')
// A mode of its own, so that `.env.production.local` can't lead the journeys to a real back end.
const common = { mode: 'journeys', logLevel: 'error' }

const exposedModules = {
  name: 'exposed-modules',
  buildStart() {
    const id = join(import.meta.dirname, 'exposed.ts')
    this.emitFile({ type: 'chunk', id, fileName: 'exposed.js' })
  },
}

await build({
  ...common,
  build: { outDir, rolldownOptions: { preserveEntrySignatures: 'allow-extension' } },
  plugins: [exposedModules],
})
await build({
  ...common,
  configFile: 'tests/journeys/stack-app/vite.config.ts',
  base: '/stack/',
  build: { outDir: join(outDir, 'stack') },
})

const server = await preview({ ...common, build: { outDir }, preview: { port: 0 } })
process.on('disconnect', () => process.exit())
process.send(server.resolvedUrls.local[0])
