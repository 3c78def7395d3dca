import { createDecipheriv, createHash } from 'node:crypto'
import { settings } from '../settings.ts'

const md5 = (...parts: Buffer[]) => createHash('md5').update(Buffer.concat(parts)).digest()

/** Decrypts the login that the app passes to a web page in the query field "u". */
export function decryptSession(sealed: string): string {
  const bytes = Buffer.from(sealed, 'base64')
  const salt = bytes.subarray(8, 16)
  const passPhrase = Buffer.from(settings.VITE_WEB_SESSION_PASS)
  const first = md5(passPhrase, salt)
  const second = md5(first, passPhrase, salt)
  const iv = md5(second, passPhrase, salt)
  const decipher = createDecipheriv('aes-256-cbc', Buffer.concat([first, second]), iv)
  return Buffer.concat([decipher.update(bytes.subarray(16)), decipher.final()]).toString()
}
