/*
 * Compares `sealSession` with texts made by openssl. A random salt would change the result each
 * time, so each case takes the salt from its expected text and feeds it back through
 * `getRandomValues`. The pass phrase of the test environment has to equal the one in the command.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { changeCurrentUser } from '@/service/user'
import type { UserInfo } from '@/service/user/app'
import { sealSession } from './session'

// These ids are part of the encrypted JSON, so another value here would change every expected
// text.
vi.mock('@/utils/logger', () => ({
  logger: { appId: 'userIosApp', deviceId: 'D1', sessionId: 'S1' },
}))

afterEach(() => vi.restoreAllMocks())

/** The expected values come from `openssl enc -aes-256-cbc -md md5 -a -A -pass pass:sandboxwebsecret`. */
test.each([
  [
    { token: 'T1', uid: 7, userName: '小满', userPhone: null, grade: 10 },
    'U2FsdGVkX1/xT2RLg6laIlMyplRN9QskahKQQD6ulbqKA7Wj+IBSV+qS2s40P+2AfiZTc+ny9om67T++bK6/l0C/9GiFw1CkozzNRqoTSNfvmqhF/q6U2+ljvF2A7t5QtbggT0nR5t9rkPjcrcdkS+hE4PhhLB7dfKXyahdg9kh0TuqKfddL4zhhm+bT4HElLS1raErDRABlS29qLWCQqQ==',
  ],
  [
    {},
    'U2FsdGVkX1+snN0/oobxjqkufqN00x6Y0mx2+Htu8QpS7GudaoxwVRYS8LjlSEiZcMUrj640dPAXaVz9JqwbHT/GE4w3x07KUhgQKxHvCdiK+TzI8zX1oqRODr6HLgYF',
  ],
])('%j is encrypted exactly as openssl does it', (user, sealed) => {
  // `integral` is not among the fields that get sealed, so it must not alter the result. In the
  // second case the user's fields are undefined, and `JSON.stringify` drops them.
  changeCurrentUser({ integral: 5, ...user } as UserInfo)
  // The decoded text starts with the 8 bytes of `Salted__`, and the 8 bytes after them are the
  // salt.
  const salt = Uint8Array.from(atob(sealed).slice(8, 16), (char) => char.charCodeAt(0))
  vi.spyOn(crypto, 'getRandomValues').mockReturnValue(salt)
  expect(sealSession()).toBe(sealed)
})
