/*
 * Routes requests for the shop's web site to the functions that build its pages, passing each the
 * world, the time and the parsed query as one `WebRequest`. Links below `/qov` are taken first,
 * then short links, then the paths listed in `pages`. Other paths get a placeholder page that
 * shows the path.
 */
import { warehousePages } from '../features/addresses/warehouse-pages.ts'
import { coursePage } from '../features/gifts/courses.ts'
import { parcelMapPage } from '../features/parcels/map-page.ts'
import { webCashierPage } from '../features/payment/web-cashier.ts'
import { html } from '../html.ts'
import type { Reply, Request } from '../http.ts'
import { now } from '../world.ts'
import type { World } from '../world.ts'
import { appPage } from './app-page.ts'
import { certificatePage } from './certificate.ts'
import { customerServicePage } from './customer-service.ts'
import { demoPage } from './demo.ts'
import { webPage } from './page.ts'
import { privacyPages } from './privacy.ts'
import type { WebRequest } from './request.ts'
import { followShortLink } from './short-link.ts'
import { topicPages } from './topics.ts'

/**
 * Keys must equal the whole path: `/zhuanti/demo/` is found, but not without its last slash. If a
 * path occurs twice, the later entry wins.
 */
const pages: Record<string, (request: WebRequest) => Reply> = {
  ...topicPages,
  ...privacyPages,
  ...warehousePages,
  '/cashier/std': webCashierPage,
  '/cashier/h5': webCashierPage,
  '/zhuanti/business-school/storer-grow/': coursePage,
  '/zhuanti/demo/': demoPage,
  '/zhuanti/parcel-map/': parcelMapPage,
  '/zhuanti/qiyukf/': customerServicePage,
  '/zhuanti/report/cert-config/': certificatePage,
}

/** Serves the shop's web site. */
export function answerWeb(world: World, { path, query }: Request): Reply {
  // Of a repeated field, only the last value is kept.
  const fields = Object.fromEntries(new URLSearchParams(query))
  const request = { world, now: now(world), path, query, fields }
  if (path.startsWith('/qov')) return appPage(request)
  return followShortLink(world, path) ?? (pages[path] ?? emptyPage)(request)
}

/**
 * Can stand below its use, because `answerWeb` runs only after the module has loaded.
 */
const emptyPage = ({ path }: WebRequest) =>
  webPage(
    '敬请期待',
    html`<section>
      <h1>敬请期待</h1>
      <code>${path}</code>
    </section>`,
  )
