import type { App, ComponentPublicInstance } from 'vue'
import { bus } from '@/kit/bus'
import type { ShareRequest } from '@/kit/host'
import { pageOf } from '@/kit/pages/own-page'
import type { LogEvent } from '../logger'
import { cardHooks } from './cards'
import type { PageCard } from './cards'
import * as operations from './operations'
import { resetShareData, readShareData } from './share-data'
import type { ShareData } from './share-data'
import { applyTemplate, switchUser } from './template'

declare module '@/kit/bus' {
  interface BusEvents {
    /** The user has chosen or edited a share template. */
    'user-custom-share-change': []
  }
}

export type { ShareData } from './share-data'

type Operations = typeof operations

declare module 'vue' {
  interface ComponentCustomProperties extends Operations {
    /** Defined on pages only, not on their child components. */
    readonly $shareData: ShareData
    /** Returns the card for the page's share buttons, in place of its share data. */
    $onBtnShare?(request: ShareRequest): PageCard
    /** Logged whenever the page is shared into a chat. */
    $logEvent?: LogEvent
  }
}

/** The mixin has only page hooks, so it costs other components nothing. */
export function installShares(app: App) {
  bus.on('user-id-change', switchUser)
  bus.on('user-custom-share-change', applyTemplate)
  bus.on('user-custom-share-change', resetShareData)
  Object.assign(app.config.globalProperties, operations)
  app.mixin({
    ...cardHooks,

    onLoad(this: ComponentPublicInstance) {
      const page = pageOf(this)!
      Object.defineProperty(this, '$shareData', { get: () => readShareData(page) })
    },
  })
}
