import { callWithAsyncErrorHandling, ErrorCodes, onScopeDispose } from 'vue'
import type { App, ComponentPublicInstance } from 'vue'
import type { ShareRequest } from '../host'
import type { PageQuery } from './address'
import { pageOf, usePage } from './own-page'
import type { Page } from './page'
import type { TitleBarButton } from './route'

/** What triggered going back: the header's arrow, the system's back key or gesture, or code. */
export type BackOrigin = 'header' | 'system' | 'code'

export interface PageHooks {
  onLoad?(query: PageQuery): unknown
  onShow?(): unknown
  onHide?(): unknown
  onUnload?(): unknown
  /** Return true to stay on the page. */
  onBackPress?(press: { from: BackOrigin }): boolean | void
  /** The indicator stays until the returned promise has settled. */
  onPullDownRefresh?(): unknown
  onReachBottom?(): unknown
  onPageScroll?(position: { scrollTop: number }): unknown
  onTitleBarButton?(button: TitleBarButton): unknown
  /** Return the page's share card for a chat, the timeline and the favourites. */
  onShareAppMessage?(request: ShareRequest): unknown
  onShareTimeline?(request: ShareRequest): unknown
  onAddToFavorites?(request: ShareRequest): unknown
}

declare module 'vue' {
  interface ComponentCustomOptions extends PageHooks {}
}

const hookNames: (keyof PageHooks)[] = [
  'onLoad',
  'onShow',
  'onHide',
  'onUnload',
  'onBackPress',
  'onPullDownRefresh',
  'onReachBottom',
  'onPageScroll',
  'onTitleBarButton',
  'onShareAppMessage',
  'onShareTimeline',
  'onAddToFavorites',
]

/** A page and its mixins each keep their hook; the mixins' run first. */
export function mergePageHooks(app: App) {
  for (const name of hookNames) {
    app.config.optionMergeStrategies[name] = (mixins: unknown, own: unknown) =>
      [mixins, own].flat().filter(Boolean)
  }
}

const partHooks = new Set<{ name: string; hook: (...args: never[]) => unknown; page?: Page }>()

/** Only the page itself sees how it is opened and pulled down. */
type PartHook = Exclude<keyof PageHooks, 'onLoad' | 'onPullDownRefresh'>

/** A page hook for a part of a page, for as long as the part is there. The page's own runs first. */
export function usePageHook<Name extends PartHook>(name: Name, hook: Required<PageHooks>[Name]) {
  const part = { name, hook, page: usePage() }
  partHooks.add(part)
  onScopeDispose(() => partHooks.delete(part))
}

export function callHook<Name extends keyof PageHooks>(
  view: ComponentPublicInstance | null,
  name: Name,
  ...args: Parameters<NonNullable<PageHooks[Name]>>
): unknown[] {
  const page = pageOf(view)
  const parts = [...partHooks].filter((part) => part.name === name && part.page === page)
  const hooks = [view?.$options[name] ?? [], parts.map(({ hook }) => hook)].flat(2)
  return (hooks as ((...args: unknown[]) => unknown)[]).map((hook) =>
    callWithAsyncErrorHandling(hook.bind(view), view!.$, ErrorCodes.COMPONENT_EVENT_HANDLER, args),
  )
}
