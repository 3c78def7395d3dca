import { storage } from '@/kit/storage'

const clientIdKey = 'NUVO-CLIENT-ID-NEW'

/** Also outside a secure context, where browsers keep their own maker back. */
export function newUUID(hyphens = true): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16))
  const hex = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')
  return hyphens ? hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-') : hex
}

/** Names this installation; it outlives logins and restarts. */
export function getClientID(): string {
  const known = storage.get(clientIdKey)
  if (known) return known
  const made = newUUID()
  storage.set(clientIdKey, made)
  return made
}
