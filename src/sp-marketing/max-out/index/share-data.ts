/*
 * Builds the share data of a full-discount activity, with a default title and the shop logo as
 * fallbacks, and turns "index?" in the link into "index/?".
 */
import type { FullDiscountActivity } from '@/service/full-discount'
import { offerShare } from '../../components/offer-share'

export function activityShare({ id, shareTitle, shareDesc, shareImage }: FullDiscountActivity) {
  const data = offerShare({
    path: '/sp-marketing/max-out/index',
    query: { activityId: id },
    title: shareTitle || '商品优惠活动',
    desc: shareDesc,
    image: shareImage || import.meta.env.VITE_SHOP_LOGO,
  })
  // The web site serves this page as a folder.
  return { ...data, link: data.link!.replace('?', '/?') }
}
