import { dirname, relative, resolve, sep } from 'node:path'

/**
 * Who may import a file of a page package: "sp-user" for `sp-user/components`, "sp-user/circle"
 * for `sp-user/circle/components`, and "sp-user/circle/detail" for that page and its folder.
 */
function scopeOf(path, { source, packages }) {
  const segments = relative(source, path).split(sep)
  if (!packages.includes(segments[0])) return
  const top = segments.slice(0, 3).map((segment) => segment.split('.')[0])
  return (top.includes('components') ? top.slice(0, top.indexOf('components')) : top).join('/')
}

/** Shared code lies at the narrowest level that contains all its users. */
export default {
  meta: { schema: [{ type: 'object' }] },

  create({ options: [options], filename, report }) {
    const importer = scopeOf(filename, options)
    if (!importer) return {}

    function check(node) {
      const name = node.source?.value
      if (typeof name !== 'string' || !/^(@\/|\.)/.test(name)) return
      const path = name.startsWith('@/')
        ? resolve(options.source, name.slice(2))
        : resolve(dirname(filename), name)
      const scope = scopeOf(path, options)
      if (!scope || `${importer}/`.startsWith(`${scope}/`)) return
      const message = `Only ${scope} may import this. Move it to a components folder that both share.`
      report({ node, message })
    }
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    }
  },
}
