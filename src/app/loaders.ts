import type { PageLoader } from '@/kit/pages/route'
import { routes } from './records/routes'

/** The list of every page's chunks is long, so it stays out of the start chunk. */
async function load(path: string) {
  const { pageFiles } = await import('./page-files')
  return pageFiles[`/src${path}.vue`]!()
}

export const loaders: Record<string, PageLoader> = Object.fromEntries(
  routes.map(({ path }) => [path, () => load(path)]),
)
