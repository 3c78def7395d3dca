/** Signs that would cut a query or a link; inside JSON text they can be written another way. */
const unsafeInJson = /[&#%+=?]/g

const escapeInJson = (sign: string) => `\\u00${sign.charCodeAt(0).toString(16)}`

const writeValue = (value: unknown) =>
  typeof value === 'object'
    ? JSON.stringify(value).replace(unsafeInJson, escapeInJson)
    : String(value)

const isAbsent = (value: unknown) => value === undefined || Number.isNaN(value)

/** The fields of a record as they stand in a query. */
export const queryPairs = (record: object): [string, string][] =>
  Object.entries(record)
    .filter(([, value]) => !isAbsent(value))
    .map(([key, value]) => [key, writeValue(value)])

const joinPairs = (pairs: [string, string][]) => pairs.map((pair) => pair.join('=')).join('&')

/** Plain texts stand as they are: a free text or an address is escaped by whoever passes it. */
export function $formatQuery(record?: object | null, bare = false): string {
  if (!record) return ''
  return (bare ? '' : '?') + joinPairs(queryPairs(record))
}

const unsafeInRequest = /[&#+]|%(?![0-9a-f]{2})/gi

/** The same for a request, where no value may reach beyond its own field. */
export function requestQuery(record?: object): string {
  if (!record) return ''
  const pairs = queryPairs(record).map(([key, value]): [string, string] => [
    key,
    value.replace(unsafeInRequest, encodeURIComponent),
  ])
  return `?${joinPairs(pairs)}`
}

/** The body of a form: a nested field as key[field], an item of a list as key[0]. */
export function formBody(record: object): string {
  return formPairs(record)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&')
}

function formPairs(record: object, parent = ''): [string, string][] {
  return Object.entries(record).flatMap(([field, value]): [string, string][] => {
    const key = parent ? `${parent}[${field}]` : field
    if (isAbsent(value)) return []
    if (value && typeof value === 'object') return formPairs(value, key)
    return [[key, value === null ? '' : String(value)]]
  })
}
