import { service } from '@/framework/service'
import { store } from '@/framework/store'
import { device } from '@/kit/device'
import { showModal } from '@/kit/feedback'
import { host } from '@/kit/host'
import type { RawAmount } from '@/utils/amount'

export interface LogoffCondition {
  /** The deletion can't go on unless the condition is met. */
  required: boolean
  /** Whether it is met. */
  state: boolean
  desc: string
}

/** The money left in the account, in yuan. */
export interface AccountAmounts {
  balanceAmt?: RawAmount
  compensateAmt?: RawAmount
  promotionAmt?: RawAmount
  transProfitAmt?: RawAmount
}

export interface LogoffConditions {
  conditions?: LogoffCondition[] | null
  accountAmt?: AccountAmounts | null
}

export interface LogoffAlert {
  id: number
  /** 0 under review, 1 approved, 2 rejected, 3 given up. */
  status: number
  /** Why it was rejected. */
  remark?: string
}

const UNDER_REVIEW = 0
const REJECTED = 2

export const SelectLoginOff = (reason = '') =>
  service.postForm<LogoffConditions>({
    url: '/pym-user/api/auth/v2/user/logoff/conditions/get',
    data: { reason },
    needsData: true,
  })

/** Whether a phone must be bound before the account can be deleted. */
export const logoffChecnPhone = (reason = '') =>
  service.postForm<boolean>({ url: '/pym-user/api/auth/user/logoff/check_phone', data: { reason } })

export const getReason = () =>
  service.postJson<string[]>({ url: '/pym-user/api/auth/user/logoff/reason_list', fallback: [] })

export const getApply = (reason: string) =>
  service.postForm<null>({ url: '/pym-user/api/auth/user/logoff/submit_apply', data: { reason } })

/** The applications that the user must be told about. */
export const alert = () =>
  service.postJson<LogoffAlert[]>({ url: '/pym-user/api/auth/user/logoff/alert', fallback: [] })

export const isUnderReview = async () => (await alert())[0]?.status === UNDER_REVIEW

export const cancel = (id: number) =>
  service.postForm<null>({ url: '/pym-user/api/auth/user/logoff/cancel', data: { id } })

export const setRead = (id: number) =>
  service.postForm<null>({ url: '/pym-user/api/auth/user/logoff/read', data: { id } })

let running: Promise<void> | undefined

/**
 * Tells the user about their deletion application. While it is under review, the only ways past
 * the dialog are to give it up or to quit. Overlapping calls share one dialog.
 */
export function checkLogoff(): Promise<void> {
  return (running ??= showUntilOver().finally(() => (running = undefined)))
}

/** Resolves when `checkLogoff` has no dialog left to show. */
export const logoffCheckEnded = async () => running?.catch(() => {})

async function showUntilOver(): Promise<void> {
  if (!(await showApplication())) await showUntilOver()
}

/** Resolves with false when the application is still under review. */
async function showApplication(): Promise<boolean> {
  const uid = store.user.myUserId
  const [application] = await alert()
  const currentUid = store.user.myUserId
  if (currentUid !== uid) return !currentUid // the answer was about the previous user
  if (application?.status === UNDER_REVIEW) return offerToGiveUp(application)
  if (application?.status === REJECTED) await showRejection(application)
  return true
}

const reviewDialog = () => ({
  title: '注销审核中',
  content: '平台将在1个工作日内完成注销审核，审核通过后即视为注销成功！',
  confirmText: '放弃注销',
  cancelText: '确认退出',
  showCancel: device.os !== 'ios' && Boolean(host.quit), // an iOS app must not quit by itself
  persistent: true,
  unasked: true,
})

async function offerToGiveUp({ id }: LogoffAlert): Promise<boolean> {
  while (!(await showModal(reviewDialog()))) await host.quit?.()
  const isSure = await showModal({
    content: '是否确定放弃注销',
    confirmText: '是',
    cancelText: '否',
  })
  if (!isSure) return false
  return cancel(id).then(
    () => true,
    () => false,
  )
}

async function showRejection({ id, remark }: LogoffAlert) {
  await showModal({
    title: '注销失败',
    content: remark,
    showCancel: false,
    confirmText: '知道了',
    unasked: true,
  })
  await setRead(id).catch(() => {})
}
