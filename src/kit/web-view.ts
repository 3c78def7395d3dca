/**
 * A web page inside the app speaks to it with `parent.postMessage({ qov: [message] }, '*')`;
 * the list may hold several.
 */
export interface WebPost {
  qov: unknown[]
}

/** An address that the web view opens; a relative one lies beside the app. */
export function webAddress(url: string): URL | undefined {
  try {
    const address = new URL(url, location.href)
    return /^https?:$/.test(address.protocol) ? address : undefined
  } catch {
    return undefined
  }
}
