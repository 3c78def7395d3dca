import { config } from '@/framework/config'

/**
 * Whether a package may be fetched from this address. Without https anyone on the network could
 * swap it. A test build also trusts its own server.
 */
export function isTrusted(address: string) {
  const { protocol, origin } = new URL(address, location.href)
  return protocol === 'https:' || (config.env === 'test' && origin === location.origin)
}
