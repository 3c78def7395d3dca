import { service } from '@/framework'
import { globalData } from '@/framework/app'
import type { Failure } from '@/framework/hooks'
import { offerRecords } from '@/utils/offer-records'

export interface CartAddition {
  skuId: number
  nums: number
  /** The code of the shared list that the product was added from. */
  shareCode?: string
  roomId?: string
  liveSource?: string
}

/** For whatever adds to the cart, which sums up what it is sent. This cart opens above any page. */
export const offerCart = (failure: Failure) =>
  offerRecords('加购', '商品可能已加入购物车', '购物车', '/sp-live/live-room/cart')(failure)

export const addToCart = ({ roomId, ...addition }: CartAddition) =>
  service
    .postJson<unknown>({
      url: '/pym-marketing/api/auth/shopping_cart/add',
      data: { ...addition, liveRoomId: roomId || globalData.liveRoomId },
    })
    .catch(offerCart)

/** Resolves with the ids of the cart lines that now hold the goods. */
export const batchAddToCart = (shoppingCars: { skuId: number; nums: number }[]) =>
  service
    .postJson<number[]>({
      url: '/pym-marketing/api/auth/shopping_cart/batch/add',
      data: { shoppingCars },
      fallback: [],
    })
    .catch(offerCart)
