/** Characters that would break a query or link. In JSON they can be written as Unicode escapes. */
const unsafeInJson = /[&#%+=?]/g

const escapeInJson = (character: string) => `\\u00${character.charCodeAt(0).toString(16)}`

const writeValue = (value: unknown) =>
  typeof value === 'object'
    ? JSON.stringify(value).replace(unsafeInJson, escapeInJson)
    : String(value)

const isAbsent = (value: unknown) => value === undefined || Number.isNaN(value)

/** A record's fields as key-value pairs of a query. */
export const queryPairs = (record: object): [string, string][] =>
  Object.entries(record)
    .filter(([, value]) => !isAbsent(value))
    .map(([key, value]) => [key, writeValue(value)])

const joinPairs = (pairs: [string, string][]) => pairs.map((pair) => pair.join('=')).join('&')

/** Strings are not escaped: the caller must percent-encode free text and URLs. */
export function $formatQuery(record?: object | null, bare = false): string {
  if (!record) return ''
  return (bare ? '' : '?') + joinPairs(queryPairs(record))
}

const unsafeInRequest = /[%&#+]/g

/** The query of a request, escaped so that every value arrives as it was given. */
export function requestQuery(record?: object): string {
  if (!record) return ''
  const pairs = queryPairs(record).map(([key, value]): [string, string] => [
    key,
    value.replace(unsafeInRequest, encodeURIComponent),
  ])
  return `?${joinPairs(pairs)}`
}

/** A form-encoded body: nested fields as key[field], array items as key[0]. */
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
