import { cbc } from '@noble/ciphers/aes.js'

const encoder = new TextEncoder()
const key = encoder.encode(import.meta.env.VITE_DECRYPT_KEY)
const iv = encoder.encode(import.meta.env.VITE_DECRYPT_IV)

/** The zeros that fill the last block are control characters too. */
const controlCharacter = /\p{Cc}/gu

export function decrypt(base64: string): unknown {
  const encrypted = Uint8Array.from(atob(base64), (sign) => sign.charCodeAt(0))
  const plain = cbc(key, iv, { disablePadding: true }).decrypt(encrypted)
  return JSON.parse(new TextDecoder().decode(plain).replace(controlCharacter, ' '))
}
