/*
 * Keeps the applications to delete an account and answers the user's calls about them. An
 * application starts under review; the user can give it up here, while approval and rejection are
 * set from outside through the exported table. Submitting checks the conditions, the phone, a
 * pending application and the reason, in that order, and the first failure is the one reported.
 */
import type {
  alert,
  cancel,
  getApply,
  getReason,
  LogoffAlert,
  setRead,
} from '@/service/user/logoff'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import { conditionsOf, needsPhone } from './conditions.ts'

export const STATUS = { UNDER_REVIEW: 0, APPROVED: 1, REJECTED: 2, GIVEN_UP: 3 } as const

export interface Application extends LogoffAlert {
  uid: number
  reason: string
  /**
   * Set only on rejected applications, which hides them from the alerts.
   */
  isRead?: boolean
}

/** The newest first. */
export const applications = table('deletionApplications', (): Application[] => [])

export const isUnderReview = ({ status }: Application) => status === STATUS.UNDER_REVIEW

/**
 * The table holds all accounts' applications, so the user's calls go through this filter and can't
 * reach those of others.
 */
const ownApplications = ({ world, account }: Call<unknown>) =>
  applications(world).filter(({ uid }) => uid === account.uid)

const findOwn = (call: Call<{ id: string }>) =>
  ownApplications(call).find(({ id }) => id === Number(call.fields.id))

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user/logoff/reason_list': (): Answer<typeof getReason> => [
    '有多个账号，想注销一个',
    '担心隐私与账号安全',
    '没有想买的商品',
    '对物流或售后不满意',
  ],

  'POST /pym-user/api/auth/user/logoff/submit_apply'(
    call: Call<{ reason: string }>,
  ): Answer<typeof getApply> {
    const { world, account, fields } = call
    // Only required conditions block; the one about leftover money doesn't.
    const unmet = conditionsOf(world, account).find(({ required, state }) => required && !state)
    if (unmet) throw new Refusal(`不满足注销条件：${unmet.desc}`)
    if (needsPhone(world, account)) throw new Refusal('请先绑定手机号')
    if (ownApplications(call).some(isUnderReview)) throw new Refusal('注销申请正在审核中')
    if (!fields.reason) throw new Refusal('请填写注销理由')
    // The length serves as a counter, which works because applications are never removed here,
    // only given a new status. Removing one could give the same id twice.
    const id = applications(world).length + 1
    // Added at the front to keep the newest first, so the first alert is about the latest
    // application.
    applications(world).unshift({
      id,
      uid: account.uid,
      reason: fields.reason,
      status: STATUS.UNDER_REVIEW,
    })
  },

  'POST /pym-user/api/auth/user/logoff/alert': (call: Call): Answer<typeof alert> =>
    ownApplications(call)
      .filter(({ isRead }) => !isRead)
      .map(({ id, status, remark }) => ({ id, status, remark })),

  'POST /pym-user/api/auth/user/logoff/cancel'(call: Call<{ id: string }>): Answer<typeof cancel> {
    const application = findOwn(call)
    if (!application || !isUnderReview(application)) throw new Refusal('该申请已审核，无法撤回')
    application.status = STATUS.GIVEN_UP
  },

  'POST /pym-user/api/auth/user/logoff/read'(call: Call<{ id: string }>): Answer<typeof setRead> {
    const application = findOwn(call)
    // An unknown id or another status is ignored without an error.
    if (application?.status === STATUS.REJECTED) application.isRead = true
  },
}
