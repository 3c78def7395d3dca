import type { BoughtGoodsEntry } from '@/service/share-cart'
import { currentConfig } from '@/utils/common'
import type { ShareData } from '@/utils/wx-share'

/** `others` joins the pieces of the chosen cards. */
export function shareTextOf(cards: BoughtGoodsEntry[], others = 0): string {
  const pieces = cards.reduce((sum, { productQty }) => sum + productQty, others)
  return pieces > 1 ? `我买了${pieces}件商品，你也来看看吧` : '我买了这件商品，你也来看看吧'
}

/** The first card stands for all. */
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
