/*
 * Pins the signature to a known digest and checks which headers differ between calls.
 */
import { expect, test } from 'vitest'
import { getHeaders, sign } from './headers'

test('the signature is the digest of the sorted values followed by the secret', () => {
  const nonce = '6f1c2d3e4a5b46978899aabbccddeeff'
  // All inputs are fixed, so a change to the sorting, the separators or the reversed time breaks
  // the digest.
  const signature = sign(nonce, '1798243200123', 'sandboxabcd', 'sandbox0ios0000000000000000000ab')
  expect(signature).toBe('9ea598aa1e55121a0c72496f8195c18b')
})

test('every request has a new signature and the same client id', () => {
  const first = getHeaders()
  const second = getHeaders()
  expect(first['X-CLIENT-ID']).toBe(second['X-CLIENT-ID'])
  // The fresh nonce changes the signature even when both calls share a millisecond.
  expect(first['X-CLIENT-NONCE']).not.toBe(second['X-CLIENT-NONCE'])
  expect(first['X-CLIENT-SIGN']).not.toBe(second['X-CLIENT-SIGN'])
  expect(first['X-CLIENT-PAGE']).toBe('pages/index/index')
})
