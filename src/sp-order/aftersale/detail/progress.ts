/*
 * Works out the step names of an aftersale request and the index of the current one. progressOf
 * builds the list from the type and state, then currentStep places the state relative to the end
 * of that list, because its length varies.
 */
import {
  AFTERSALE_CANCEL,
  AFTERSALE_CHECK,
  AFTERSALE_CLOSED,
  AFTERSALE_COMPLETE,
  AFTERSALE_INIT,
  AFTERSALE_PAY_PLATFORM,
  AFTERSALE_PAY_SELLER,
  AFTERSALE_REFUND,
  AFTERSALE_REISSUE,
  AFTERSALE_REJECT,
  AFTERSALE_REPLY,
  AFTERSALE_REVOCATION,
} from '@/constants/order'
import { isReturningType, REFUSE_AND_REISSUE, SALE_TYPE } from '@/service/aftersale'
import type { AftersaleAnswer } from '@/service/aftersale'

type Request = Pick<
  AftersaleAnswer,
  'type' | 'state' | 'refuseType' | 'stateName' | 'totalWithdrawCompensateAmt'
>

export interface Progress {
  list: string[]
  current?: number
}

const successNames: Record<number, string> = {
  [SALE_TYPE.RETURN]: '退款成功',
  [SALE_TYPE.REISSUE]: '补发成功',
  [SALE_TYPE.COMPENSATION]: '补偿成功',
  [SALE_TYPE.EXCHANGE]: '换货成功',
  [SALE_TYPE.REFUND]: '退款成功',
  [SALE_TYPE.REFUSAL]: '退款成功',
}

/**
 * These names replace the success name as the last step when a request ends in another way.
 */
const otherEndNames: Record<number, string> = {
  [AFTERSALE_REPLY]: '已回复',
  [AFTERSALE_REJECT]: '已拒绝',
  [AFTERSALE_CANCEL]: '已撤销',
  [AFTERSALE_CLOSED]: '已撤销',
}

/**
 * last is the index of the final step, and a state that matches no case gives undefined. With four
 * steps last is 3, so a request awaiting the final result is at 2.
 */
function currentStep({ type, state: code }: Request, last: number) {
  const state = Number(code)
  if (state === AFTERSALE_INIT) return 0
  if (state === AFTERSALE_PAY_PLATFORM) return 1
  if ([AFTERSALE_PAY_SELLER, AFTERSALE_CHECK, AFTERSALE_REFUND].includes(state)) return last - 1
  if ([AFTERSALE_REISSUE, AFTERSALE_COMPLETE].includes(state) || otherEndNames[state]) return last
  if (state === AFTERSALE_REVOCATION && type === SALE_TYPE.COMPENSATION) return last + 1
}

export function progressOf(request: Request): Progress {
  const { type, state, refuseType, stateName = '', totalWithdrawCompensateAmt } = request
  const isReissued = type === SALE_TYPE.REFUSAL && refuseType === REFUSE_AND_REISSUE
  const success = isReissued ? '已补发' : successNames[type]
  // An unknown type has no steps at all.
  if (!success) return { list: [], current: 0 }

  const sending = isReturningType(type) ? ['寄回商品'] : []
  const list = ['商家处理中', ...sending, '商家确认', otherEndNames[state] ?? success]
  const current = currentStep(request, list.length - 1)
  // An index equal to the length means a revoked compensation. With three steps it is 3, and
  // pushing the state's name makes it point at that new fourth step.
  if (current === list.length && totalWithdrawCompensateAmt) list.push(stateName)
  return { list, current }
}
