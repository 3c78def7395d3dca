import { service } from '@/framework'
import { requestOrderDiscountProgress } from '@/service/cart/order-discount'
import type { OrderDiscount, ProductId } from '@/service/product'
import type { QualifyingGoods } from '@/service/promotion'
import { pathSegment } from '@/utils/path-segment'

/** Lets a user whose paid orders reach a threshold buy some goods at exchange prices. */
export interface OrderDiscountActivity extends OrderDiscount {
  name: string
  subName?: string
  image?: string
  /** An `EXCHANGE_STATE`. */
  state?: number
  startTime?: string
  endTime?: string
  /** A `GOODS_SCOPE`. */
  goodsScope?: number
  goodsList?: QualifyingGoods[]
  /** HTML. */
  content?: string
  shareTitle?: string
  shareImage?: string
}

export interface OrderDiscountGoods {
  id: number
  title: string
  thumb?: string
  /** The exchange price. */
  price?: number
  marketPrice?: number
  stock?: number
  /** A `SALE_STATUS`, or `SALE_PREVIEW`. */
  status?: number
  startTime?: number | string
  endTime?: number | string
}

export const getDetail = (id: ProductId) =>
  service.get<OrderDiscountActivity>({
    url: `/pym-activity/api/full_amount_discount/detail/${pathSegment(id)}`,
    needsData: true,
  })

export const getProducts = (id: ProductId) =>
  service.get<OrderDiscountGoods[]>({
    url: `/pym-activity/api/full_amount_discount/sale_goods/${pathSegment(id)}`,
    fallback: [],
  })

export const getProgress = (id: ProductId) => requestOrderDiscountProgress(id, true)
