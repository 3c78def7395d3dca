/*
 * Holds the Vue components to two rules about the class of their root element. Every component
 * below `src` is parsed once, when this module loads, into its root classes and the classes its
 * styles define. Both tests then read that list and collect the offenders, so that a failure names
 * all of them at once.
 */
import { basename, dirname, join } from 'node:path'
import { expect, it } from 'vitest'
import { parse } from 'vue/compiler-sfc'
import { read, sourceFiles } from './sources'

type Template = NonNullable<ReturnType<typeof parse>['descriptor']['template']>
type TemplateNode = NonNullable<Template['ast']>['children'][number]

/**
 * These tags carry no styled element of their own, so the search goes on in their children.
 */
const wrappers = /^(template|transition|teleport)$/i

/** The first static class of each root element. */
function rootClasses(nodes: TemplateNode[]): string[] {
  return nodes.flatMap((node) => {
    if (!('tag' in node)) return []
    if (wrappers.test(node.tag)) return rootClasses(node.children)
    // A bound `:class` is a directive with the name `bind`, so this finds just the plain
    // attribute. Of `class="card is-open"` the next line keeps `card`.
    const classes = node.props.find(({ name }) => name === 'class')
    return classes && 'value' in classes ? [classes.value!.content.trim().split(/\s/)[0]!] : []
  })
}

/** The classes that selectors start with. Further right, a selector only adjusts a child. */
const definedClasses = (css: string) =>
  [...css.matchAll(/^\s*\.([\w-]+)[^;{}\n]*[{,]$/gm)].map(([, name]) => name!)

const components = sourceFiles('src', /\.vue$/).map((file) => {
  const { template, styles } = parse(read(file)).descriptor
  // A style block with `src` has its rules in another file, whose path is relative to the
  // component.
  const css = styles.map(({ src, content }) => (src ? read(join(dirname(file), src)) : content))
  const defined = definedClasses(css.join('\n'))
  // A root class that the component's own styles don't define is dropped, so neither test judges
  // it.
  const roots = rootClasses(template?.ast?.children ?? []).filter((name) => defined.includes(name))
  return { file, defined, roots }
})

it('defines a root class in one file only, because styles are global', () => {
  const clashes = components.flatMap(({ file, roots }) =>
    components
      .filter((other) => other.file !== file)
      .flatMap((other) =>
        roots
          .filter((name) => other.defined.includes(name))
          .map((name) => `.${name} of ${file} is also defined in ${other.file}`),
      ),
  )
  expect(clashes).toEqual([])
})

const kebabCase = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)

it("has the file's name in a root class", () => {
  const misnamed = components
    .filter(({ file, roots }) => {
      // The hyphens at both ends make whole words match: `skuCart.vue` gives `-sku-cart-`, which
      // is found in `-sku-cart-row-` but not in `-sku-carton-`.
      const words = `-${kebabCase(basename(file, '.vue'))}-`
      return roots.length && !roots.some((name) => `-${name}-`.includes(words))
    })
    .map(({ file, roots }) => `${file}: .${roots[0]}`)
  expect(misnamed).toEqual([])
})
