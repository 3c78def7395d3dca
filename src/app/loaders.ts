import type { PageLoader } from '@/kit/pages/route'

const folder = '/src'

/** A page is a file three levels deep; what only it uses lies deeper still. */
const files = import.meta.glob<{ default: object }>(['/src/pages/*/*.vue', '/src/sp-*/*/*.vue'])

export const loaders: Record<string, PageLoader> = Object.fromEntries(
  Object.entries(files).map(([file, load]) => [file.slice(folder.length, -'.vue'.length), load]),
)
