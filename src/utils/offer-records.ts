import type { Failure } from '@/framework/hooks'
import { $push } from '@/framework/utils/common'
import { showModal } from '@/kit/feedback'
import { isLost } from './init-hooks'

interface Records {
  /** What was asked for, as in 提现. */
  action: string
  /** What may have happened, as in 申请可能已提交. */
  outcome: string
  /** The name of the place where one can see whether it has. */
  records: string
  url: string
}

/**
 * For a request that would spend or make something again if it was sent twice: pass it to `catch`.
 * After a lost answer it says that all may be done, and leads to where people can see it.
 */
export const offerRecords = (place: Records) => (failure: Failure) => {
  if (isLost(failure)) void leadTo(place)
  throw failure
}

async function leadTo({ action, outcome, records, url }: Records) {
  const content = `没有收到${action}结果，${outcome}。再次${action}前，请先查看${records}`
  if (await showModal({ title: '提示', content, confirmText: records })) await $push(url)
}
