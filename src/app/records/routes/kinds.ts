import type { RouteRecord, WindowSettings } from '@/kit/pages/route'

export type PageKind = Omit<RouteRecord, 'path'>

/** Maps a route to its page's title, or to its settings where they are not the usual ones. */
export type PageTable = Record<string, string | PageKind>

export const usual = (title = '', more: WindowSettings = {}): PageKind => ({
  window: { navigationBarTitleText: title, navigationStyle: 'custom', ...more },
})

export const refreshed = (title?: string) => usual(title, { enablePullDownRefresh: true })

export const entry: PageKind = { ...refreshed(), meta: { isQuit: true } }

/** A page with the system's title bar instead of its own header. */
export const titleBar = (more: WindowSettings = {}): PageKind => ({
  window: { navigationBarTitleText: '', ...more },
})

const liveWindow: WindowSettings = { navigationBarTextStyle: 'white', disableScroll: true }

export const live = (title?: string) => usual(title, liveWindow)

export const livePlayer: PageKind = {
  ...usual('', { ...liveWindow, titleNView: false }),
  meta: { isNVue: true },
}

/** A transparent page: the one below it stays visible. */
export const overlay: PageKind = {
  window: {
    titleNView: false,
    background: 'transparent',
    backgroundColorTop: 'transparent',
    scrollIndicator: false,
    disableScroll: true,
    animationType: 'fade-in',
    animationDuration: 200,
  },
}
