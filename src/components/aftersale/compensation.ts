import type { AftersaleAnswer } from '@/service/aftersale'
import { toCents } from '@/utils/amount'

/** A compensation counts only while some of it has not been taken back. */
export function standingCompensation(request: AftersaleAnswer) {
  const { totalCompensateAmt: paid, totalWithdrawCompensateAmt: withdrawn } = request
  return toCents(paid) === toCents(withdrawn) ? undefined : paid
}
