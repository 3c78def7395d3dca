/*
 * Runs sample addresses through the rewrites that `registerInterceptors` registers for each kind
 * of opening. The mocked page stack collects them in `rewrites` instead of applying them to real
 * navigation.
 */
import { expect, test, vi } from 'vitest'
import { registerInterceptors } from './interceptors'

const rewrites = { push: [] as Rewrite[], relaunch: [] as Rewrite[], addressBar: [] as Rewrite[] }
type Rewrite = (url: string) => string

// Vitest hoists this call above the imports, so the factory may touch `rewrites` only inside the
// function, which first runs at `registerInterceptors()`.
vi.mock('@/kit/pages/stack', () => ({
  interceptOpening: (opening: keyof typeof rewrites, rewrite: Rewrite) =>
    rewrites[opening].push(rewrite),
}))

registerInterceptors()

test.each([
  ['push', '/pages/address/list', '/sp-user/address/list'],
  ['push', '/pages/address/list?type=select', '/pages/address/list?type=select'],
  ['push', '/sp-user/healthy/index?index=category', '/sp-user/common/upgrade'],
  ['relaunch', '/pages/index/index', '/pages/index/index?hideAdvertising=1'],
  [
    'relaunch',
    'pages/index/index?whichPage=mineRef',
    'pages/index/index?whichPage=mineRef&hideAdvertising=1',
  ],
  ['relaunch', '/sp-user/user/login', '/sp-user/user/login'],
  [
    'addressBar',
    '/pages/richText/webview?url=%2Fa&needLogin=1&title=收银台',
    '/pages/richText/webview?url=%2Fa&needLogin=1',
  ],
  [
    'addressBar',
    '/pages/richText/headlessWebview?notNeedLogin=1&url=%2Fa&title=收银台',
    '/pages/richText/webview?url=%2Fa',
  ],
] as const)('a %s of %s opens %s', (opening, url, opened) => {
  // Applies the rewrites in the order of registration, each to the result of the one before.
  expect(rewrites[opening].reduce((address: string, change) => change(address), url)).toBe(opened)
})
