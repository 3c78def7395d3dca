import { markRaw, shallowReactive } from 'vue'
import type { Component, ComponentPublicInstance } from 'vue'
import { readAddress } from './address'
import type { PageQuery } from './address'
import { loadPageCode } from './code'
import type { RouteRecord } from './route'

let lastId = 0

/** One open page. It lives from its opening until it leaves the stack. */
export class Page {
  readonly id = ++lastId
  /** "pages/order/list": no slash before it, no query behind it. */
  readonly route: string
  readonly query: PageQuery
  readonly fullPath: string

  /** False for a page that a reload has left below the top: it is built when it is needed. */
  awake = false
  code: Component | null = null
  codeFailed = false
  view: ComponentPublicInstance | null = null
  title: string
  shown = false

  /** What lies open over the page; the back key closes the last first. */
  readonly closers: (() => void)[] = []

  readonly built: Promise<boolean>
  private settleBuilt!: (built: boolean) => void

  constructor(
    url: string,
    readonly record: RouteRecord,
  ) {
    const { path, query, fullPath } = readAddress(url)
    this.route = path.slice(1)
    this.query = query
    this.fullPath = fullPath
    this.title = record.window.navigationBarTitleText ?? ''
    this.built = new Promise((resolve) => (this.settleBuilt = resolve))
    return shallowReactive(this)
  }

  get isTransparent() {
    return this.record.window.background === 'transparent'
  }

  wake() {
    if (this.awake) return
    this.awake = true
    this.loadCode()
  }

  loadCode() {
    this.codeFailed = false
    const code = loadPageCode(this.record.path)
    if (!(code instanceof Promise)) this.code = code
    else
      code.then(
        (loaded) => (this.code = loaded),
        (error) => {
          console.error(`page ${this.route} did not load`, error)
          this.codeFailed = true
        },
      )
  }

  mounted(view: ComponentPublicInstance) {
    this.view = markRaw(view)
    this.settleBuilt(true)
  }

  closed() {
    this.settleBuilt(false)
  }

  /** Calls a method that the page may or may not have, as soon as the page is built. */
  async call(method: string, ...values: unknown[]) {
    this.wake()
    if (!(await this.built)) return
    const methods = this.view as unknown as Record<string, unknown>
    const handler = methods[method]
    if (typeof handler === 'function') handler(...values)
  }
}
