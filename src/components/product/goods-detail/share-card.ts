import { $formatQuery } from '@/framework/utils/common'
import type { ProductDetail, ProductId } from '@/service/product'
import { currentConfig } from '@/utils/common'
import type { ShareData } from '@/utils/wx-share'
import type { HalfShareRequest } from '../new-share/share-options'
import type { DetailParams } from './options'

/** What the half-screen product leaves to its host to share. */
export type HalfShare = ({ type: 'wxCard'; productId: ProductId } & ShareData) | HalfShareRequest

type LinkParams = Pick<DetailParams, 'productId' | 'selectedAttrId' | 'isChooseSku'>

/** The link keeps the variant and the mode, so the page opens as the sharer saw it. */
export function shareCardOf(
  product: ProductDetail,
  { productId, selectedAttrId, isChooseSku }: LinkParams,
): ShareData {
  const { title, shareTitle, shareDesc, shareImage, image } = product
  const query = {
    productId,
    ...(selectedAttrId && { attrId: selectedAttrId }),
    ...(isChooseSku && { isChooseSku: 1 }),
  }
  const path = `/pages/product/detail${$formatQuery(query)}`
  const template = product.shareTemplate === 1 ? product.shareTemplateImage : ''
  const picture = template || shareImage || image
  return {
    title: shareTitle || title,
    desc: shareDesc || title,
    link: currentConfig().qov + path,
    imgUrl: picture,
    miniTitle: shareTitle || title,
    miniPath: path,
    miniImage: picture,
  }
}
