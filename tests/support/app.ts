import { afterEach, beforeAll, beforeEach, vi } from 'vitest'
import { watch } from 'vue'
import type { App, Component, ComponentPublicInstance } from 'vue'
import { install } from '@/app/install'
import { routes } from '@/app/records/routes'
import { app, globalData } from '@/framework/app'
import { feedback, visibleLoadings } from '@/kit/feedback'
import { setPageLoaders } from '@/kit/pages/code'
import type { PageLoader, RouteRecord } from '@/kit/pages/route'
import { pages, push, relaunch, setRoutes } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import { changeCurrentUser, logout } from '@/service/user/app'
import type { UserInfo } from '@/service/user/app'
import { $updateServerTime } from '@/utils/server-time'
import { resetBackend } from './backend'
import { isError, recordError } from './errors'
import { settle } from './time'

export type Instance<Of> = Of extends new () => infer View ? View : ComponentPublicInstance

const home = '/pages/index/index'
const startPage = '/test/start'
const blank = { render: () => null }
const initialGlobalData = structuredClone({ ...globalData })

let loaders: Record<string, PageLoader> = {}
let shownToasts: string[] = []

export let vueApp: App

/** Gives a path its page, for when the code under test opens it or calls its methods. */
export function setPage(path: string, page: Component, record?: Partial<RouteRecord>) {
  const known = routes.find((route) => route.path === path)
  setRoutes([{ path, window: { navigationStyle: 'custom' }, ...known, ...record }], home)
  loaders[path] = async () => ({ default: page })
  setPageLoaders(loaders)
}

/** Keeps a page loading, as on a slow network. */
export function holdPage(path: string) {
  loaders[path] = () => new Promise(() => {})
  setPageLoaders(loaders)
}

/** Opens a page on top of those that are open, and waits for what it loads. */
export async function openPage<Page extends Component>(page: Page, address = '/test/page') {
  setPage(address.split('?')[0]!, page)
  const opening = push(address)
  const opened = pages.at(-1)!
  await opening
  await settle()
  return opened.view as Instance<Page>
}

/** The open pages with their queries, bottom first, without the start page. */
export const addresses = () =>
  pages.map(({ fullPath }) => fullPath).filter((address) => address !== startPage)

export const logIn = (user: UserInfo = {}) =>
  changeCurrentUser({ token: 'T1', uid: 7, userPhone: '10000006021', ...user })

/** The text of the toast that is showing. */
export const toast = () => feedback.toast?.title

/** The texts of all toasts of the test so far. */
export const toasts = () => [...shownToasts]

/** The text of the loading indicator that is showing. */
export const loading = () => visibleLoadings().at(-1)?.title

/** The open dialog of `showModal`; `tap` reaches its buttons. */
export const dialog = () => feedback.modals[0]

watch(
  () => feedback.toast,
  (shown) => shown && shownToasts.push(shown.title),
  { flush: 'sync' },
)

function resetPages() {
  loaders = Object.fromEntries(routes.map(({ path }) => [path, async () => ({ default: blank })]))
  setRoutes(routes, home)
  setPage(startPage, blank)
  // The real login page ends a pending login when it closes, and callers wait for that.
  setPage('/sp-user/user/login', { ...blank, onUnload: () => app._loginCancel?.() })
}

function resetState() {
  delete app._loginFinish
  delete app._loginCancel
  for (const key of Object.keys(globalData)) Reflect.deleteProperty(globalData, key)
  Object.assign(globalData, structuredClone(initialGlobalData))
  logout()
  localStorage.clear()
  Object.assign(feedback, { toast: null, loadings: [], modals: [] })
  shownToasts = []
  $updateServerTime(Date.now())
  resetBackend()
}

beforeAll(() => {
  vi.useFakeTimers()
  document.body.innerHTML = '<div id="app"></div>'
  resetPages()
  startApp({
    routes,
    entryPagePath: home.slice(1),
    loaders,
    handlers: {},
    install(created) {
      install((vueApp = created))
      const logError = created.config.errorHandler!
      created.config.errorHandler = (error, ...details) => {
        // A refused request or a cancelled dialog also ends here, but never as an `Error`.
        if (isError(error)) recordError(error)
        logError(error, ...details)
      }
    },
  })
})

beforeEach(async () => {
  vi.useRealTimers()
  vi.useFakeTimers()
  resetPages()
  if (pages.at(-1)?.fullPath !== startPage) await relaunch(startPage)
  await settle()
  resetState()
})

// Closes the pages within the test, so that an error in `onUnload` is this test's.
afterEach(async () => {
  delete app._loginCancel
  await relaunch(startPage)
  await settle()
})
