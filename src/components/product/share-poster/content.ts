/*
 * Turns the options of a share into what a poster needs: the product, its pictures and the page
 * and scene for the QR code. A cart gives one picture and its share code; a single product gives
 * one picture for each entry of `images`.
 */
import noPicture from '@/assets/no-picture.svg'
import { $isVideo } from '@/framework/utils/common'
import { goodsOf } from '../new-share/share-options'
import type { SharedGoods, ShareSheetOptions } from '../new-share/share-options'

export interface PosterContent {
  product: SharedGoods
  productImgList: string[]
  code: { page: string; scene: string }
  posteType?: string
  posteShareText?: string
}

/** `undefined` for a product record without `images`. */
export function posterContentOf(
  options: ShareSheetOptions,
  uid?: number,
): PosterContent | undefined {
  const product = goodsOf(options)
  // Without a user the scene keeps an empty `uid=`.
  const sharer = `uid=${uid || ''}`
  if (options.type) {
    return {
      product,
      productImgList: [pictureOf(product.goodsImg || product.image || product.shareImage)],
      code: {
        page: 'sp-marketing/share-cart/shareGood',
        scene: `sd=${options.shareCode},${sharer}`,
      },
      posteType: options.type,
      posteShareText: options.shareText || '快来看看我分享的更多好物吧!',
    }
  }
  // An empty string passes and splits into one empty entry, which becomes the placeholder.
  if (product.images == null) return
  const attribute = product.selectedAttrId ? `,aid=${product.selectedAttrId}` : ''
  return {
    product,
    productImgList: product.images.split(',').map(pictureOf),
    code: {
      page: 'pages/product/detail',
      scene: `pid=${product.goodsId},${sharer}${attribute}`,
    },
  }
}

/**
 * Videos are replaced rather than dropped, so each poster keeps the index of its entry.
 */
const pictureOf = (url = '') => (url && !$isVideo(url) ? url : noPicture)
