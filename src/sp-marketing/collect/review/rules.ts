/*
 * Derives from a record what its review page offers: editing, withdrawing, and the text and look
 * of the enrolment bar. The functions read nothing but the record, so a fresh one is enough to
 * bring them up to date.
 */
import { CHECK_STATE, SECKILL_STATE, SUBMIT_TYPE, TOPIC_STATUS } from '@/service/collect'
import type { CollectRecord } from '@/service/collect'

/**
 * With a grab, the answers are fixed as soon as it is no longer upcoming.
 */
export const canEdit = ({ submitType, seckillEnable, seckillState }: CollectRecord) =>
  submitType === SUBMIT_TYPE.EDITABLE && (!seckillEnable || seckillState === SECKILL_STATE.UPCOMING)

export const canRevoke = ({ submitType, checkState, status }: CollectRecord) =>
  submitType === SUBMIT_TYPE.FINAL &&
  checkState === CHECK_STATE.PENDING &&
  status !== TOPIC_STATUS.ENDED

export const hasGrab = ({ seckillEnable, checkState }: CollectRecord) =>
  seckillEnable === 1 && (checkState === CHECK_STATE.PASSED || checkState === CHECK_STATE.ENROLLED)

/** What the enrolment bar shows. Only an "open" button takes a tap. */
export function grabState(record: CollectRecord) {
  const { checkState, seckillState, seckillQuotaRemain, userSeckillSuccess } = record
  const isEnrolled = checkState === CHECK_STATE.ENROLLED
  // Either sign of a place is enough: the state of the record or the success flag.
  const hasPlace = isEnrolled || userSeckillSuccess === 1
  // A missing quota becomes NaN, which is not above 0, so nothing is offered.
  const isOffered = seckillState !== SECKILL_STATE.OVER && Number(seckillQuotaRemain) > 0
  const isCounting = isOffered && !hasPlace

  if (seckillState === SECKILL_STATE.UPCOMING) return { text: '即将开抢', look: 'pale', isCounting }
  // An enrolled record keeps this text when the places run out. A place known only from
  // `userSeckillSuccess` then falls through to 名额已抢光, in the pale look instead of the grey one.
  if (isEnrolled || (isOffered && hasPlace)) return { text: '报名成功', look: 'pale', isCounting }
  if (isOffered) return { text: '立即开抢', look: 'open', isCounting }
  return { text: '名额已抢光', look: hasPlace ? 'pale' : 'grey', isCounting }
}
