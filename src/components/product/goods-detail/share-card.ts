import { $formatQuery } from '@/framework/utils/common'
import type { ProductDetail, ProductId } from '@/service/product'
import { currentConfig } from '@/utils/common'
import type { ShareData } from '@/utils/wx-share'

interface Opened {
  productId: ProductId
  selectedAttrId: number
  isChooseSku: boolean
}

/** As what the page of a product is shared, so that it opens as the sharer sees it. */
export function shareCardOf(
  product: ProductDetail,
  { productId, selectedAttrId, isChooseSku }: Opened,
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
