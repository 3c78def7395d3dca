/*
 * Builds the help page: a greeting, followed by the product, order and after-sale number of the
 * enquiry, as far as each is given.
 */
import { findProduct } from '../features/catalogue/products.ts'
import { html } from '../html.ts'
import { webPage } from './page.ts'
import { productLine } from './product-line.ts'
import type { WebRequest } from './request.ts'

/** The subject of the enquiry, as the app passes it. */
interface Options {
  /**
   * May arrive as either type, hence the `Number()` before the lookup.
   */
  productId?: number | string
  orderNo?: string
  saleNo?: string
}

export function customerServicePage({ world, now, fields }: WebRequest) {
  // A missing or empty field counts as `{}`, since `JSON.parse` would throw on an empty string.
  const { productId, orderNo, saleNo }: Options = JSON.parse(fields.options || '{}')
  const product = findProduct(world, Number(productId))
  return webPage(
    'QOV客服',
    html`
      <h1>QOV客服</h1>
      <section>您好，请问有什么可以帮您？</section>
      ${[
        ...(product ? [html`<section>${productLine(product, now)}</section>`] : []),
        ...(orderNo ? [html`<section>订单编号 ${orderNo}</section>`] : []),
        ...(saleNo ? [html`<section>售后编号 ${saleNo}</section>`] : []),
      ]}
    `,
  )
}
