/*
 * Covers the three ways a record becomes text: a page query, a request query and a form body. They
 * differ in what they escape and in how they write nested values.
 */
import { expect, test } from 'vitest'
import { parseQuery } from '@/kit/pages/address'
import { $formatQuery, formBody, requestQuery } from './query'

// Undefined and NaN are dropped, but null, '', 0 and false are kept.
test.each([
  [{ id: 3, sku: { skuId: 1 } }, '?id=3&sku={"skuId":1}'],
  [{ a: undefined, b: NaN, c: null, d: '', e: 0, f: false }, '?c=null&d=&e=0&f=false'],
  [{ list: [1, 'x'], name: '包 包' }, '?list=[1,"x"]&name=包 包'],
  [{}, '?'],
])('the query of %o', (record, query) => {
  expect($formatQuery(record)).toBe(query)
  expect($formatQuery(record, true)).toBe(query.slice(1))
})

test.each([undefined, null])('no record, no query: %s', (record) => {
  expect($formatQuery(record)).toBe('')
})

test('JSON values reach the next page intact, whatever they contain', () => {
  const goods = { 'a&b': '50% + 1 = ?', link: 'https://x.cn/?a=1&b=%26#top' }
  const { goods: text, id } = parseQuery($formatQuery({ goods, id: 3 }, true))
  expect(JSON.parse(text!)).toEqual(goods)
  expect(decodeURIComponent(text!)).toBe(text)
  expect(id).toBe('3')
})

test.each([
  [{ kw: 'A&B #1 +', rate: '50%', hex: '%E6' }, '?kw=A%26B %231 %2B&rate=50%25&hex=%25E6'],
  [{ sku: { name: 'A&B' }, none: undefined }, '?sku={"name":"A\\u0026B"}'],
  [undefined, ''],
])('a request value arrives as it was given: %o', (record, query) => {
  expect(requestQuery(record)).toBe(query)
})

test('a form writes nested fields one by one', () => {
  const record = { id: 3, skus: [{ n: 'A&B' }, 7], none: undefined, empty: null, kw: '包=' }
  expect(Object.fromEntries(new URLSearchParams(formBody(record)))).toEqual({
    id: '3',
    'skus[0][n]': 'A&B',
    'skus[1]': '7',
    empty: '',
    kw: '包=',
  })
})
