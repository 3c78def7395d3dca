/** Query values stay as they were written; a page that expects escaped text decodes it itself. */
export type PageQuery = Record<string, string>

export interface PageAddress {
  path: string
  query: PageQuery
  /** Path and query as the page was opened. */
  fullPath: string
}

/** Links and shares may leave out the first slash, or have one more before the query. */
export function readAddress(url: string): PageAddress {
  const fullPath = url.replace(/^(?=[^/?])/, '/').replace(/^([^?]+)\/\?/, '$1?')
  const [path = '', queryText = ''] = splitOnce(fullPath, '?')
  return { path, query: parseQuery(queryText), fullPath }
}

export function parseQuery(text: string): PageQuery {
  const pairs = text.split('&').filter(Boolean)
  return Object.fromEntries(pairs.map((pair) => splitOnce(pair, '=')))
}

function splitOnce(text: string, separator: string): [string, string] {
  const at = text.indexOf(separator)
  return at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at + 1)]
}

/** The only escapes that browsers add to a fragment; all others belong to the query. */
const escapedByBrowser = /(?:%[89a-f][0-9a-f])+|%(?:20|22|3c|3e|60)/gi

export function readAddressBar(hash: string): string {
  return hash.replace(/^#/, '').replace(escapedByBrowser, (escaped) => {
    try {
      return decodeURIComponent(escaped)
    } catch {
      return escaped
    }
  })
}

/** A URL builder's query as the opened page gets it: every field is text, and may be missing. */
export type ReceivedQuery<Query> = Partial<Record<keyof Query, string>>
