/*
 * Builds a product's details as an HTML string: the centred title, the wide picture, one captioned
 * figure for each scene, then notes on material and care.
 */
import { html } from '../../html.ts'
import type { Product } from '../catalogue/products.ts'
import { widePicture } from '../catalogue/rows.ts'
import { scenesOf } from '../catalogue/scenes.ts'
import { care, materialOf } from './texts.ts'

const centred = 'text-align: center'

const figure = (image: string, caption: string) => html`
  <p><img src="${image}" alt="${caption}" /></p>
  <p style="${centred}">${caption}</p>
`

/**
 * Heading and text are separate parameters so that the pair from `materialOf` can be spread into
 * them.
 */
const note = (heading: string, text?: string) => html`<p><b>${heading}</b>：${text}。</p>`

/** The rich text of the product page's details. */
export const descriptionOf = (product: Product): string =>
  html`
    <h3 style="${centred}">${product.title}</h3>
    ${figure(widePicture(product), product.sell)}
    ${scenesOf(product).map(({ image, caption }) => figure(image, caption))}
    ${note(...materialOf(product))} ${note('保养', care[product.category])}
  `.text.trim()
