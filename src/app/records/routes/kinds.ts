import type { RouteRecord, WindowSettings } from '@/kit/pages/route'

export type PageKind = Omit<RouteRecord, 'path'>

/** A route and the title of its page; a page of another kind names its kind. */
export type PageTable = Record<string, string | PageKind>

export const usual = (title = '', more: WindowSettings = {}): PageKind => ({
  window: { navigationBarTitleText: title, navigationStyle: 'custom', ...more },
})

export const refreshed = (title?: string) => usual(title, { enablePullDownRefresh: true })

export const entry: PageKind = { ...refreshed(), meta: { isQuit: true } }

/** The phone draws the title bar. */
export const titleBar = (more: WindowSettings = {}): PageKind => ({
  window: { navigationBarTitleText: '', ...more },
})

const liveWindow: WindowSettings = { navigationBarTextStyle: 'white', disableScroll: true }

export const live = (title?: string) => usual(title, liveWindow)

export const livePlayer: PageKind = {
  ...usual('', { ...liveWindow, titleNView: false }),
  meta: { isNVue: true },
}

/** Lies over another page, which stays visible. */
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
