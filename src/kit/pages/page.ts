import { markRaw, shallowReactive } from 'vue'
import type { Component, ComponentPublicInstance } from 'vue'
import { readAddress } from './address'
import type { PageQuery } from './address'
import { loadPageCode, reloadIfReachable } from './code'
import { createPopupLayer } from './popup-layer'
import type { RouteRecord } from './route'

let lastId = 0

/** One open page. It lives from its opening until it leaves the stack. */
export class Page {
  readonly id = ++lastId
  /** Without a leading slash or a query: "pages/order/list". */
  readonly route: string
  readonly query: PageQuery
  /** The address that a browser reload opens again. */
  fullPath: string

  /** False for a page restored below the top by a reload: it is mounted only when needed. */
  started = false
  code: Component | null = null
  codeFailed = false
  view: ComponentPublicInstance | null = null
  title: string
  /** Between `onShow` and `onHide`. */
  shown = false
  /** On the screen: unlike `shown`, also below a transparent page. */
  visible = false

  readonly popupLayer = createPopupLayer()

  /** The close functions of the page's open popups; the back key calls the last one. */
  readonly closers: (() => void)[] = []

  readonly ready: Promise<boolean>
  private resolveReady!: (ready: boolean) => void

  constructor(
    url: string,
    readonly record: RouteRecord,
  ) {
    const { path, query, fullPath } = readAddress(url)
    this.route = path.slice(1)
    this.query = query
    this.fullPath = fullPath
    this.title = record.window.navigationBarTitleText ?? ''
    this.ready = new Promise((resolve) => (this.resolveReady = resolve))
    return shallowReactive(this)
  }

  get isTransparent() {
    return this.record.window.background === 'transparent'
  }

  /** The page stays empty until `until` has settled. */
  start(until?: Promise<unknown>) {
    if (this.started) return
    this.started = true
    void this.loadCode(until)
  }

  /** A second failure usually means that a new deployment has removed the page's file. */
  async retryCode() {
    await this.loadCode()
    if (this.codeFailed) await reloadIfReachable()
  }

  private async loadCode(until?: Promise<unknown>) {
    if (until) await until
    try {
      const code = loadPageCode(this.record.path)
      this.code = code instanceof Promise ? await code : code
      this.codeFailed = false
    } catch (error) {
      console.error(`page ${this.route} did not load`, error)
      this.codeFailed = true
    }
  }

  mounted(view: ComponentPublicInstance) {
    this.view = markRaw(view)
    this.resolveReady(true)
  }

  closed() {
    this.resolveReady(false)
  }

  /** Calls a method of the page, if it has one by that name, as soon as the page is mounted. */
  async call(method: string, ...values: unknown[]) {
    this.start()
    if (!(await this.ready)) return
    const methods = this.view as unknown as Record<string, unknown>
    const handler = methods[method]
    if (typeof handler === 'function') handler(...values)
  }
}
