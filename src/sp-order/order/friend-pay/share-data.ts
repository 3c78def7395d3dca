/*
 * Builds the title, pictures and addresses for sharing a request to pay. The link and `miniPath`
 * carry the same query, so both lead to the same order.
 */
import { $formatQuery } from '@/framework/utils/common'
import { friendPayPath } from '@/service/payment/app'
import { currentConfig } from '@/utils/common'
import type { ShareData } from '@/utils/wx-share/share-data'
import type { OrderNumbers } from './use-friend-order'

const title = '拜托帮我代付一下订单，点击链接即可打开'

export function shareData(
  uid: number | undefined,
  numbers: OrderNumbers,
  totalAmt?: string,
): ShareData {
  // The amount only travels along; the page charges the loaded order's own amount.
  const miniPath = friendPayPath + $formatQuery({ uid, ...numbers, totalAmt, friend: 1 })
  return {
    title,
    miniTitle: title,
    link: currentConfig().qov + miniPath,
    miniPath,
    imgUrl: `${import.meta.env.VITE_IMAGE_HOST}/pay-share.png`,
    miniImage: `${import.meta.env.VITE_IMAGE_HOST}/pay-share-mini.png`,
  }
}
