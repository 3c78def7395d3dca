import type { Failure } from '@/framework/hooks'
import { $push } from '@/framework/utils/common'
import { showModal } from '@/kit/feedback'
import { isLost } from './init-hooks'

type Records = {
  /** What was asked for, as in 提现. */
  action: string
  /** What may have happened, as in 申请可能已提交. */
  outcome: string
  /** The name of the place where one can see whether it has. */
  records: string
} & ({ url: string } | { open(): unknown })

const unanswered = new WeakSet<object>()

export const wasLost = (purpose: object) => unanswered.has(purpose)

/**
 * For a request that would spend or make something again if it was sent twice: pass it to `catch`.
 * After a lost answer it says that all may be done, and leads to where people can see it. So it does
 * when the next request for the same `purpose` is refused, because that may be the reason.
 */
export const offerRecords =
  (place: Records, purpose: object = {}) =>
  (failure: Failure) => {
    if (isLost(failure)) unanswered.add(purpose)
    if (wasLost(purpose)) void leadTo(place)
    throw failure
  }

async function leadTo(place: Records) {
  const { action, outcome, records } = place
  const content = `没有收到${action}结果，${outcome}。再次${action}前，请先查看${records}`
  if (!(await showModal({ title: '提示', content, confirmText: records }))) return
  await ('url' in place ? $push(place.url) : place.open())
}
