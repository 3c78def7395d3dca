import { cbc } from '@noble/ciphers/aes.js'
import { md5 } from '@noble/hashes/legacy.js'
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js'
import { checkLoginSync } from '@/service/user'
import { logger } from '@/utils/logger'

const passPhrase = utf8ToBytes(import.meta.env.VITE_WEB_SESSION_PASS)
const marker = utf8ToBytes('Salted__')

/** The user's session, encrypted so that only the shop's own web pages can read it. */
export function sealSession(): string {
  const { token, uid, userName, userPhone, grade, userPhoto } = checkLoginSync() ?? {}
  const { appId, deviceId, sessionId } = logger
  const user = { token, uid, userName, userPhone, grade, userPhoto }
  return seal(JSON.stringify({ ...user, logger: { appId, deviceId, sessionId } }))
}

/** Encrypts in the format of `openssl enc -aes-256-cbc -md md5`. */
function seal(text: string): string {
  const salt = crypto.getRandomValues(new Uint8Array(8))
  const first = md5(concatBytes(passPhrase, salt))
  const second = md5(concatBytes(first, passPhrase, salt))
  const iv = md5(concatBytes(second, passPhrase, salt))
  const sealed = cbc(concatBytes(first, second), iv).encrypt(utf8ToBytes(text))
  return btoa(String.fromCharCode(...marker, ...salt, ...sealed))
}
