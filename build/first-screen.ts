/*
 * Measures the entry page after a build is written. Starting from the chunks whose facade module
 * is one of `startFiles`, `add` collects their static imports and style sheets, and the sum of the
 * gzipped sizes is logged beside the aim. Chunks loaded by dynamic import don't count.
 */
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import type { Plugin } from 'vite'

const startFiles = ['index.html', 'src/pages/index/index.vue'].map((file) =>
  join(import.meta.dirname, '..', file),
)
const aim = 70

/** Tells after a build how much a phone has to fetch before it shows the entry page. */
export function firstScreen(): Plugin {
  return {
    name: 'first-screen',
    apply: 'build',
    writeBundle(_options, bundle) {
      const files = new Set<string>()

      function add(name: string) {
        const file = bundle[name]
        // The check of `files` also ends import cycles, and a name outside the bundle is skipped.
        if (!file || files.has(name)) return
        files.add(name)
        if (file.type === 'asset') return
        for (const needed of [...file.imports, ...(file.viteMetadata?.importedCss ?? [])]) {
          add(needed)
        }
      }
      for (const file of Object.values(bundle)) {
        const starts = file.type === 'chunk' && startFiles.includes(file.facadeModuleId ?? '')
        if (starts) add(file.fileName)
      }

      const bytes = [...files].reduce((sum, name) => {
        const file = bundle[name]!
        return sum + gzipSync(file.type === 'chunk' ? file.code : file.source).length
      }, 0)
      const size = (bytes / 1000).toFixed(1)
      console.log(`\nThe first screen takes ${size} kB of script and style, gzipped (aim: ${aim}).`)
    },
  }
}
