/** A page is `<package>/<feature>/<name>.vue`. Its own components lie in the folder `<name>`. */
export const pageFiles = import.meta.glob<{ default: object }>([
  '/src/pages/*/*.vue',
  '/src/sp-*/*/*.vue',
  '!/src/*/components/**',
])
