/*
 * Registers the shared components under their own names, so that templates can use them without an
 * import. The same names are kept twice: `components` serves the running app, and the
 * `GlobalComponents` declaration serves the type checker. A component added to one must be added
 * to the other. Two of them are loaded only when first rendered.
 */
import { defineAsyncComponent } from 'vue'
import type { App } from 'vue'
import type MediaViewer from '@/qov-ui/media-viewer.vue'
import AvatarView from './common/avatar-view.vue'
import BackBtn from './common/back-btn.vue'
import BackHomeBtn from './common/back-home-btn.vue'
import CommonHeader from './common/common-header.vue'
import CommonList from './common/common-list.vue'
import DataLoader from './common/data-loader.vue'
import Empty from './common/empty.vue'
import FixBar from './common/fix-bar.vue'
import GoTop from './common/go-top.vue'
import HeadTips from './common/head-tips.vue'
import type PreviewImage from './common/preview-image.vue'
import type { TypedByFunc } from './common/typed-by-func'

/** Components that almost every page uses; they need no import. */
const components = {
  AvatarView,
  BackBtn,
  BackHomeBtn,
  CommonHeader,
  CommonList,
  DataLoader,
  Empty,
  FixBar,
  GoTop,
  HeadTips,
  MediaViewer: defineAsyncComponent(() => import('@/qov-ui/media-viewer.vue')),
  PreviewImage: defineAsyncComponent(() => import('./common/preview-image.vue')),
}

declare module 'vue' {
  /** Listed one by one, because `typeof components` would be a circular type. */
  interface GlobalComponents {
    AvatarView: typeof AvatarView
    BackBtn: typeof BackBtn
    BackHomeBtn: typeof BackHomeBtn
    CommonHeader: typeof CommonHeader
    /**
     * Takes the instance type, because `TypedByFunc` builds a generic constructor around `$props`;
     * with it a template infers the result from `func`.
     */
    CommonList: TypedByFunc<InstanceType<typeof CommonList>>
    DataLoader: TypedByFunc<InstanceType<typeof DataLoader>>
    Empty: typeof Empty
    FixBar: typeof FixBar
    GoTop: typeof GoTop
    HeadTips: typeof HeadTips
    /**
     * Rests on a type-only import. An ordinary import used as a value would bring the component
     * into this bundle and undo the lazy loading.
     */
    MediaViewer: typeof MediaViewer
    PreviewImage: typeof PreviewImage
  }
}

/**
 * Has to run for each app before its first render, since a tag that isn't registered yet is left
 * as an unknown element.
 */
export function installGlobalComponents(app: App) {
  for (const [name, component] of Object.entries(components)) app.component(name, component)
}
