import { storage } from '@/kit/storage'

const clientIdKey = 'NUVO-CLIENT-ID-NEW'

/** Avoids `crypto.randomUUID`, which browsers offer only in secure contexts. */
export function newUUID(hyphens = true): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16))
  const hex = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')
  return hyphens ? hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-') : hex
}

/** Identifies this installation across logins and restarts. */
export function getClientID(): string {
  const stored = storage.get(clientIdKey)
  if (stored) return stored
  const id = newUUID()
  storage.set(clientIdKey, id)
  return id
}
