/*
 * Pins down how a page's URL is split into path and query, and how the address bar's hash is
 * turned back into such a URL.
 */
import { expect, test } from 'vitest'
import { readAddress, readAddressBar } from './address'

test.each([
  ['/pages/order/list', '/pages/order/list', {}],
  ['/a/b/c?id=3&name=', '/a/b/c', { id: '3', name: '' }],
  ['/a/b/c?sku={"id":1}&link=x?y=z', '/a/b/c', { sku: '{"id":1}', link: 'x?y=z' }],
  ['/a/b/c?word=%E5%8C%85%26', '/a/b/c', { word: '%E5%8C%85%26' }],
  ['/a/b/c?&flag', '/a/b/c', { flag: '' }],
])('the address %s', (url, path, query) => {
  expect(readAddress(url)).toEqual({ path, query, fullPath: url })
})

test('the first slash may be missing', () => {
  expect(readAddress('a/b/c?id=3')).toEqual(readAddress('/a/b/c?id=3'))
  // The empty address gets no slash, because the pattern needs a first character to put it before.
  expect(readAddress('').path).toBe('')
})

test('a slash before the query is dropped, and none inside it', () => {
  expect(readAddress('/a/b/c/?url=x/?y')).toEqual({
    path: '/a/b/c',
    query: { url: 'x/?y' },
    fullPath: '/a/b/c?url=x/?y',
  })
})

test.each([
  ['#/a/b/c?word=%E5%8C%85', '/a/b/c?word=包'],
  ['#/a/b/c?sku={%22id%22:1}', '/a/b/c?sku={"id":1}'],
  ['#/a/b/c?rate=100%25%20off&x=%26', '/a/b/c?rate=100%25 off&x=%26'],
  ['#/a/b/c?broken=%E5', '/a/b/c?broken=%E5'],
])('the address bar shows %s', (hash, address) => {
  // `%25` and `%26` stay escaped: a decoded `%26` would split the query. The incomplete `%E5`
  // cannot be decoded and is kept.
  expect(readAddressBar(hash)).toBe(address)
})
