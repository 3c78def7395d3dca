import type { ProductDetail, ProductId, SeckillGoods } from '@/service/product'

const pointsGoods = 4

/** As much of a product as its card knows. */
export interface KnownProduct extends ProductDetail {
  goodsLabelResponses?: { labelName: string }[]
}

let last: { id: ProductId; product: KnownProduct } | undefined

/**
 * Keeps what a card shows of a product: its page can show that too until it has the rest. Not for
 * points goods, whose price no card knows.
 */
export function rememberProduct(id: ProductId, row: Partial<SeckillGoods>) {
  const { title, image = '', thumb = image, goodsActivityLabels, shopType } = row
  if (!title || shopType === pointsGoods) return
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

/** In the size in which the phone already has it. */
function pictureOnScreen(address: string): string | undefined {
  if (!address) return
  const sourceOf = (picture: HTMLImageElement) => picture.getAttribute('src') ?? ''
  const picture = [...document.images].find(
    (image) => sourceOf(image).startsWith(address) && image.naturalWidth > 0,
  )
  return picture && sourceOf(picture)
}
