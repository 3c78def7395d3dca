import { dirname, resolve, sep } from 'node:path'

/** "pages/order/confirm" for that page's file and for everything in its folder. */
function pageOf(path, source, packages) {
  if (!path.startsWith(source + sep)) return
  const parts = path.slice(source.length + 1).split(sep)
  return packages.includes(parts[0]) && parts.length > 2
    ? parts
        .slice(0, 3)
        .join('/')
        .replace(/\.\w+$/, '')
    : undefined
}

/** What two pages share lives in a room below them, never with one of the two. */
export default {
  meta: { schema: [{ type: 'object' }] },

  create(context) {
    const { source, packages } = context.options[0]
    const here = pageOf(context.filename, source, packages)
    if (!here) return {}

    function check(node) {
      const name = node.source?.value
      if (typeof name !== 'string' || !/^(@\/|\.)/.test(name)) return
      const path = name.startsWith('@/')
        ? resolve(source, name.slice(2))
        : resolve(dirname(context.filename), name)
      const other = pageOf(path, source, packages)
      if (other && other !== here) {
        context.report({ node, message: `${here} may not use files of ${other}.` })
      }
    }
    return { ImportDeclaration: check, ExportNamedDeclaration: check, ImportExpression: check }
  },
}
