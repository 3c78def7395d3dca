import { defineAsyncComponent, h, shallowRef } from 'vue'
import type { Component } from 'vue'
import LoadError from '@/components/common/load-error.vue'
import LoadMore from '@/components/common/load-more.vue'
import { whenIdle } from '@/kit/idle'
import { reloadIfReachable } from '@/kit/pages/code'
import { setReloadAddress, topPage } from '@/kit/pages/stack'
import { loadGlyphs } from '@/qov-ui/icon/load-glyphs'
import Home from './home.vue'

/** An async component that can be prefetched, and then renders without a loading state. */
function lazyView<View extends Component>(key: string, load: () => Promise<{ default: View }>) {
  let code: Promise<View> | undefined
  /** Set while the code is missing. */
  const retry = shallowRef<() => void>()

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
    loadingComponent: () =>
      retry.value
        ? h(LoadError, { onClick: retry.value })
        : h(LoadMore, { state: 'loading', height: '80vh' }),

    /** Browsers cache a failed import: if the retry fails too, only a reload of the app helps. */
    onError(_error, loadAgain, _fail, attempts) {
      if (attempts > 1) void reloadIfReachable()
      retry.value = () => {
        retry.value = undefined
        setReloadAddress(topPage()!, `/pages/index/index?hideAdvertising=1&whichPage=${key}`)
        loadAgain()
      }
    },
  })
  return { view, fetch: () => loader().catch(() => {}) }
}

/** `path` is what the page-view log records. The home tab's code comes with the app's start. */
export const tabViews = {
  homeRef: { path: '/pages/index/index', view: Home, fetch: async () => {} },
  interactiveRef: {
    path: '/pages/index/interactive-center',
    ...lazyView('interactiveRef', () => import('./interactive-center.vue')),
  },
  cartRef: { path: '/pages/index/cart', ...lazyView('cartRef', () => import('./cart.vue')) },
  mineRef: { path: '/pages/index/user', ...lazyView('mineRef', () => import('./user.vue')) },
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
