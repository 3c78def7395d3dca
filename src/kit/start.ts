/*
 * Builds the Vue app from the record it is given and starts it in a fixed order. Hooks, routes and
 * loaders are registered first, then `install` runs, then history begins, the launch handlers are
 * called and the page stage is mounted. Afterwards the host's share menu and the document's
 * visibility both act on whichever page is on top of the stack.
 */
import { createApp, h } from 'vue'
import type { App } from 'vue'
import { tieModalsToPages } from './feedback'
import FeedbackLayer from './feedback-layer.vue'
import { host } from './host'
import { readAddress, readAddressBar } from './pages/address'
import { setPageLoaders } from './pages/code'
import { startHistory } from './pages/history'
import { callHook, mergePageHooks } from './pages/hooks'
import PageStage from './pages/page-stage'
import type { PageLoader, RouteRecord } from './pages/route'
import { setForeground, setRoutes, topPage } from './pages/stack'
import './pages/taps'
import './style/tokens.css'
import './style/base.css'

const shareHooks = {
  chat: 'onShareAppMessage',
  timeline: 'onShareTimeline',
  favorites: 'onAddToFavorites',
} as const

export interface AppHandlers {
  onLaunch?(options: { path: string }): void
  onShow?(options: { path: string }): void
  onHide?(): void
}

export interface AppRecord {
  routes: RouteRecord[]
  entryPagePath: string
  loaders: Record<string, PageLoader>
  handlers: AppHandlers
  install(app: App): void
}

export function startApp({ routes, entryPagePath, loaders, handlers, install }: AppRecord) {
  const app = createApp({ render: () => [h(PageStage), h(FeedbackLayer)] })
  mergePageHooks(app)
  setRoutes(routes, `/${entryPagePath}`)
  setPageLoaders(loaders)
  install(app)

  // An address without a path means the entry page, here without the leading slash that
  // `setRoutes` gets.
  const launchPath = readAddress(readAddressBar(location.hash)).path || entryPagePath
  startHistory()
  tieModalsToPages()
  handlers.onLaunch?.({ path: launchPath })
  handlers.onShow?.({ path: launchPath })
  app.mount('#app')
  host.onShareMenu?.((request) => {
    // A request that names no target counts as a chat share. Of the hook results, the last one
    // answers it.
    const hook = shareHooks[request.to ?? 'chat']
    return callHook(topPage()!.view, hook, request).at(-1)
  })

  document.addEventListener('visibilitychange', () => {
    const inForeground = document.visibilityState === 'visible'
    // Coming back reports the page now on top, not the launch path.
    if (inForeground) handlers.onShow?.({ path: topPage()!.route })
    else handlers.onHide?.()
    setForeground(inForeground)
  })
  return app
}
