/*
 * Loads a health assessment record and the goods recommended for it, and books or cancels a
 * reminder for such goods. Both reads take the `recordCode` of the assessment and have `{}` as
 * their fallback, so callers must cope with a record without fields and with a missing
 * `goodsList`.
 */
import { service } from '@/framework'

export interface AssessmentRecord {
  recordCode?: string
  /** Like "2030-05-01 20:00:00". */
  createTime?: string
  userName?: string
  healthTarget?: string
  bmi?: number | string
}

export interface ProgramGoods {
  goodsId: number
  title: string
  image?: string
  price?: number
  /** A `SALE_STATUS`, or one of `OFF_SHELF_STATUSES`. */
  status: number
  /**
   * Either a number or text, so convert it before comparing or counting down.
   */
  startTime?: number | string
  endTime?: number | string
  /** A `REMIND_STATE`. */
  remindState?: number
  labelRemark?: string
}

interface Reminder {
  goodsId: number
  recordCode?: string
}

export const getNewReportList = (data: { recordCode: string }) =>
  service.get<AssessmentRecord>({
    url: '/pym-health/api/auth/health/assessment/record/detail',
    data,
    fallback: {},
  })

export const getNewReportProgram = (data: { recordCode: string }) =>
  service.get<{ goodsList?: ProgramGoods[] }>({
    url: '/pym-health/api/auth/health/assessment/recommend/recommend/programs',
    data,
    fallback: {},
  })

/**
 * The answer is untyped and holds no new `remindState` to rely on; `cancelRemindMeGood` takes the
 * same fields to undo this.
 */
export const remindMeGood = (data: Reminder) =>
  service.postJson<unknown>({ url: '/pym-health/api/auth/goods/remind/add', data })

export const cancelRemindMeGood = (data: Reminder) =>
  service.postJson<unknown>({ url: '/pym-health/api/auth/goods/remind/cancel', data })
