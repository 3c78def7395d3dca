import { fileURLToPath } from 'node:url'
import { runnerImport } from 'vite'
import type { Plugin } from 'vite'

const source = fileURLToPath(new URL('../src/app/records/index.ts', import.meta.url))

/** The records are read only now: imported above, each new page would restart the dev server. */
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
