/**
 * An embedded page sends messages to the app with `parent.postMessage({ qov: [message] }, '*')`;
 * the list may hold several.
 */
export interface WebPost {
  qov: unknown[]
}

/** Parses an http(s) address, relative ones against the app's own; anything else is undefined. */
export function webAddress(url: string): URL | undefined {
  try {
    const address = new URL(url, location.href)
    return /^https?:$/.test(address.protocol) ? address : undefined
  } catch {
    return undefined
  }
}
