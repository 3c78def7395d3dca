import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

interface IconSet {
  icons: Record<string, { body: string } | undefined>
}

/** Elements are created several times faster than `innerHTML` is parsed. */
function renderPaths(body: string) {
  const path = /<path fill="currentColor" d="([^"]+)"\/>/g
  if (body.replace(path, '')) throw new Error(`An icon may consist of plain paths only: ${body}`)
  return body.replace(path, "h('path', { d: '$1' }),")
}

/** `import IconEye from 'icon:eye'` is a component with that one icon of the icon set. */
export function icons(): Plugin {
  const file = fileURLToPath(import.meta.resolve('@iconify-json/ph/icons.json'))
  const set = JSON.parse(readFileSync(file, 'utf8')) as IconSet

  return {
    name: 'icons',
    resolveId: (id) => (id.startsWith('icon:') ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith('\0icon:')) return
      const name = id.slice('\0icon:'.length)
      const body = set.icons[name]?.body
      if (!body) throw new Error(`There is no icon "${name}"`)
      return `import { h } from 'vue'
export default () => h('svg', { class: 'icon', viewBox: '0 0 256 256', 'aria-hidden': true }, [${renderPaths(body)}])`
    },
  }
}
