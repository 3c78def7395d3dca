/*
 * Guards the route table against slips that types cannot catch: a lost or extra page, a row
 * without a file, or a page with the wrong kind of window. The expected lists are written out here
 * by hand, so a deliberate change to the routes has to be made in both places.
 */
import { expect, it } from 'vitest'
import type { RouteRecord } from '@/kit/pages/route'
import { pageFiles } from '../page-files'
import { routes } from './routes'

const pathsWhere = (matches: (route: RouteRecord) => unknown) =>
  routes.filter(matches).map(({ path }) => path)

/**
 * Expands the short lists below into routes: 'pages/index' with 'index nav' gives
 * '/pages/index/index' and '/pages/index/nav'.
 */
const inFolders = (list: Record<string, string>) =>
  Object.entries(list).flatMap(([folder, names]) =>
    names.split(' ').map((name) => `/${folder}/${name}`),
  )

it('lists every page, and only the entry page quits the app', () => {
  const packages = ['pages', 'sp-live', 'sp-marketing', 'sp-user', 'sp-order']
  const sizes = packages.map(
    (name) => pathsWhere(({ path }) => path.startsWith(`/${name}/`)).length,
  )
  // The five sizes add up to 192, so together with the next check they also prove that no route
  // lies outside these packages.
  expect(sizes).toEqual([15, 9, 66, 73, 29])
  expect(routes).toHaveLength(192)
  // Depends on the order of the table: the entry page has to be its first row.
  expect(pathsWhere(({ meta }) => meta?.isQuit)).toEqual([routes[0]!.path])
})

// A row without a file would fail only when a user opens the page, because the loader looks the
// file up at that moment.
it('has a row for every page file, and a file for every row', () => {
  const files = routes.map(({ path }) => `/src${path}.vue`)
  expect(Object.keys(pageFiles).sort()).toEqual(files.sort())
})

it('gives the title bar, the pull-down gesture and a transparent window to the right pages', () => {
  const overlays = inFolders({
    'sp-live/live-room': 'app-live-control replay-cover',
    'sp-user/upgrade': 'upgrade-popup',
    'sp-user/circle': 'app-video-control',
  })
  const titleBars = inFolders({
    'pages/richText': 'webview appWebview',
    'sp-marketing/previewVideo': 'preview-video',
  })
  const refreshed = inFolders({
    'pages/index': 'index nav',
    'pages/product': 'detail sku-list',
    'pages/order': 'detail',
    'sp-live/live-room': 'cart',
    'sp-marketing/product': 'collage-list order-discount collage-detail collage-goods collage-user',
    'sp-marketing/check-in': 'index rewards calendar submit',
    'sp-marketing/buy-reward': 'index rank',
    'sp-marketing/live': 'livesquare',
    'sp-marketing/integral': 'integralgood-detail',
    'sp-marketing/sign-in': 'index rule list',
    'sp-user/wallet': 'index withdrawal',
    'sp-user/circle': 'index second-index detail material',
    'sp-user/user': 'message',
    'sp-order/aftersale': 'evaluate detail',
    'sp-order/pickup': 'detail',
  })
  // Checks the list above rather than the routes, so that a name lost from it is noticed.
  expect(refreshed).toHaveLength(32)

  const found = {
    overlays: pathsWhere(({ window }) => window.background === 'transparent'),
    ownHeader: pathsWhere(({ window }) => window.navigationStyle !== 'custom'),
    refreshed: pathsWhere(({ window }) => window.enablePullDownRefresh),
  }
  expect(found.overlays.sort()).toEqual(overlays.toSorted())
  // Overlays belong here too: like the title bar pages, they set no `navigationStyle`, so the
  // filter for anything but 'custom' finds both, 4 + 3 routes.
  expect(found.ownHeader.sort()).toEqual([...overlays, ...titleBars].sort())
  expect(found.refreshed.sort()).toEqual(refreshed.sort())
})
