/*
 * Builds the links that the back end hands to the app: a key and a value, written as JSON text.
 */
import type { LinkTarget } from '@/utils/jump'
import { settings } from './settings.ts'

/** The back end sends links as JSON text. */
export const writeLink = (link: LinkTarget) => JSON.stringify(link)

/**
 * The route is encoded whole, so "/a?b=1" becomes "%2Fa%3Fb%3D1" and its own query stays inside
 * this one value.
 */
export const routeTarget = (route: string): LinkTarget => ({
  key: 'route',
  value: { route: encodeURIComponent(route) },
})

export const pageLink = (route: string) => writeLink(routeTarget(route))

export const topicLink = (name: string) =>
  writeLink({ key: 'h5', value: { url: `${settings.VITE_WEB_SITE}/zhuanti/${name}/` } })

export const customerServiceLink = () =>
  writeLink({ key: 'loginH5', value: { url: `${settings.VITE_WEB_SITE}/zhuanti/qiyukf/` } })
