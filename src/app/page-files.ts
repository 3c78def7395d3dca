/** Keep the patterns the same as in loaders.ts: the bundler needs them written out in both. */
export const pageFiles = import.meta.glob<{ default: object }>([
  '/src/pages/*/*.vue',
  '/src/sp-*/*/*.vue',
  '!/src/*/components/**',
])
