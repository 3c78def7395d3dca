import type { BoughtGoodsEntry } from '@/service/share-cart'
import { currentConfig } from '@/utils/common'
import type { ShareData } from '@/utils/wx-share'

/** `extraCount` is added to the number of pieces on the selected cards. */
export function shareTextOf(cards: BoughtGoodsEntry[], extraCount = 0): string {
  const pieces = cards.reduce((sum, { productQty }) => sum + Number(productQty), Number(extraCount))
  return pieces > 1 ? `我买了${pieces}件商品，你也来看看吧` : '我买了这件商品，你也来看看吧'
}

/** The share data of a selection, described by its first card. */
export function shareCardOf(card: BoughtGoodsEntry, code: string, title: string): ShareData {
  const path = `/sp-marketing/share-cart/shareGood?sd=${code}`
  const picture = card.shareImage || card.goodsImg
  return {
    title,
    desc: card.title || title,
    link: currentConfig().qov + path,
    imgUrl: picture,
    miniTitle: title,
    miniPath: path,
    miniImage: picture,
  }
}
