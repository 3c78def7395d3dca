import type { PageLoader } from '@/kit/pages/route'

const folder = '/src'

/** A page is `<package>/<feature>/<name>.vue`. Its own components lie in the folder `<name>`. */
const files = import.meta.glob<{ default: object }>([
  '/src/pages/*/*.vue',
  '/src/sp-*/*/*.vue',
  '!/src/*/components/**',
])

export const loaders: Record<string, PageLoader> = Object.fromEntries(
  Object.entries(files).map(([file, load]) => [file.slice(folder.length, -'.vue'.length), load]),
)
