import type { App } from 'vue'
import CommonHeader from './common/common-header.vue'
import Empty from './common/empty.vue'

/** What almost every page uses, there without an import. */
const components = { CommonHeader, Empty }

type Components = typeof components

declare module 'vue' {
  interface GlobalComponents extends Components {}
}

export function installGlobalComponents(app: App) {
  for (const [name, component] of Object.entries(components)) app.component(name, component)
}
