import { service } from '@/framework'
import type { CouponInfo } from '@/service/coupon'
import type { ExchangePurchase, FullReduction, PromotionPick, SaleStatus } from '@/service/product'

declare module '@/kit/bus' {
  interface BusEvents {
    /** The number of lines in the cart, for the badges that show it. */
    cartNumsChange: [count: number | null]
  }
}

/** The `classificationType` of a group. */
export const CART_GROUP_TYPE = { INVALID: 3 } as const

export interface CartGroup<Line = CartLine> {
  /** The name of the group. */
  classification: string
  /** 3 for the group of lines that can no longer be bought. */
  classificationType: number
  cartDetailList: Line[]
}

export interface SharingFriend {
  userName: string
  userPhoto?: string
}

export interface CartLineAnswer {
  id: number
  goodsId: number
  /** `REMOVED_SKU_ID` when the SKU no longer exists. */
  skuId: number
  title: string
  thumb?: string
  skuPropertiesName?: string
  /** The ids of the chosen attribute values, separated by commas. */
  properties?: string
  price: number
  nums: number
  totalAmt: number
  /** The stock is below the line's quantity. */
  isLowStock?: boolean
  status: SaleStatus
  /** Milliseconds. */
  startTime: number
  endTime: number
  isHaitao?: number
  multipleNum?: number
  /** The maximum quantity per order; 0 for no limit. */
  singleLimit?: number
  /** The minimum quantity; `limitNumType` is a `LIMIT_NUM_TYPE`. */
  limitNum?: number
  limitNumType?: number
  promotionActivityVo?: ExchangePurchase
  fullDiscountActivityList?: FullReductionActivity[]
  couponGiftList?: CouponInfo[]
  /** The friends who have recommended the product. */
  cartShareUserList?: SharingFriend[]
}

export interface CartLine extends CartLineAnswer {
  image?: string
  skuName?: string
  promotionGoods?: PromotionPick[]
  /** The index of the line's group among the groups that can be bought. */
  _groupIdx?: number
}

export interface FullReductionActivity extends FullReduction {
  activityTypeName: string
}

export interface CartDiscountSummary {
  /** Missing while no discount applies. */
  fullDiscountId?: number
  /** HTML. */
  discountAmtContentStr?: string
}

const completeLine = (line: CartLineAnswer): CartLine => ({
  ...line,
  image: line.thumb,
  skuName: line.skuPropertiesName,
})

export const requestCartList = () =>
  service.postForm<CartGroup<CartLineAnswer>[] | null>({
    url: '/pym-marketing/api/auth/shopping_cart/list/v2',
  })

export async function getCartList(): Promise<CartGroup[]> {
  const groups = await requestCartList()
  return (groups ?? []).map((group) => ({
    ...group,
    cartDetailList: group.cartDetailList?.map(completeLine) ?? [],
  }))
}

export const getCartNums = () =>
  service.postJson<number | null>({ url: '/pym-marketing/api/auth/shopping_cart/goods_num' })

export const changeNum = (shoppingCartId: number, nums: number) =>
  service.postForm<unknown>({
    url: '/pym-marketing/api/auth/shopping_cart/change_num',
    data: { shoppingCartId, nums },
  })

export const changeSku = (shoppingCartId: number, skuId: number) =>
  service.postForm<unknown>({
    url: '/pym-marketing/api/auth/shopping_cart/change_sku',
    data: { shoppingCartId, skuId },
  })

export const remove = (ids: number[]) =>
  service.postForm<unknown>({
    url: '/pym-marketing/api/auth/shopping_cart/remove',
    data: { shoppingCartIds: ids.join(',') },
  })

/** Removes the lines that can no longer be bought. */
export const clear = () =>
  service.postForm<unknown>({ url: '/pym-marketing/api/auth/shopping_cart/clear' })

/** The total discount on the selected lines. */
export const comouteAmount = (data: {
  buySkuInfos: { num: number; goodsId: number; skuId: number; totalAmt: number }[]
}) =>
  service.postJson<CartDiscountSummary | null>({
    url: '/pym-activity/api/auth/full/discount/activity/cart/goods/join',
    data,
    isToastError: false,
  })
