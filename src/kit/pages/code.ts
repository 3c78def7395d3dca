import { markRaw } from 'vue'
import type { Component } from 'vue'
import { whenIdle } from '../idle'
import type { PageLoader } from './route'

let loaders: Record<string, PageLoader> = {}
const loaded = new Map<string, Component>()

export function setPageLoaders(table: Record<string, PageLoader>) {
  loaders = table
  loaded.clear()
}

/** Loaded code is returned synchronously, so that its page renders in the next frame. */
export function loadPageCode(path: string): Component | Promise<Component> {
  return loaded.get(path) ?? fetchPageCode(path)
}

async function fetchPageCode(path: string): Promise<Component> {
  const module = await loaders[path]!()
  const code = markRaw(module.default)
  loaded.set(path, code)
  return code
}

/** The history entry restores the open pages. Offline, a reload would lose the running app. */
export async function reloadIfReachable() {
  const response = await fetch(location.pathname, { cache: 'reload' }).catch(() => {})
  if (response?.ok) location.reload()
}

export async function prefetchPage(path: string) {
  if (!loaded.has(path)) await fetchPageCode(path).catch(() => {})
}

/** Fetches the code of pages that are likely next, one after another, while the phone is idle. */
export function prefetchPages(paths: string[]) {
  const next = paths.find((path) => !loaded.has(path))
  if (!next) return
  whenIdle(async () => {
    await prefetchPage(next)
    if (loaded.has(next)) prefetchPages(paths)
  })
}
