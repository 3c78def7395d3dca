import { defineAsyncComponent, h } from 'vue'
import type { Component } from 'vue'
import LoadMore from '@/components/common/load-more.vue'
import { whenIdle } from '@/kit/pages/code'

const retryDelay = 2000

/** A component that is in the very next frame when its code has been fetched before. */
function earlyView<View extends Component>(load: () => Promise<{ default: View }>) {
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

export const footBar = earlyView(() => import('./foot-bar.vue'))

/** Each with its name in the record of page views. */
export const tabViews = {
  homeRef: { path: '/pages/index/index', ...earlyView(() => import('./home.vue')) },
  interactiveRef: {
    path: '/pages/index/interactive-center',
    ...earlyView(() => import('./interactive-center.vue')),
  },
  cartRef: { path: '/pages/index/cart', ...earlyView(() => import('./cart.vue')) },
  mineRef: { path: '/pages/index/user', ...earlyView(() => import('./user.vue')) },
}

const known = new Map(Object.entries(tabViews))

export const findTab = (key: string) => known.get(key)

/** Resolves when the code of the first one has come, or has failed; the others follow in idle time. */
export async function fetchTabs(first: string) {
  await Promise.all([footBar.fetch(), findTab(first)?.fetch()])
  whenIdle(() => known.forEach(({ fetch }) => fetch()))
}
