import { defineAsyncComponent, h } from 'vue'
import type { Component } from 'vue'
import LoadMore from '@/components/common/load-more.vue'
import { whenIdle } from '@/kit/idle'
import { loadGlyphs } from '@/qov-ui/icon/load-glyphs'
import Home from './home.vue'

const retryDelay = 2000

/** An async component that can be prefetched, and then renders without a loading state. */
function lazyView<View extends Component>(load: () => Promise<{ default: View }>) {
  let code: Promise<View> | undefined

  const loader = () =>
    (code ??= load().then(
      (module) => module.default,
      (error) => {
        code = undefined
        throw error
      },
    ))

  const view = defineAsyncComponent({
    loader,
    loadingComponent: () => h(LoadMore, { state: 'loading', height: '80vh' }),
    onError: (_error, retry) => setTimeout(retry, retryDelay),
  })
  return { view, fetch: () => loader().catch(() => {}) }
}

/** `path` is what the page-view log records. The home tab's code comes with the app's start. */
export const tabViews = {
  homeRef: { path: '/pages/index/index', view: Home, fetch: async () => {} },
  interactiveRef: {
    path: '/pages/index/interactive-center',
    ...lazyView(() => import('./interactive-center.vue')),
  },
  cartRef: { path: '/pages/index/cart', ...lazyView(() => import('./cart.vue')) },
  mineRef: { path: '/pages/index/user', ...lazyView(() => import('./user.vue')) },
}

const tabsByKey = new Map(Object.entries(tabViews))

export const findTab = (key: string) => tabsByKey.get(key)

/** Resolves when the tab's code has loaded or failed. */
export const fetchTab = async (key: string) => findTab(key)?.fetch()

export const prefetchTabs = () =>
  whenIdle(() => {
    tabsByKey.forEach(({ fetch }) => fetch())
    loadGlyphs().catch(() => {}) // for the mine tab's menu
  })
