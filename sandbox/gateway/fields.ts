/*
 * Merges a request's query and body into one set of fields, where the body wins if both hold a
 * name.
 */
import type { Request } from '../http.ts'

type Fields = Record<string, unknown>

/** Parses a form with nested fields (key[field]) and lists (key[0]). */
function readForm(text: string): Fields {
  const form: Fields = {}
  for (const [key, value] of new URLSearchParams(text)) {
    const names = key.split(/[[\]]+/).filter(Boolean)
    const last = names.pop()!
    let record = form
    names.forEach((name, index) => {
      // The next name decides the container: for sku[ids][0], sku becomes an object and ids a
      // list.
      const inner = /^\d+$/.test(names[index + 1] ?? last) ? [] : {}
      record = (record[name] ??= inner) as Fields
    })
    record[last] = value
  }
  return form
}

export function readFields({ query, headers, body }: Request): Fields {
  // An empty JSON body counts as an empty object.
  const isJson = headers['content-type']?.startsWith('application/json')
  return { ...readForm(query), ...(isJson ? JSON.parse(body || '{}') : readForm(body)) }
}
