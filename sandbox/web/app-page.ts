/*
 * Answers links below `/qov` with a page whose button leads to the same place in the app, and
 * shows the product if the link names a known one.
 */
import { findProduct } from '../features/catalogue/products.ts'
import { html } from '../html.ts'
import { settings } from '../settings.ts'
import { appAddress } from './app-address.ts'
import { webPage } from './page.ts'
import { productLine } from './product-line.ts'
import type { WebRequest } from './request.ts'

/** The landing page of a shared link, with a button that opens the app. */
export function appPage({ world, now, path, query, fields }: WebRequest) {
  // `appAddress` splits at the site's address, so the whole link is put together again first.
  const address = appAddress(`${settings.VITE_WEB_SITE}${path}?${query}`)
  const product = findProduct(world, Number(fields.productId))
  return webPage(
    'QOV好物商城',
    html`<section>
      <h1>QOV好物商城</h1>
      ${product && productLine(product, now)}
      <a class="button" href="/#${address}">在应用中打开</a>
    </section>`,
  )
}
