/*
 * Tells the analytics module which pages open and close, by comparing the page stack with the one
 * last reported whenever it changes. Without that module no listener is registered.
 */
import { device } from '@/kit/device'
import { host } from '@/kit/host'
import type { Page } from '@/kit/pages/page'
import { onStackChange, pages } from '@/kit/pages/stack'

export const $umeng = {
  setUid: (uid: string | number) => host.analytics?.setUid(uid),
}

/** Reports the opening and closing of every page, starting with those that are already open. */
export function startAnalytics() {
  const { analytics } = host
  if (!analytics) return
  if (device.os === 'android') analytics.init()

  let reported: Page[] = []
  const report = () => {
    // Pages are compared as objects, not by route, so two open pages with the same route count
    // separately.
    const closed = reported.filter((page) => !pages.includes(page))
    const opened = pages.filter((page) => !reported.includes(page))
    // A copy, since keeping `pages` itself would hide any change made to it in place.
    reported = [...pages]
    // Going from a, b, c to a, d ends c, then b, and after that starts d.
    for (const { route } of closed.reverse()) analytics.onPageEnd(route)
    for (const { route } of opened) analytics.onPageStart(route)
  }
  report()
  onStackChange(report)
}
