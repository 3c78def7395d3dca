import type { Failure } from '@/framework/hooks'
import { $push } from '@/framework/utils/common'
import { showModal } from '@/kit/feedback'
import { isLost } from './init-hooks'

const unanswered = new WeakSet<object>()

export const wasLost = (purpose: object) => unanswered.has(purpose)

/**
 * For a request that would spend or make something again if it was sent twice: pass it to `catch`.
 * After a lost answer it says that all may be done, and leads to where people can see it, such as
 * (提现, 申请可能已提交, 提现记录, its URL). So it does when the next request for the same `purpose`
 * is refused, because that may be the reason.
 */
export const offerRecords =
  (
    action: string,
    outcome: string,
    records: string,
    place: string | (() => unknown),
    purpose: object = {},
  ) =>
  (failure: Failure) => {
    if (isLost(failure)) unanswered.add(purpose)
    const content = `没有收到${action}结果，${outcome}。再次${action}前，请先查看${records}`
    if (wasLost(purpose))
      void showModal({ title: '提示', content, confirmText: records }).then((isWanted) => {
        if (isWanted) return typeof place === 'string' ? $push(place) : place()
      })
    throw failure
  }
