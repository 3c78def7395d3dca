import { beforeEach, expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { request } from '@/kit/http'
import { back, push, relaunch } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import { changeCurrentUser } from '@/service/user'
import { requestHooks } from '@/utils/init-hooks'
import { logger } from '@/utils/logger'
import IndexPage from '../index.vue'

vi.mock('@/kit/http')

const shell = '/pages/index/index'
const other = '/pages/order/list'
const logPage = vi.spyOn(logger, 'logPage').mockImplementation(() => {})

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: [shell, other].map((path) => ({ path, window: { navigationStyle: 'custom' } })),
  entryPagePath: shell.slice(1),
  loaders: {
    [shell]: async () => ({ default: IndexPage }),
    [other]: async () => ({ default: { render: () => null } }),
  },
  handlers: {},
  install(app) {
    app.config.globalProperties.$logger = logger
    installGlobalComponents(app)
    installFramework(app, { hooks: requestHooks })
  },
})

const items = () => [...document.querySelectorAll<HTMLElement>('.foot-bar button')]
const chosen = () => items().filter((item) => item.hasAttribute('aria-current'))
const marked = () => items().filter((item) => item.querySelector('i'))
const texts = (found: HTMLElement[]) => found.map(({ textContent }) => textContent.trim())

vi.spyOn(console, 'info').mockImplementation(() => {})

beforeEach(() => {
  changeCurrentUser({ token: 'T1', uid: 7 })
  logPage.mockClear()
  vi.mocked(request)
    .mockReset()
    .mockResolvedValue({ status: 200, text: '{"code":0,"data":{}}', header: () => null })
})

test.each([
  ['', ['首页'], [['/pages/index/index']]],
  ['?whichPage=cartRef&id=3', ['购物车'], [['/pages/index/cart?whichPage=cartRef&id=3']]],
  ['?whichPage=constructor', [], []],
])('%s opens a tab and tells of it', async (query, tab, told) => {
  await relaunch(shell + query)
  expect(texts(items())).toEqual(['首页', '互动', '购物车', '我的'])
  expect(texts(chosen())).toEqual(tab)
  expect(logPage.mock.calls).toEqual(told)
})

test('the tab of the user loads when it is chosen and when the shell comes back', async () => {
  await relaunch(shell)
  expect(texts(marked())).toEqual(['我的'])
  items().at(-1)!.click()
  await vi.waitFor(() => expect(request).toHaveBeenCalledTimes(1))
  expect(marked()).toEqual([])

  await push(other)
  back()
  await vi.waitFor(() => expect(request).toHaveBeenCalledTimes(2))
})
