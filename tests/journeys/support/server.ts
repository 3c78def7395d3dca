import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { build, preview } from 'vite'
import type { InlineConfig } from 'vite'

const exposed = join(import.meta.dirname, 'exposed.ts')
const common: InlineConfig = { mode: 'development', logLevel: 'error' }

const buildApp = (outDir: string) =>
  build({
    ...common,
    build: {
      outDir,
      minify: false,
      rolldownOptions: { preserveEntrySignatures: 'allow-extension' },
    },
    plugins: [
      {
        name: 'exposed-modules',
        buildStart() {
          this.emitFile({ type: 'chunk', id: exposed, fileName: 'exposed.js' })
        },
      },
    ],
  })

const buildStackApp = (outDir: string) =>
  build({
    ...common,
    configFile: 'tests/journeys/stack-app/vite.config.ts',
    base: '/stack/',
    build: { outDir, minify: false },
  })

/**
 * Builds the app and serves it with the sandbox on a free port. A bundle opens much faster than the
 * dev server's modules, and only a development build has Vue's warnings.
 */
export default async function startServer() {
  const folder = await mkdtemp(join(tmpdir(), 'qov-journeys-'))
  const outDir = join(folder, 'app')
  process.env.NODE_ENV = 'development'
  process.env.SANDBOX_DIR = join(folder, 'sandbox')

  await Promise.all([buildApp(outDir), buildStackApp(join(outDir, 'stack'))])
  const port = Number(process.env.JOURNEYS_PORT) || 0
  const server = await preview({ ...common, build: { outDir }, preview: { port } })
  process.env.JOURNEYS_URL = server.resolvedUrls!.local[0]

  return async () => {
    await server.close()
    await rm(folder, { recursive: true, force: true })
  }
}
