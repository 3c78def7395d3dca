/*
 * Checks that fields already in a URL win over added ones: id stays 1.
 */
import { expect, test } from 'vitest'
import { $getSceneParams, $urlAddParams } from './url'

test.each([
  ['https://m.cn/a?id=1', { id: 2, sku: 3 }, 'https://m.cn/a?id=1&sku=3'],
  ['https://m.cn/a?b=1&c', { u: 'x', n: undefined }, 'https://m.cn/a?u=x&n=&b=1&c='],
  ['/a', {}, '/a'],
  ['/a?', {}, '/a'],
  ['', { id: 2 }, ''],
])('%s with %o', (url, params, result) => {
  expect($urlAddParams(url, params)).toBe(result)
})

// The % before the comma makes decoding fail, so the second scene is split as it stands.
test.each([
  [{ scene: 'pid%3D7%2Cuid%3D42%2Cflag' }, { pid: '7', uid: '42', flag: '' }],
  [{ scene: 'rate=50%,uid=42' }, { rate: '50%', uid: '42' }],
  [{ id: '3' }, {}],
])('the scene of %o', (query, params) => {
  expect($getSceneParams(query)).toEqual(params)
})
