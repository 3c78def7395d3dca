/*
 * Builds a product's block for the web pages: a link that opens its detail page in a new tab, with
 * a picture cropped to a 352 pixel square.
 */
import type { Product } from '../features/catalogue/products.ts'
import { goodsRow } from '../features/catalogue/rows.ts'
import { html } from '../html.ts'

export function productLine(product: Product, now: number) {
  const { image = '', title, sell, price } = goodsRow(product, now)
  return html`
    <a class="product" href="/#/pages/product/detail?productId=${product.id}" target="_blank">
      <img src="${image}?imageView2/1/w/352/h/352" alt="" />
      <div>
        ${title} <small>${sell}</small>
        <div class="price">￥${price}</div>
      </div>
    </a>
  `
}
