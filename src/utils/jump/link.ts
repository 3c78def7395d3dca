/** A way that the back end, or a page, names by a key. */
export interface LinkTarget {
  key?: string
  /** For most keys the query of the page that opens. */
  value?: object | null
}

/** What `value` may carry. It comes from outside: a target names the field that it cannot do without. */
export interface LinkValue {
  id: number | string
  url: string
  route: string
  productId: number | string
  path?: string
  wxMiniOriginId?: string
}

/** The back end sends a link as JSON text. */
export function readLink(link?: LinkTarget | string | null): LinkTarget {
  if (typeof link !== 'string') return link ?? {}
  try {
    return JSON.parse(link) ?? {}
  } catch {
    return {}
  }
}
