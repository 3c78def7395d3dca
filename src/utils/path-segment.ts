/**
 * An id as one segment of a request's path. Nothing, "." and ".." would lead to another endpoint,
 * so they become an id that no record has.
 */
export const pathSegment = (id: number | string = '') =>
  /^\.{0,2}$/.test(String(id)) ? '0' : encodeURIComponent(id)
