/*
 * Assembles the answer for a product's own page from the catalogue row, the shop's texts and the
 * product's traits. `productDetail` computes the offer for the given time once and passes its
 * image on to the gallery and the certificates. Several fields are JSON text inside the answer, so
 * they are stringified here.
 */
import type { ProductAnswer } from '@/service/product'
import { SHOP_TYPE } from '@/service/product/codes'
import { picture } from '../../pictures.ts'
import type { Product } from '../catalogue/products.ts'
import { offerOf, widePicture, videoOf } from '../catalogue/rows.ts'
import { scenesOf } from '../catalogue/scenes.ts'
import { descriptionOf } from './description.ts'
import { guarantee, logisticsOf, parametersOf, reminders } from './texts.ts'
import { themeOf } from './themes.ts'

/** The gallery: the video first, then each colour, then the lifestyle photos. */
function bannerOf(product: Product, image: string): string {
  const video = videoOf(product)
  const colours = product.skuList.map((sku) => sku.thumb)
  const scenes = scenesOf(product).map((scene) => scene.image)
  // A product without scenes falls back to its wide picture.
  const photos = scenes.length ? scenes : [widePicture(product)]
  // The set keeps the first place of a repeated picture, and the filter drops an absent video.
  // With no video, image a, colours a and b and wide picture w, the result is "a,b,w".
  return [...new Set([video, image, ...colours, ...photos])].filter(Boolean).join(',')
}

/** Everything that the product's own page shows. */
export function productDetail(product: Product, now: number): ProductAnswer {
  const offer = offerOf(product, now)
  const parameters = parametersOf(product)
  // SKUs that differ only in size share a thumbnail, so distinct thumbnails count the colours.
  const colours = new Set(product.skuList.map((sku) => sku.thumb))
  // Order matters, as later keys win: a `shareSwitch` in the offer would replace the default 1,
  // while the fields below the spreads replace the offer's.
  return {
    shareSwitch: 1,
    ...offer,
    ...certificatesOf(product, offer.image),
    goodsId: product.id,
    images: bannerOf(product, offer.image),
    contentPicParm: '?imageView2/2/w/1080',
    content: descriptionOf(product),
    parameter: JSON.stringify([Object.keys(parameters), Object.values(parameters)]),
    parameterStyle: JSON.stringify(Object.keys(parameters).map(() => ({ bold: 0 }))),
    guarantee,
    logisticsExplainNew: JSON.stringify(logisticsOf(product)),
    warmReminder: JSON.stringify(reminders),
    mainAttrShow: Number(colours.size > 1),
    openSkuChangeId: colours.size > 1 ? product.attrList[0]!.id : undefined,
    skuNumber: product.skuList.length,
    specialStyle: themeOf(product),
    wished: Number(offer.shopType !== SHOP_TYPE.POINTS),
    pointsGoods: cheapestPoints(product),
  }
}

/** The certificates and notices of black-diamond and cross-border goods. */
function certificatesOf({ traits }: Product, image: string): Partial<ProductAnswer> {
  // Spreading `false` adds nothing, so a product without either trait gets an empty object.
  return {
    ...(traits.includes('blackDiamond') && {
      sellingPoint: ['一位匠人从头做到尾', '每件刻有编号', '终身免费保养'],
      guaranteeImageShow: 1,
      guaranteeImageDesc: '逐件质检，附防伪证书',
      guaranteeImages: image,
    }),
    ...(traits.includes('crossBorder') && {
      afterSalesInstructionsImage: picture('after-sales-abroad.svg'),
    }),
  }
}

function cheapestPoints({ skuList }: Product): ProductAnswer['pointsGoods'] {
  // SKUs without points offers vanish here, and a product with none at all ends with `cheapest`
  // undefined, which is then the answer.
  const offers = skuList.flatMap((sku) => sku.skuPointsInfo ?? [])
  const [cheapest] = offers.toSorted((one, other) => one.points! - other.points!)
  // True when some offer costs other points than the cheapest. Offers of 100 and 200 points set
  // `startingPrice`; two offers of 100 leave it undefined.
  const isLowest = offers.some(({ points }) => points !== cheapest!.points)
  return cheapest && { ...cheapest, startingPrice: isLowest ? cheapest.price : undefined }
}
