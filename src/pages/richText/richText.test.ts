import { beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import type { Component } from 'vue'
import { installGlobalComponents } from '@/components/global'
import { globalData } from '@/framework/app'
import { installFramework } from '@/framework/install'
import { bus } from '@/kit/bus'
import { feedback } from '@/kit/feedback'
import { host } from '@/kit/host'
import { request } from '@/kit/http'
import { callHook } from '@/kit/pages/hooks'
import type { PageLoader } from '@/kit/pages/route'
import { push, relaunch, topPage } from '@/kit/pages/stack'
import { previewPictures } from '@/kit/picture-preview'
import { startApp } from '@/kit/start'
import { changeCurrentUser } from '@/service/user'
import { installCommon } from '@/utils/common'
import { requestHooks } from '@/utils/init-hooks'
import { installShares } from '@/utils/wx-share'

vi.mock('@/kit/http')
vi.mock('@/kit/picture-preview')
vi.mock('@/qov-ui/rich-text/clean', () => ({ clean: (html: string) => html }))
vi.spyOn(console, 'info').mockImplementation(() => {})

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

const acts = {
  share: vi.fn(async (_card: object) => {}),
  launchMiniProgram: vi.fn(async (_program: object) => {}),
  saveToAlbum: vi.fn(async (_file: Blob, name: string) => name),
}
Object.assign(host, { isInstalled: () => true, ...acts })

const home = '/pages/index/index'
const loaders: Record<string, PageLoader> = {
  [home]: async () => ({ default: { render: () => null } }),
}
for (const [file, load] of Object.entries(import.meta.glob<{ default: Component }>('./*.vue'))) {
  loaders[file.replace('.', '/pages/richText').replace('.vue', '')] = load
}

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: Object.keys(loaders).map((path) => ({ path, window: { navigationStyle: 'custom' } })),
  entryPagePath: home.slice(1),
  loaders,
  handlers: {},
  install(app) {
    installCommon(app)
    installShares(app)
    installGlobalComponents(app)
    installFramework(app, { hooks: requestHooks })
  },
})

const settle = () => new Promise((resolve) => setTimeout(resolve, 10))

async function open(page: string) {
  await push(`/pages/richText/${page}`)
  await settle()
}

const text = () => (topPage()!.view!.$el as HTMLElement).textContent

let answer: unknown

beforeEach(async () => {
  vi.clearAllMocks()
  feedback.toast = null
  changeCurrentUser({ uid: 7, token: 'T1' })
  await relaunch(home)
  vi.mocked(request).mockImplementation(async () => ({
    status: 200,
    text: JSON.stringify({ code: 0, data: answer }),
    header: () => null,
  }))
  vi.stubGlobal('fetch', async () => new Response('picture'))
})

const openDemo = () => open('appWebview?url=%2Fweb%2Fzhuanti%2Fdemo')
const tapShareButton = () => callHook(topPage()!.view, 'onTitleBarButton', { type: 'share' })

/** What the app has done, by the names of the acts. */
function done() {
  const calls = Object.entries({ ...acts, previewPictures: vi.mocked(previewPictures) })
  return Object.fromEntries(
    calls.flatMap(([name, { mock }]) => mock.calls.map(([value]) => [name, value])),
  )
}

const having = (fields: object) => expect.objectContaining(fields)

const shareA = { type: 'updateShareData', title: 'A', miniTitle: 'A', link: '/a' }
const shareB = { type: 'updateShareData', title: 'B', miniTitle: 'B', link: '/b' }
const shareWeb = { type: 'share', platform: 'h5' }

test.each<[string, unknown[], object]>([
  [
    'shares what it has just described',
    [shareA, shareWeb],
    { share: having({ type: 0, title: 'A', href: '/a?uid=7' }) },
  ],
  ['shares nothing when it says more', [shareWeb, shareB], {}],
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
  ['says something unknown', [{ type: 'pay' }], {}],
  ['says nothing', [], {}],
])('a web page %s', async (_name, messages, expected) => {
  await openDemo()
  post(messages, 'https://evil.cn')
  await settle()
  expect(done()).toEqual({})

  post(messages, location.origin)
  await settle()
  expect(done()).toEqual(expected)
})

test('a web page chooses what the share button does', async () => {
  await openDemo()
  tapShareButton()
  expect(done()).toEqual({ share: having({ type: 0 }) })

  post([{ type: 'setSharePlatform', platform: 'mini' }], location.origin)
  tapShareButton()
  expect(done()).toEqual({ share: having({ type: 5 }) })
})

test('a picture of a web page is saved, or the user learns that it is not', async () => {
  await openDemo()
  const save = () => post([{ type: 'downloadUrl', params: { imgURL: '/a.png' } }], location.origin)
  save()
  await vi.waitFor(() => expect(feedback.toast?.title).toBe('图片已保存到相册'))

  acts.saveToAlbum.mockRejectedValueOnce({ code: 5, message: '空间不足' })
  save()
  await vi.waitFor(() => expect(feedback.toast?.title).toBe('空间不足'))
})

test.each([
  ['/web/zhuanti/a?id=1', /^\/web\/zhuanti\/a\?u=U2FsdGVkX1[\w%]+&id=1$/],
  ['/web/zhuanti/a?u=own', /^\/web\/zhuanti\/a\?u=own$/],
  ['https://evil.cn/?to=/web/zhuanti/a', /^https:\/\/evil\.cn\/\?to=\/web\/zhuanti\/a$/],
])('the login goes to the own web pages only: %s', async (url, opened) => {
  await open(`headlessWebview?notNeedLogin=1&pageSource=sport&url=${encodeURIComponent(url)}`)
  await vi.waitFor(() => expect(text()).toMatch(opened))
  expect(globalData.pageSourceOlympic).toBe('sport')
})

test.each([
  ['key=points_rule&title=x', '<p>正文</p>', '积分规则'],
  ['key=a&title=%E5%8D%8F%E8%AE%AE', { title: '', content: '<p>正文</p>' }, '协议'],
  ['key=a&title=x', { title: '用户协议', content: '<p>正文</p>' }, '用户协议'],
])('the agreement %s', async (query, data, title) => {
  answer = data
  await open(`agreement?${query}`)
  await vi.waitFor(() => expect(text()).toContain('正文'))
  expect([topPage()!.title, text().startsWith(title)]).toEqual([title, true])
})

test('whoever waits for an agreement hears once that it was read', async () => {
  const confirmed = vi.fn()
  bus.on('openSure', confirmed)
  await open('agreement?key=a')
  const buttons = [...document.querySelectorAll('button')]
  buttons.find(({ textContent }) => textContent.trim() === '确认')!.click()
  await settle()
  expect(confirmed.mock.calls).toEqual([[{ data: true }]])
  expect(topPage()!.route).toBe('pages/index/index')
})
