import { WITHDRAW_STATE } from '@/service/wallet/codes'
import { sum } from '../../money.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { channelLabels } from './bill.ts'
import type { Withdrawal } from './bill.ts'
import { debit, walletOf } from './book.ts'
import { sampleWithdrawals } from './samples.ts'

/** The newest first. */
export const withdrawals = table('withdrawals', sampleWithdrawals)

export const isPending = ({ state }: Withdrawal) =>
  state >= WITHDRAW_STATE.IN_REVIEW && state < WITHDRAW_STATE.ARRIVED

export const findPending = (world: World, reqNo?: string) =>
  withdrawals(world).find((one) => one.reqNo === reqNo && isPending(one))

/** A pending withdrawal only holds its amount; the compensation falls when the money arrives. */
export function compensationOf(world: World, uid: number) {
  const pending = withdrawals(world).filter((one) => one.uid === uid && isPending(one))
  const held = sum(pending, ({ amount }) => amount)
  return { pendingCount: pending.length, held, free: walletOf(world, uid).compensation - held }
}

export function payOut(world: World, reqNo?: string) {
  const withdrawal = findPending(world, reqNo)
  if (!withdrawal) return
  const { uid, amount, channel } = withdrawal
  debit(world, { uid, amount, kind: 'withdrawal', orderNo: reqNo, payWay: channelLabels[channel] })
  Object.assign(withdrawal, { state: WITHDRAW_STATE.ARRIVED, arrivalTime: now(world) })
}

export function failPayout(world: World, reqNo?: string) {
  const withdrawal = findPending(world, reqNo)
  if (withdrawal)
    Object.assign(withdrawal, { state: WITHDRAW_STATE.FAILED, failMsg: '收款账户异常' })
}
