import { fileURLToPath } from 'node:url'
import { runnerImport } from 'vite'
import type { Plugin } from 'vite'

const source = fileURLToPath(new URL('../src/app/records/index.ts', import.meta.url))

/** Writes app.json. The records are imported late: a static import would restart the dev server for each new route. */
export function records(): Plugin {
  return {
    name: 'records',
    async generateBundle() {
      const { module } = await runnerImport<{ records: object }>(source)
      this.emitFile({
        type: 'asset',
        fileName: 'app.json',
        source: JSON.stringify(module.records, null, 2),
      })
    },
  }
}
