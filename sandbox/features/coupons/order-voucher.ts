/*
 * Adds the gift behind a voucher to the details of the order that used it. The listener is
 * registered on import and changes the answer in place; an order without a voucher is left as it
 * was.
 */
import { yuan } from '../../money.ts'
import { picture } from '../../pictures.ts'
import { orderDetailed } from '../orders/order-events.ts'
import { coupons } from './book.ts'

orderDetailed.on((world, { orderNo }, answer) => {
  const voucher = coupons(world).find((one) => one.orderNo === orderNo && one.kind === 'voucher')
  if (!voucher) return
  answer.couponGiftOrder = {
    couponName: voucher.name,
    couponIcon: voucher.picture && picture(voucher.picture),
    giftWorth: yuan(voucher.value),
    goodsInfoList: answer.products.map(({ productId, productName, productImg, skuName }) => ({
      goodsId: productId,
      goodsName: productName,
      goodsImage: productImg,
      skuName,
    })),
  }
})
