import { service } from '@/framework'

export interface OrderShareInfo {
  shareEnable?: number | boolean
  goodsId: number
  title: string
  productQty: number
  shareImage?: string
}

export interface AfterPay {
  sparkJumpVo?: {
    /** JSON text of a link. */
    afterPaySkipJump?: string
    afterPaySkipJumpIcon?: string
  }
  /** Set when the order has joined a group. */
  groupBuy?: number | boolean
  /** The link to the warehouse that consolidates overseas parcels. */
  overseaPackageJump?: string
  /** 1 when the user still has to sign up there. */
  overseaPackageUserUnbind?: number
  overseaPackageChannel?: string
}

export const selectGoodIsShare = (orderNo: string) =>
  service.get<OrderShareInfo | null>({
    url: '/pym-order-app/api/auth/order/order_share',
    isExtra: true,
    data: { orderNo },
  })

export const getSparkJump = (data: { mainOrderNo?: string }) =>
  service.get<AfterPay | null>({
    url: '/pym-order-app/api/auth/order/after_pay',
    isExtra: true,
    data,
  })
