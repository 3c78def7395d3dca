/*
 * Turns any JSON value into base64 AES-256-CBC text, with key and IV read from the settings on
 * each call.
 */
import { createCipheriv } from 'node:crypto'
import { settings } from '../settings.ts'

const blockSize = 16

/** Encrypts an answer's data; the app expects zero padding. */
export function encrypt(data: unknown): string {
  const text = Buffer.from(JSON.stringify(data))
  // Rounds up to whole blocks: 20 bytes of JSON get 32, and the last 12 stay zero.
  const blocks = Buffer.alloc(Math.ceil(text.length / blockSize) * blockSize)
  text.copy(blocks)
  const { VITE_DECRYPT_KEY, VITE_DECRYPT_IV } = settings
  return createCipheriv('aes-256-cbc', VITE_DECRYPT_KEY, VITE_DECRYPT_IV)
    .setAutoPadding(false)
    .update(blocks)
    .toString('base64')
}
