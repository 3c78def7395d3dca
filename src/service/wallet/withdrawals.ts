import { service } from '@/framework'
import type { Failure } from '@/framework/hooks'
import { $toast } from '@/framework/utils/common'
import { showModal } from '@/kit/feedback'
import { isLost } from '@/utils/init-hooks'
import { WITHDRAWAL_RESTRICTED } from './codes'

declare module '@/kit/bus' {
  interface BusEvents {
    /** A withdrawal has been applied for. */
    updata: []
  }
}

/** The withdrawals that are still being processed. */
export interface WithdrawingSummary {
  waitWithdrawCompensate?: number
  surCompensateAmt?: number
  totalNums?: number
}

export interface WithdrawChannel {
  /** See `WITHDRAW_CHANNEL`. */
  accountType: number
  icon?: string
  label: string
  tips?: string
}

export interface WithdrawRequest {
  tradeAmt: string | number
  payPassword: string
  accountName?: string
  accountNo?: string
  accountType: string
  amtType: '2'
}

export interface WithdrawResult {
  /** For WeChat: the transfer that the user confirms in the messenger app. */
  appId?: string
  mchId?: string
  packageInfo?: string
  /** "wechat" or "alipay". */
  channelId?: string
  tradeAmt?: number
  accountNo?: string
}

export interface WithdrawRecordQuery {
  amtType: '2'
  trxType: number[]
  pageNum: number
  pageSize: number
  /** The first and the last second, as "YYYY-MM-DD HH:mm:ss". */
  createTime: string[]
}

export interface WithdrawRecord {
  /** "wechat" or "alipay". */
  paymentType?: string
  tradeAmt?: number
  /** See `WITHDRAW_STATE`. */
  state?: number
  createTime?: string
  /** When the money arrived. */
  trxTimeBack?: string
  reqNo?: string
  trxNo?: string
  accountType?: number
  userName?: string
  accountNo?: string
  failMsg?: string
  remark?: string
}

export interface WithdrawRecordPage {
  list: WithdrawRecord[]
  /** What has been paid out in the whole selection. */
  alWithdrawCompensate?: number
}

const base = '/pym-pay-account/api/auth/account'

export const getWithdraw = () =>
  service.postJson<WithdrawingSummary | null>({ url: `${base}/ka_query/compensate_withdrawing` })

export const compensateType = () =>
  service.postJson<WithdrawChannel[]>({
    url: `${base}/opt/compensate_withdraw_channel_list`,
    fallback: [],
  })

export const requestWithdrawal = (data: WithdrawRequest) =>
  service.postJson<WithdrawResult>({
    url: `${base}/opt/compensate_withdraw_new`,
    data,
    isToastError: false,
    fallback: {},
  })

/** Applies for a withdrawal through either channel. A refusal has been shown when it rejects. */
export async function weChatWithdraw(data: WithdrawRequest) {
  try {
    return await requestWithdrawal(data)
  } catch (failure) {
    const { code, msg } = failure as Failure
    if (code === WITHDRAWAL_RESTRICTED) {
      void showModal({ title: '提示', content: msg, confirmText: '知道了', showCancel: false })
    } else if (msg && !isLost(failure as Failure)) void $toast(msg)
    throw failure
  }
}

export const compensateList = (data: WithdrawRecordQuery) =>
  service.postJson<WithdrawRecordPage>({
    url: `${base}/query_compensate_withdraw_list`,
    data,
    fallback: { list: [] },
  })

export const cannalWxChatWithdraw = (data: { id: number }) =>
  service.postForm<unknown>({ url: `${base}/opt/cancel_wechat_withdraw`, data })
