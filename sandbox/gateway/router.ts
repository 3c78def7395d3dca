import { uniqueMap } from '../unique-map.ts'
import type { Call, Endpoints } from './call.ts'

export type Handler = (call: Call<unknown>) => unknown

interface Match {
  handler: Handler
  /** The values of the route's `:name` segments. */
  params: Record<string, string>
}

const parameter = /\/:(\w+)/g

/** Returns a lookup for "METHOD /path". A literal route wins over one with parameters. */
export function createRouter(groups: Endpoints[]): (route: string) => Match | undefined {
  const entries = groups.flatMap((group) => Object.entries(group)) as [string, Handler][]
  // Parameter names are left out of the key: routes that differ only in them are duplicates.
  const routes = uniqueMap(
    'route',
    entries.map(([route, handler]) => [route.replace(parameter, '/:'), { route, handler }]),
  )
  const patterns = [...routes.values()]
    .filter(({ route }) => route.includes('/:'))
    .map(({ route, handler }) => ({
      handler,
      pattern: new RegExp(`^${route.replace(parameter, '/(?<$1>[^/]+)')}$`),
    }))

  return (route) => {
    const literal = routes.get(route)
    if (literal) return { handler: literal.handler, params: {} }
    for (const { handler, pattern } of patterns) {
      const values = pattern.exec(route)?.groups
      if (values) return { handler, params: decodeValues(values) }
    }
  }
}

const decodeValues = (values: Record<string, string>) =>
  Object.fromEntries(Object.entries(values).map(([name, text]) => [name, decodeURIComponent(text)]))
