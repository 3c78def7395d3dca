import { afterEach, expect, test, vi } from 'vitest'
import { $getSceneParams, $urlAddParams } from './url'

afterEach(() => vi.unstubAllEnvs())

test.each([
  ['https://m.cn/a?id=1', { id: 2, sku: 3 }, 'https://m.cn/a?id=1&sku=3'],
  ['https://m.cn/a?b=1&c', { u: 'x', n: undefined }, 'https://m.cn/a?u=x&n=&b=1&c='],
  ['/a', {}, '/a'],
  ['/a?', {}, '/a'],
  ['', { id: 2 }, ''],
])('%s with %o', (url, params, result) => {
  expect($urlAddParams(url, params)).toBe(result)
})

test.each([
  [{ scene: 'pid%3D7%2Cuid%3D42%2Cflag' }, { pid: '7', uid: '42', flag: '' }],
  [{ scene: 'rate=50%,uid=42' }, { rate: '50%', uid: '42' }],
  [{ id: '3' }, {}],
])('the scene of %o', (query, params) => {
  expect($getSceneParams(query)).toEqual(params)
})

test.each([
  ['https://m.qov.cn/zhuanti/a?id=1', true, true],
  ['https://h5.qov.cn/zhuanti', true, true],
  ['https://h5.qov.cn/shop', false, false],
  ['https://mxqov.cn/zhuanti/a', false, false],
  ['http://10.0.0.8:8080/a', true, false],
])('%s is an own page: %s in the test environment, %s for users', async (url, inTest, inUse) => {
  vi.stubEnv('VITE_WEB_SITE', 'https://m.qov.cn')
  vi.stubEnv('VITE_WEB_DOMAINS', 'h5.qov.cn,w.qov.cn')
  for (const [env, isOwn] of Object.entries({ test: inTest, prod: inUse })) {
    vi.stubEnv('VITE_ENV', env)
    vi.resetModules()
    expect((await import('./url')).$isQovHtml(url)).toBe(isOwn)
  }
})
