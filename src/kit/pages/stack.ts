import { nextTick, shallowReactive } from 'vue'
import { readAddress } from './address'
import { callHook } from './hooks'
import type { BackOrigin } from './hooks'
import { lastStep } from './transition'
import type { StepKind } from './transition'
import { Page } from './page'
import type { RouteRecord } from './route'

/** `addressBar` is an address typed into the browser or linked from outside, not a reload. */
type Opening = 'push' | 'relaunch' | 'addressBar'
type Rewrite = (url: string) => string

/** Bottom first. */
export const pages = shallowReactive<Page[]>([])

const routes = new Map<string, RouteRecord>()
const rewrites: Record<Opening, Rewrite[]> = { push: [], relaunch: [], addressBar: [] }
const showListeners: ((page: Page) => void)[] = []
const changeListeners: ((step?: StepKind) => void)[] = []

let entryPath = ''
let inForeground = document.visibilityState !== 'hidden'

export function setRoutes(table: RouteRecord[], entry: string) {
  for (const record of table) routes.set(record.path, record)
  entryPath = entry
}

export const topPage = () => pages.at(-1)
export const pageBelow = () => pages.at(-2)

/** Interceptors rewrite the address before the route is looked up, in the order of registration. */
export const interceptOpening = (opening: Opening, rewrite: Rewrite) =>
  rewrites[opening].push(rewrite)

export const onPageShow = (listener: (page: Page) => void) => showListeners.push(listener)
/** Also called without a step: when a popup takes or gives back the back key. */
export const onStackChange = (listener: (step?: StepKind) => void) => changeListeners.push(listener)

/** Resolves when the page is mounted; with false when it was refused or closed before that. */
export async function push(url: string): Promise<boolean> {
  const page = createPage(rewrite('push', url))
  if (!page) return false
  page.start()
  pages.push(page)
  changed('push')
  return page.ready
}

export async function redirect(url: string): Promise<boolean> {
  const page = createPage(url)
  if (!page) return false
  close(pages.length - 1)
  page.start()
  pages.push(page)
  changed('replace')
  return page.ready
}

/**
 * With a second address, that page lies above the first, which is mounted only on going back. The
 * top page stays empty until `until` has settled.
 */
export async function relaunch(
  url: string,
  above?: string,
  until?: Promise<unknown>,
): Promise<boolean> {
  const opened = [createPage(rewrite('relaunch', url)), above && createPage(above)]
  const found = opened.filter((page) => page instanceof Page)
  const top = found.at(-1)
  if (!top) return false
  close(0)
  pages.push(...found)
  changed('replace')
  await nextTick() // let the old pages unmount first
  top.start(until)
  return top.ready
}

/**
 * Makes the back key call `close` instead of leaving the page. Returns the function that undoes it.
 */
export function closeOnBack(close: () => void, page = topPage()): () => void {
  const closers = page?.closers ?? []
  closers.push(close)
  notifyChange()
  return () => {
    if (!closers.includes(close)) return
    closers.splice(closers.indexOf(close), 1)
    notifyChange()
  }
}

/** Returns whether a page was closed. */
export function back(delta = 1, from: BackOrigin = 'code'): boolean {
  const top = topPage()
  if (from === 'system' && top?.closers.length) {
    top.closers.at(-1)!()
    return false
  }
  if (!top || callHook(top.view, 'onBackPress', { from }).includes(true)) return false
  if (pages.length === 1) {
    if (!top.record.meta?.isQuit) void relaunch(entryPath)
    return false
  }
  close(Math.max(1, pages.length - delta))
  topPage()!.start()
  changed('back')
  return true
}

/** Closes a covered page and leaves those above it open. */
export function closeCovered(page: Page) {
  close(pages.indexOf(page), 1)
  changed('replace')
}

/** Changes what a reload opens in place of this page, for a query that must act only once. */
export function setReloadAddress(page: Page, url: string) {
  page.fullPath = readAddress(url).fullPath
  notifyChange()
}

/** Opens the first page, or after a reload the whole stack with only its top page mounted. */
export function openStack(urls: string[]) {
  const found = urls.filter(Boolean).flatMap((url) => createPage(url) ?? [])
  pages.push(...(found.length ? found : [createPage(entryPath)!]))
  topPage()!.start()
  changed('replace')
}

export function setForeground(foreground: boolean) {
  inForeground = foreground
  updateShownPage()
}

/** Calls `onHide` and `onShow`: only the mounted top page is shown, and only in the foreground. */
export function updateShownPage() {
  const top = topPage()
  const lastOpaque = pages.findLastIndex((page) => !page.isTransparent)
  for (const [index, page] of pages.entries()) {
    page.visible = inForeground && index >= lastOpaque
    if (page.shown && (page !== top || !inForeground)) {
      page.shown = false
      callHook(page.view, 'onHide')
    }
  }
  if (top?.view && inForeground && !top.shown) {
    top.shown = true
    callHook(top.view, 'onShow')
    for (const listener of showListeners) listener(top)
  }
}

function createPage(url: string): Page | undefined {
  const { path } = readAddress(url)
  const record = routes.get(path)
  if (record) return new Page(url, record)
  console.error(`there is no page ${path}`)
}

export const rewrite = (opening: Opening, url: string) =>
  rewrites[opening].reduce((address, change) => change(address), url)

function close(from: number, count = Infinity) {
  for (const page of pages.splice(from, count).reverse()) {
    callHook(page.view, 'onUnload')
    page.closed()
  }
}

function changed(kind: StepKind) {
  lastStep.kind = kind
  updateShownPage()
  notifyChange(kind)
}

function notifyChange(step?: StepKind) {
  for (const listener of changeListeners) listener(step)
}
