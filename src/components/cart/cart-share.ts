import type { CartLine } from '@/service/cart'
import { currentConfig } from '@/utils/common'

export interface CartShare {
  title: string
  desc: string
  image: string
  link: string
  miniPath: string
}

/** The share data of a selection, described by its first line. */
export function cartShareOf({ title, image }: CartLine, shareCode: string): CartShare {
  const path = `/sp-marketing/share-cart/shareGood?sd=${shareCode}`
  return {
    title: '快来看看我分享的好物吧',
    desc: title,
    image: image ?? '',
    link: currentConfig().qov + path,
    miniPath: path,
  }
}
