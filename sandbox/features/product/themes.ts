import { picture } from '../../pictures.ts'
import type { Product } from '../catalogue/products.ts'

/** Of the products that have a page of their own kind: its look, and the activity it shows. */
export const themeOf = ({ terms }: Product) =>
  terms.includes('themed')
    ? JSON.stringify({
        bigBgImg: picture('wide/bag-moon.webp'),
        bgColor: 'linear-gradient(#f3e7e4, #ffffff)',
        activityId: 901,
      })
    : undefined
