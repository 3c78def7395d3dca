import { service } from '@/framework'
import { $toast } from '@/framework/utils/common'
import type { Failure } from '@/framework/hooks'
import { showModal } from '@/kit/feedback'

/** Failure codes of a merge. */
export const MERGE_FAILURE = {
  /** The message needs the user's attention. */
  NOT_ALLOWED: 100001,
  /** One of the orders has changed since it was loaded. */
  OUTDATED: 908001,
} as const

/** The record that the payment of several orders starts from. */
export interface MergedOrder {
  mainOrderNo: string
  orderNo?: string
  autoCancelTime?: number
  paySupports?: string
  wxFriendPay?: number | boolean
}

interface MergeRequest {
  mergeOrders: string[]
  totalAmt: number | string
  existPrmotionOrder: boolean
}

export const requestMerge = (data: MergeRequest) =>
  service.postJson<MergedOrder>({
    url: '/pym-order-engine/api/auth/order/trade/merge_order',
    data,
    isToastError: false,
    needsData: true,
  })

export async function mergeOrder(data: MergeRequest) {
  try {
    return await requestMerge(data)
  } catch (failure) {
    const { code, msg } = failure as Failure
    if (code === MERGE_FAILURE.NOT_ALLOWED)
      void showModal({ title: '提示', content: msg, showCancel: false })
    else if (msg) void $toast(msg)
    throw failure
  }
}
