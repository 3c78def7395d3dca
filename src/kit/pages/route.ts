/*
 * A `RouteRecord` describes a page without its code, which a `PageLoader` fetches separately;
 * `Page` takes its title and transparency from the record's `window`.
 */
import type { Component } from 'vue'

export interface RouteRecord {
  path: string
  meta?: {
    /** The system back key leaves the app here. */
    isQuit?: boolean
    isNVue?: boolean
  }
  window: WindowSettings
}

export interface WindowSettings {
  navigationBarTitleText?: string
  navigationStyle?: 'custom'
  navigationBarTextStyle?: 'white'
  enablePullDownRefresh?: boolean
  disableScroll?: boolean
  titleNView?: false | { buttons: TitleBarButton[] }
  /**
   * Such a page does not cover the one below, which stays visible.
   */
  background?: 'transparent'
  backgroundColorTop?: 'transparent'
  scrollIndicator?: false
  animationType?: 'slide-in-right' | 'fade-in'
  animationDuration?: number
}

export interface TitleBarButton {
  type: 'share'
}

export type PageLoader = () => Promise<{ default: Component }>
