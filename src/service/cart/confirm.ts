import { service } from '@/framework'
import { completeConfirmation, completeReplenishment } from './complete-confirmation'
import type { ConfirmAnswer, ConfirmInfo } from './confirm-records'
import type { ShoppingCartEntry } from './settle'

/** Ids from a page's query are texts; an empty text stands for none. */
type Id = number | string

/** The take-along goods that the user has ticked. */
export interface TakeAlongPick {
  nums: number
  qty: number
  /** A `TAKE_ALONG_TYPE`; the back end spells "source" this way. */
  souce?: number
  skuId: number
  takeAlongBuyMainGoodsId?: number
}

/** The consignee and the choices that every kind of purchase is priced with. */
export interface PricingChoices {
  addressId?: Id
  enableInsurance: number
  /** The coupons that the other consignee's order has taken. */
  useCouponIds?: Id[]
  useRedEnvelopeCodes?: Id[]
  /** The back end chooses for goods that aren't listed; `NO_COUPON` stops that. */
  selectCoupons?: { couponId: Id; goodsId: number; addressId?: Id }[]
  selectLuckyRedEnvelopes?: { redEnvelopeCode: Id; goodsId: number; addressId?: Id }[]
  selectFreightTransfers?: { goodsId: number; addressId?: Id }[]
  overseaPackageChannel?: string
  multipleSkuList?: TakeAlongPick[]
}

export interface DirectPurchase extends PricingChoices {
  skuId?: Id
  nums?: number | string
  groupBuyActId?: number
  /** The id of an order discount. */
  promotionId?: Id
}

export interface CartPurchase extends PricingChoices {
  shoppingCartIds?: Id[]
  /** Takes the place of `shoppingCartIds` when exchange goods are picked. */
  shoppingCartList?: ShoppingCartEntry[]
}

export interface ConfirmRequest extends Omit<DirectPurchase, 'promotionId'>, CartPurchase {
  orderDiscountId?: Id
}

export interface ReplenishmentLine {
  nums: number
  skuId: number
  saleNo: string
}

export interface ReplenishmentRequest {
  addressId?: Id
  enableInsurance: number
  skuInfoList: ReplenishmentLine[]
}

export const requestDirectConfirmation = (data: DirectPurchase) =>
  service.postJson<ConfirmAnswer>({
    url: '/pym-marketing/api/auth/confirm_order',
    data,
    needsData: true,
  })

export const requestCartConfirmation = (data: CartPurchase) =>
  service.postJson<ConfirmAnswer>({
    url: '/pym-marketing/api/auth/shopping_cart_confirm_order',
    data,
    needsData: true,
  })

export const requestReplenishmentConfirmation = (data: ReplenishmentRequest) =>
  service.postJson<ConfirmAnswer>({
    url: '/pym-marketing/api/auth/supplement_confirm_order',
    data,
    needsData: true,
  })

function requestConfirmation(request: ConfirmRequest) {
  const { skuId, nums, groupBuyActId, orderDiscountId, shoppingCartList } = request
  const choices: PricingChoices = {
    addressId: request.addressId,
    enableInsurance: request.enableInsurance,
    useCouponIds: request.useCouponIds,
    useRedEnvelopeCodes: request.useRedEnvelopeCodes,
    selectCoupons: request.selectCoupons,
    selectLuckyRedEnvelopes: request.selectLuckyRedEnvelopes,
    selectFreightTransfers: request.selectFreightTransfers,
    overseaPackageChannel: request.overseaPackageChannel,
    multipleSkuList: request.multipleSkuList,
  }
  if (orderDiscountId) {
    return requestDirectConfirmation({ ...choices, skuId, nums, promotionId: orderDiscountId })
  }
  if (skuId) return requestDirectConfirmation({ ...choices, skuId, nums, groupBuyActId })
  const shoppingCartIds = shoppingCartList?.length ? undefined : request.shoppingCartIds
  return requestCartConfirmation({ ...choices, shoppingCartIds, shoppingCartList })
}

/** Prices a direct purchase or cart lines for one consignee. */
export async function getConfirmInfo(request: ConfirmRequest): Promise<ConfirmInfo> {
  return completeConfirmation(await requestConfirmation(request), Boolean(request.orderDiscountId))
}

/** Prices goods that are sent again after an after-sale. */
export async function getReplenishmentConfirmInfo(request: ReplenishmentRequest) {
  const { addressId, enableInsurance, skuInfoList } = request
  return completeReplenishment(
    await requestReplenishmentConfirmation({ addressId, enableInsurance, skuInfoList }),
  )
}
