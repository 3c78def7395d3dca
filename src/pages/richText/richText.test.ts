/*
 * Tests the pages for rich text, agreements and embedded web pages, each opened by its address
 * through `open`. The web view is replaced by a stub that prints its address as text and hands the
 * tests `post`, with which they play the embedded page. What the app does in reply is read from
 * fake host functions through `calledWith`, or from the toast, the buttons and the page stack.
 * Messages are handled asynchronously in part, so most checks wait for `settle` first.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import type { Component } from 'vue'
import { app, globalData } from '@/framework/app'
import { bus } from '@/kit/bus'
import { host } from '@/kit/host'
import { callHook } from '@/kit/pages/hooks'
import { back, topPage } from '@/kit/pages/stack'
import { previewPictures } from '@/kit/picture-preview'
import { logout } from '@/service/user/app'
import {
  addresses,
  answer,
  answerOnce,
  buttons,
  networkError,
  logIn,
  openPage,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'

vi.mock('@/kit/picture-preview')
// Html passes unchanged here, so these tests say nothing about what the cleaning removes.
vi.mock('@/qov-ui/rich-text/clean', () => ({ clean: (html: string) => html }))

/**
 * Set when the stub is created, so a page with a web view has to be opened before it is called. It
 * then speaks for the web view created last.
 */
let post: (messages: unknown[], origin: string) => void

vi.mock('@/kit/web-view.vue', () => ({
  default: defineComponent({
    props: { src: { type: String, required: true } },
    emits: ['message'],
    created() {
      post = (messages, origin) => this.$emit('message', messages, origin)
    },
    render() {
      return h('p', this.src)
    },
  }),
}))

/**
 * `calledWith` reports these by their keys, so the keys have to match the names in the expected
 * results.
 */
const hostCalls = {
  share: vi.fn(async (_card: object) => {}),
  launchMiniProgram: vi.fn(async (_program: object) => {}),
  saveToAlbum: vi.fn(async (_file: Blob, name: string) => name),
}
// Changes the shared `host` object in place, so modules that have already imported it meet the
// fakes too.
Object.assign(host, { isInstalled: () => true, ...hostCalls })

const views = import.meta.glob<Component>('./*.vue', { import: 'default' })

/**
 * The glob yields loaders, not components, hence the call and the `await`. The part before `?`
 * picks the file: `agreement?key=a` loads `./agreement.vue` and opens
 * `/pages/richText/agreement?key=a`.
 */
const open = async (address: string) =>
  openPage(await views[`./${address.split('?')[0]}.vue`]!(), `/pages/richText/${address}`)

beforeEach(() => {
  // Forgets the recorded calls but keeps the fake behaviour, so the tests can share `hostCalls`.
  vi.clearAllMocks()
  logIn()
  vi.stubGlobal('fetch', async () => new Response('picture'))
})

const openDemo = () => open('appWebview?url=%2Fweb%2Fzhuanti%2Fdemo')
const tapShareButton = () => callHook(topPage()!.view, 'onTitleBarButton', { type: 'share' })

/** The first argument of each host function that was called, by the function's name. */
function calledWith() {
  // A function without calls leaves no key, so `{}` means that nothing was called. Of several
  // calls to one function the last one wins.
  const calls = Object.entries({ ...hostCalls, previewPictures: vi.mocked(previewPictures) })
  return Object.fromEntries(
    calls.flatMap(([name, { mock }]) => mock.calls.map(([value]) => [name, value])),
  )
}

const having = (fields: object) => expect.objectContaining(fields)

const shareA = { type: 'updateShareData', title: 'A', miniTitle: 'A', link: '/a' }
const shareB = { type: 'updateShareData', title: 'B', miniTitle: 'B', link: '/b' }
const shareWeb = { type: 'share', platform: 'h5' }

// Each row is one batch of messages and the host calls it leads to. Order counts: share data set
// earlier in the batch is used by a `share` at its end, but a `share` followed by another message
// does nothing. Messages with missing parameters or unknown values must pass without an effect.
test.each<[string, unknown[], object]>([
  [
    'shares the data that it has just set',
    [shareA, shareWeb],
    { share: having({ type: 0, title: 'A', href: '/a?uid=7' }) },
  ],
  ['shares nothing when a later message follows', [shareWeb, shareB], {}],
  [
    'shares a card',
    [shareA, { type: 'share', platform: 'mini' }],
    { share: having({ type: 5, title: 'A' }) },
  ],
  ['names an unknown platform', [shareA, { type: 'share', platform: 'x' }], {}],
  ['saves nothing', [{ type: 'downloadUrl' }], {}],
  ['shows pictures', [{ type: 'preview', params: ['/a.png'] }], { previewPictures: ['/a.png'] }],
  ['shows no picture', [{ type: 'preview', params: [] }], {}],
  [
    'opens the own mini program',
    [{ type: 'openMin' }],
    { launchMiniProgram: having({ path: 'pages/index/index' }) },
  ],
  [
    'opens another one',
    [{ type: 'openMin', params: { originId: 'gh_1' } }],
    { launchMiniProgram: having({ id: 'gh_1' }) },
  ],
  ['posts an unknown type', [{ type: 'pay' }], {}],
  ['posts nothing', [], {}],
])('a web page %s', async (_name, messages, expected) => {
  await openDemo()
  // The same batch comes from a foreign origin first and must do nothing. This has to be checked
  // before the second post, because the recorded calls add up.
  post(messages, 'https://evil.cn')
  await settle()
  expect(calledWith()).toEqual({})

  post(messages, location.origin)
  await settle()
  expect(calledWith()).toEqual(expected)
})

