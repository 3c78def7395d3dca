import { setTimeout as sleep } from 'node:timers/promises'
import type { Page, Route } from '@playwright/test'

/** Any part of a request's path: `/cart/list/v2`, or `/gateway/` for the whole back end. */
type Path = string | RegExp

/** Resolves with the function that ends the interception. */
async function intercept(page: Page, path: Path, handle: (route: Route) => Promise<void>) {
  const matches = ({ pathname }: URL) =>
    typeof path === 'string' ? pathname.includes(path) : path.test(pathname)
  await page.route(matches, handle)
  return () => page.unroute(matches, handle)
}

/** As with a dead network. */
export const failRoute = (page: Page, path: Path) => intercept(page, path, (route) => route.abort())

export const refuseRoute = (page: Page, path: Path, msg: string, code = 500) =>
  intercept(page, path, (route) => route.fulfill({ json: { code, msg } }))

/** For data that the sandbox never sends. */
export const answerRoute = (page: Page, path: Path, data: unknown) =>
  intercept(page, path, (route) => route.fulfill({ json: { code: 0, data } }))

export const delayRoute = (page: Page, path: Path, milliseconds: number) =>
  intercept(page, path, (route) => sleep(milliseconds).then(() => route.fallback()))

/** Keeps requests waiting until the returned function is called; unlike a delay, safe under load. */
export async function holdRoute(page: Page, path: Path) {
  let release!: () => void
  const released = new Promise<void>((resolve) => (release = resolve))
  await intercept(page, path, (route) => released.then(() => route.fallback()))
  return release
}
