import type { checkUserAddress, getGiftDetail, getUnreceive, UserGift } from '@/service/gift'
import { GIFT_STATE } from '@/service/gift-codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { shopTime } from '../../shop-time.ts'
import { freeDeliveryType } from '../checkout/free-delivery.ts'
import { findItem } from '../checkout/items.ts'
import { requireGoodsGift } from './claim.ts'
import { giftNoOf, giftsOf, giftState } from './won-gifts.ts'
import type { WonGift } from './won-gifts.ts'

const GOODS_GIFT = 1

function describeGift(
  { world, now }: Call<unknown>,
  gift: WonGift & { skuId: number; qty: number },
): UserGift {
  const { product, sku } = findItem(world, gift.skuId, gift.qty)
  return {
    id: gift.id,
    giftNo: giftNoOf(gift),
    giftNum: gift.qty,
    giftType: GOODS_GIFT,
    giftTitle: product.title,
    giftCover: sku.thumb,
    giftImage: sku.thumb,
    description: `<p>${product.sell}</p>`,
    receiveState: giftState(gift, now),
    allotTime: shopTime(gift.allotTime),
    receiveTime: gift.claim && shopTime(gift.claim.time),
    expireTime: shopTime(gift.expireTime),
    estimateExpireTime: gift.expireTime,
    orderNo: gift.claim?.orderNo,
  }
}

export const endpoints: Endpoints = {
  'GET /pym-moments/api/auth/gift/unreceive': (call: Call): Answer<typeof getUnreceive> =>
    giftsOf(call.world, call.account.uid).filter(
      (gift) => giftState(gift, call.now) === GIFT_STATE.UNCLAIMED,
    ).length,

  'POST /pym-moments/api/auth/gift/detail': (
    call: Call<{ giftNo: string }>,
  ): Answer<typeof getGiftDetail> => describeGift(call, requireGoodsGift(call, call.fields.giftNo)),

  'POST /pym-moments/api/auth/gift/check_address'(
    call: Call<{ giftNo: string; addressId: string }>,
  ): Answer<typeof checkUserAddress> {
    const { giftNo, addressId } = call.fields
    return { freightType: freeDeliveryType(call, requireGoodsGift(call, giftNo).skuId, addressId) }
  },
}
