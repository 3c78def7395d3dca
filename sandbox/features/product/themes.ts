import { picture } from '../../pictures.ts'
import type { Product } from '../catalogue/products.ts'

/** A themed product's page style and activity id, as JSON text. */
export const themeOf = ({ traits }: Product) =>
  traits.includes('themed')
    ? JSON.stringify({
        bigBgImg: picture('wide/bag-moon.webp'),
        bgColor: 'linear-gradient(#f3e7e4, #ffffff)',
        activityId: 901,
      })
    : undefined
