/*
 * Checks which addresses and origins count as the app's own web pages, under production and test
 * settings. Those settings are read while the module loads, so each test stubs the environment
 * first and then gets a fresh copy through `load`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

beforeEach(() => {
  vi.stubEnv('VITE_WEB_SITE', 'https://m.qov.cn')
  vi.stubEnv('VITE_WEB_DOMAINS', 'h5.qov.cn,w.qov.cn')
})

afterEach(() => vi.unstubAllEnvs())

function load(env: string) {
  vi.stubEnv('VITE_ENV', env)
  // Without the reset, the import would return the module with the settings of an earlier case.
  vi.resetModules()
  return import('./own-web-page')
}

// The parsed address decides, not its text: capitals and the default port 443 make no difference,
// and "/zhuanti/../shop" counts as "/shop". An own host name in the query, the path, the fragment
// or before an "@" does not count.
test.each([
  ['https://m.qov.cn/zhuanti/a?id=1', true],
  ['https://w.qov.cn/zhuanti', true],
  ['http://w.qov.cn/zhuanti', false],
  ['http://m.qov.cn/zhuanti/a', false],
  ['https://M.QOV.CN:443/zhuanti/a', true],
  ['https://h5.qov.cn/shop', false],
  ['https://h5.qov.cn:8443/zhuanti', false],
  ['https://mxqov.cn/zhuanti/a', false],
  ['https://m.qov.cn.evil.cn/zhuanti/a', false],
  ['https://evil.cn/?to=https://m.qov.cn/zhuanti/a', false],
  ['https://evil.cn/m.qov.cn/zhuanti/a', false],
  ['https://m.qov.cn@evil.cn/zhuanti/a', false],
  ['https://evil.cn\\@m.qov.cn/zhuanti/a', false],
  ['https://evil.cn#@m.qov.cn/zhuanti/a', false],
  ['https://m.qov.cn/zhuanti/../shop', false],
  ['javascript:alert(1)//m.qov.cn/zhuanti', false],
  ['ftp://m.qov.cn/zhuanti/a', false],
  ['/zhuanti/a', false],
  ['', false],
])('%s is an own page: %s', async (url, isOwn) => {
  const { isOwnWebPage } = await load('prod')
  expect(isOwnWebPage(url)).toBe(isOwn)
})

test.each([
  ['http://10.0.0.8:8080/a', true],
  ['http://10.evil.cn/a', false],
  ['http://10.0.0.8.evil.cn/a', false],
  ['http://evil.cn/?to=//10.0.0.8', false],
  ['http://110.0.0.8/a', false],
])('%s is trusted in test builds only: %s', async (url, isOwn) => {
  expect((await load('test')).isOwnWebPage(url)).toBe(isOwn)
  expect((await load('prod')).isOwnWebPage(url)).toBe(false)
})

test('a relative web site setting makes pages on the origin of the app own pages', async () => {
  vi.stubEnv('VITE_WEB_SITE', '/web')
  const { isOwnWebPage, isOwnWebOrigin } = await load('test')
  expect(isOwnWebPage('/web/zhuanti/a')).toBe(true)
  expect(isOwnWebPage(`${location.origin}/web/zhuanti/a`)).toBe(true)
  expect(isOwnWebPage('https://evil.cn/web/zhuanti/a')).toBe(false)
  expect(isOwnWebOrigin(location.origin)).toBe(true)
  // The scheme is part of an origin, so the same host under another scheme is a different sender.
  expect(isOwnWebOrigin(location.origin.replace('http:', 'https:'))).toBe(false)
  expect(isOwnWebOrigin('null')).toBe(false)
})
