import { picture } from '../../pictures.ts'
import type { Product } from '../catalogue/products.ts'
import { videoSale } from '../showcase/sales.ts'

/** A themed product's page style and activity id, as JSON text. */
export function themeOf({ traits }: Product) {
  if (traits.includes('videoFeed')) return JSON.stringify({ activityId: videoSale.id })
  if (!traits.includes('themed')) return undefined
  return JSON.stringify({
    bigBgImg: picture('wide/bag-moon.webp'),
    bgColor: 'linear-gradient(#f3e7e4, #ffffff)',
    activityId: 901,
  })
}
