import type { ProductDetail, ProductId, SeckillGoods } from '@/service/product'
import { SHOP_TYPE } from '@/service/product/codes'

/** The part of a product's details that its card already has. */
export interface KnownProduct extends ProductDetail {
  goodsLabelResponses?: { labelName: string }[]
}

let last: { id: ProductId; product: KnownProduct } | undefined

/**
 * Remembers a card's data, so that the product page can show it while loading. Skips points goods,
 * because cards don't have their points price.
 */
export function rememberProduct(id: ProductId, row: Partial<SeckillGoods>) {
  const { title, image = '', thumb = image, goodsActivityLabels, shopType } = row
  if (!title || shopType === SHOP_TYPE.POINTS) return
  const picture = pictureOnScreen(thumb) ?? image
  const banner = { type: 'image' as const, url: picture, title, image: picture }
  last = {
    id,
    product: {
      ...row,
      goodsId: Number(id),
      title,
      goodsLabelResponses: goodsActivityLabels,
      images: picture,
      banners: picture ? [banner] : [],
      _banners: [],
    },
  }
}

export const recallProduct = (id: ProductId) =>
  String(last?.id) === String(id) ? last!.product : undefined

/** The URL of the size that is already loaded, so that the picture appears at once. */
function pictureOnScreen(address: string): string | undefined {
  if (!address) return
  const sourceOf = (picture: HTMLImageElement) => picture.getAttribute('src') ?? ''
  const picture = [...document.images].find(
    (image) => sourceOf(image).startsWith(address) && image.naturalWidth > 0,
  )
  return picture && sourceOf(picture)
}
