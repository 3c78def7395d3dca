/*
 * Maps a few product pictures to wide ones, two of which share the serum picture; other products
 * get undefined.
 */
import { picture } from '../../pictures.ts'
import type { Product } from './products.ts'

const names: Record<string, string> = {
  'bag-moon-caramel': 'bag-moon',
  'cream-cloud': 'serum',
  'scarf-wool': 'scarf',
  serum: 'serum',
  sunglasses: 'sunglasses',
}

/** Only a few products have a wide picture. */
export function widePicture(product: Product): string | undefined {
  const name = names[product.picture]
  return name && picture(`wide/${name}.webp`)
}
