/*
 * Decrypts base64 text with AES-CBC and parses the result as JSON.
 */
import { cbc } from '@noble/ciphers/aes.js'

const encoder = new TextEncoder()
const key = encoder.encode(import.meta.env.VITE_DECRYPT_KEY)
const iv = encoder.encode(import.meta.env.VITE_DECRYPT_IV)

/** Also matches the zero bytes that pad the last block. */
const controlCharacter = /\p{Cc}/gu

export function decrypt(base64: string): unknown {
  const encrypted = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))
  const plain = cbc(key, iv, { disablePadding: true }).decrypt(encrypted)
  // Control characters become spaces, which `JSON.parse` accepts after the value, whereas a
  // trailing zero byte would make it throw.
  return JSON.parse(new TextDecoder().decode(plain).replace(controlCharacter, ' '))
}
