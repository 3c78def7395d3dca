import { defineAsyncComponent, h } from 'vue'
import type { Component } from 'vue'
import LoadMore from '@/components/common/load-more.vue'
import { whenIdle } from '@/kit/pages/code'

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

export const footBar = lazyView(() => import('./foot-bar.vue'))

/** `path` is what the page-view log records for the tab. */
export const tabViews = {
  homeRef: { path: '/pages/index/index', ...lazyView(() => import('./home.vue')) },
  interactiveRef: {
    path: '/pages/index/interactive-center',
    ...lazyView(() => import('./interactive-center.vue')),
  },
  cartRef: { path: '/pages/index/cart', ...lazyView(() => import('./cart.vue')) },
  mineRef: { path: '/pages/index/user', ...lazyView(() => import('./user.vue')) },
}

const tabsByKey = new Map(Object.entries(tabViews))

export const findTab = (key: string) => tabsByKey.get(key)

/** Resolves when the first tab's code has loaded or failed; the others are fetched when idle. */
export async function fetchTabs(first: string) {
  await Promise.all([footBar.fetch(), findTab(first)?.fetch()])
  whenIdle(() => tabsByKey.forEach(({ fetch }) => fetch()))
}
