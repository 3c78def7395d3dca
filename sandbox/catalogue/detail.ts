/*
 * Builds the answer for a product page from one product of the sandbox catalogue. The offer at the
 * given time supplies the main picture and a set of fields, and those written after it win where
 * names coincide. Tables such as the parameters travel as JSON text inside the answer.
 */
import type { ProductAnswer } from '@/service/product'
import { html } from '../html.ts'
import { picture } from '../pictures.ts'
import type { Product } from './products.ts'
import { offerOf } from './rows.ts'
import { widePicture } from './wide-pictures.ts'
import { guarantee, logisticsOf, parametersOf, reminders } from './texts.ts'

/**
 * Splits at the full-width comma, so a text with one such comma gives two selling points.
 */
const clauses = (sell: string) => sell.split('，')

function describe(product: Product, image: string): string {
  const pictures = [image, widePicture(product)].filter((address) => !!address)
  return html`<p style="text-align: center">${product.sell}</p>
    ${pictures.map((address) => html`<p><img src="${address}" /></p>`)}`.text
}

/** Everything that the product's own page shows. */
export function productDetail(product: Product, now: number): ProductAnswer {
  const offer = offerOf(product, now)
  const parameters = parametersOf(product)
  // False without the term `video`, and then filtered out of `images`; otherwise the film leads
  // that list.
  const film = product.terms.includes('video') && picture(`film/${product.picture}.mp4`)
  return {
    shareSwitch: 1,
    ...offer,
    goodsId: product.id,
    images: [film, offer.image].filter(Boolean).join(','),
    contentPicParm: '?imageView2/2/w/1080',
    sellingPoint: clauses(product.sell),
    content: describe(product, offer.image),
    parameter: JSON.stringify([Object.keys(parameters), Object.values(parameters)]),
    parameterStyle: JSON.stringify(Object.keys(parameters).map(() => ({ bold: 0 }))),
    guarantee,
    logisticsExplainNew: JSON.stringify(logisticsOf(product)),
    warmReminder: JSON.stringify(reminders),
    mainAttrShow: Number(new Set(product.skuList.map((sku) => sku.thumb)).size > 1),
    skuNumber: product.skuList.length,
    wished: Number(offer.status === 10),
    hasWish: 0,
    pointsGoods: cheapestPoints(product),
  }
}

/**
 * The offer with the fewest points among the variants, or undefined if none has one. The sort
 * reorders just the array that `flatMap` made.
 */
function cheapestPoints({ skuList }: Product): ProductAnswer['pointsGoods'] {
  const offers = skuList.flatMap((sku) => sku.skuPointsInfo ?? [])
  return offers.sort((one, other) => one.points! - other.points!)[0]
}
