/*
 * Reports the weight of the start of the app after a build. It begins with the chunks that contain
 * `app/main.ts`, follows their static imports and style sheets, and logs the gzipped sum.
 */
import { gzipSync } from 'node:zlib'
import type { Plugin } from 'vite'

/** In kB, gzipped. */
const aim = 100

/** Prints how much code the first product card needs: the entry with all its static imports. */
export function startSize(): Plugin {
  return {
    name: 'start-size',
    apply: 'build',
    writeBundle(_options, bundle) {
      const entries = Object.values(bundle).filter(
        (file) => file.type === 'chunk' && file.moduleIds.some((id) => id.endsWith('/app/main.ts')),
      )
      const names = new Set(entries.map(({ fileName }) => fileName))
      let bytes = 0
      // A Set also yields names added while it is iterated, so this loop reaches indirect imports,
      // and a shared file counts once.
      for (const name of names) {
        const file = bundle[name]!
        bytes += gzipSync(file.type === 'chunk' ? file.code : file.source).length
        if (file.type !== 'chunk') continue
        for (const needed of [...file.imports, ...file.viteMetadata!.importedCss]) names.add(needed)
      }

      const size = (bytes / 1000).toFixed(1)
      this.environment.logger.info(
        `\nThe first product card needs ${size} kB of script and style in ${names.size} files, gzipped (aim: ${aim}).`,
      )
    },
  }
}
