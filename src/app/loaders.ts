import type { PageLoader } from '@/kit/pages/route'

const folder = '/src'

/** A page is `<package>/<feature>/<name>.vue`. Its own components lie in the folder `<name>`. */
const files = Object.keys(
  import.meta.glob(['/src/pages/*/*.vue', '/src/sp-*/*/*.vue', '!/src/*/components/**']),
)

/** The list of every page's chunks grows with the app, so it stays out of the start chunk. */
async function load(file: string) {
  const { pageFiles } = await import('./page-files')
  return pageFiles[file]!()
}

export const loaders: Record<string, PageLoader> = Object.fromEntries(
  files.map((file) => [file.slice(folder.length, -'.vue'.length), () => load(file)]),
)