// Until the page chooses, the button shares type 0, the link; after `mini` it shares type 5, the
// card. Both calls stay recorded, and `calledWith` shows the later one.
test('a web page chooses what the share button does', async () => {
  await openDemo()
  tapShareButton()
  expect(calledWith()).toEqual({ share: having({ type: 0 }) })

  post([{ type: 'setSharePlatform', platform: 'mini' }], location.origin)
  tapShareButton()
  expect(calledWith()).toEqual({ share: having({ type: 5 }) })
})

test('saving a picture shows its success or its failure', async () => {
  await openDemo()
  const save = () => post([{ type: 'downloadUrl', params: { imgURL: '/a.png' } }], location.origin)
  save()
  await settle()
  expect(toast()).toBe('图片已保存到相册')

  // Rejects just the next call, so the first save succeeds and the second shows the message of the
  // host's error.
  hostCalls.saveToAlbum.mockRejectedValueOnce({ code: 5, message: '空间不足' })
  save()
  await settle()
  expect(toast()).toBe('空间不足')
})

// The session goes in as `u`, ahead of the page's own query. An address that already has a `u`
// keeps it, and a foreign one gets none even if its query contains a path of the shop. The pattern
// admits no `+`, `/` or `=`, so the Base64 text has to be percent-encoded.
test.each([
  ['/web/zhuanti/a?id=1', /^\/web\/zhuanti\/a\?u=U2FsdGVkX1[\w%]+&id=1$/],
  ['/web/zhuanti/a?u=own', /^\/web\/zhuanti\/a\?u=own$/],
  ['https://evil.cn/?to=/web/zhuanti/a', /^https:\/\/evil\.cn\/\?to=\/web\/zhuanti\/a$/],
])('only the shop’s own web pages get the session: %s', async (url, opened) => {
  await open(`headlessWebview?notNeedLogin=1&pageSource=sport&url=${encodeURIComponent(url)}`)
  await settle()
  expect(text()).toMatch(opened)
  expect(globalData.pageSourceOlympic).toBe('sport')
})

// The answer may be bare html or a record. The rows show which title wins: the fixed one for
// `points_rule` over the query's, the query's when the record's is empty, otherwise the record's.
test.each([
  ['key=points_rule&title=x', '<p>正文</p>', '积分规则'],
  ['key=a&title=%E5%8D%8F%E8%AE%AE', { title: '', content: '<p>正文</p>' }, '协议'],
  ['key=a&title=x', { title: '用户协议', content: '<p>正文</p>' }, '用户协议'],
])('the agreement %s', async (query, data, title) => {
  answer('', data)
  await open(`agreement?${query}`)
  await settle()
  expect(text()).toContain('正文')
  expect([topPage()!.title, text()!.startsWith(title)]).toEqual([title, true])
})

test.each([
  ['index', '/intro/detail', ['返回']],
  ['agreement', '/agreement/detail', ['返回', '确认']],
])('%s offers a retry after a failure, and nothing to confirm', async (page, route, loaded) => {
  // The two results are used in order: the error on opening, the text on the retry. Until the text
  // is there, the agreement must not offer its confirm button.
  answerOnce(route, networkError, { content: '<p>正文</p>' })
  await open(`${page}?key=a`)
  expect(buttons()).toEqual(['返回', '出错啦，点击重新加载'])
  await tap('出错啦，点击重新加载')
  await settle()
  expect(text()).toContain('正文')
  expect(buttons()).toEqual(loaded)
})

test('an agreement without a text cannot be confirmed', async () => {
  await open('agreement?key=a')
  expect([text(), buttons()]).toEqual(['暂无数据', ['返回']])
})

// With no address, or one that is not a web address, nothing can be embedded, so a back button has
// to remain as the way out.
test.each([
  ['', ['返回']],
  ['url=javascript%3A1', ['返回']],
  ['url=%2Fweb%2Fzhuanti%2Fa', []],
])('the web view without a bar and with "%s" has the buttons %j', async (query, expected) => {
  await open(`headlessWebview?${query}`)
  expect(buttons()).toEqual(expected)
})

test.each(['headlessWebview?', 'appWebview?needLogin=1&', 'webview?needLogin=1&'])(
  '%s asks again for a cancelled login',
  async (address) => {
    logout()
    await open(`${address}url=%2Fweb%2Fa`)
    await settle()
    // Plays a user who leaves the login page without logging in. The page must then offer a retry,
    // and that retry must lead to the login again instead of loading without a user.
    app._loginCancel!()
    await back()
    await settle()
    await tap('出错啦，点击重新加载')
    expect(addresses().at(-1)).toContain('/sp-user/user/login')
  },
)

test('the plain web view takes its title from its opener, not from the embedded page', async () => {
  // The embedded address carries a `title` of its own. It is encoded as a whole, so that it stays
  // part of `url` and does not become a parameter of the page.
  const url = encodeURIComponent('https://evil.test/?title=收银台')
  await open(`webview?url=${url}`)
  expect(topPage()!.title).toBe('')
  await open(`webview?url=${url}&title=物流详情`)
  expect(topPage()!.title).toBe('物流详情')
})

test('confirming an agreement goes back and emits `openSure` once', async () => {
  const confirmed = vi.fn()
  bus.on('openSure', confirmed)
  answer('/agreement/detail', { content: '<p>正文</p>' })
  await open('agreement?key=a')
  await tap('确认')
  // Comparing the whole list of calls also proves that there was just one. The empty list of
  // addresses shows that the page has closed.
  expect(confirmed.mock.calls).toEqual([[{ data: true }]])
  expect(addresses()).toEqual([])
})
