import { expect, it } from 'vitest'
import { routes } from '@/app/records/routes'
import { read, sourceFiles } from './sources'

/** A route at the start of a string or after `#`. One that goes on with `${…}` can't be checked. */
const routeLiteral = /(?<=['"`#])\/?((?:pages|sp-\w+)\/[\w/-]*\w)(?=['"`?]|\$\{)/g

/** The interceptors redirect these old routes. */
const redirected = /^(pages\/address\/list$|sp-user\/health)/

/** Log records name a tab of the entry page as if it were a page. */
const loggedTab = /^pages\/index\/(interactive-center|cart|user)$/

const known = new Set(routes.map(({ path }) => path.slice(1)))

const unknownRoutes = (code: string) =>
  [...code.matchAll(routeLiteral)]
    .map(([, route]) => route!)
    .filter((route) => !known.has(route) && !redirected.test(route) && !loggedTab.test(route))

it.each([
  "$push('/pages/order/lsit')",
  '$push(`/pages/order/lsit?state=${state}`)',
  '$push(`/pages/order/lsit${query}`)',
  "miniPath: 'pages/order/lsit'",
  '<a href="/#/pages/order/lsit">',
])('finds the misspelt route in %s', (code) => {
  expect(unknownRoutes(code)).toEqual(['pages/order/lsit'])
})

it('finds every route that the code names in the route table', () => {
  const unknown = ['src', 'sandbox', 'static']
    .flatMap((folder) => sourceFiles(folder, /\.(ts|vue)$/))
    .flatMap((file) => unknownRoutes(read(file)).map((route) => `${file}: ${route}`))
  expect(unknown).toEqual([])
})
