/** A link from the back end or from a page; `key` selects a row of `targets`. */
export interface LinkTarget {
  key?: string
  /** For most keys the query of the page that opens. */
  value?: object | null
}

/**
 * The fields that `value` may carry. They come from outside, so a target lists its required field
 * in `needs`.
 */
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
