/*
 * Decides which buttons an after-sale request offers. Each condition on the request's fields
 * yields one key or none, the state yields a short list of its own, and the keys are finally
 * looked up in one table. The order in which the conditions are spread is the order of the result.
 */
import { AFTERSALE_INIT, AFTERSALE_PAY_PLATFORM, AFTERSALE_PAY_SELLER } from '@/constants/order'
import type { OrderActionButton } from '@/service/order'
import { isReturningType } from './kinds'
import type { AftersaleAnswer } from './records'

export const ALL_ACTIONS = {
  cancel: { name: '取消售后', action: 'aftersale-cancel' },
  view: { name: '查看详情', action: 'aftersale-view' },
  pj: { name: '订单评价', action: 'aftersale-pj' },
  cs: { name: '联系客服', action: 'aftersale-cs' },
  send: { name: '去寄回', action: 'aftersale-send' },
  resend: { name: '已寄回', action: 'aftersale-resend' },
  pickupDetail: { name: '寄件详情', action: 'aftersale-pickup-detail' },
  edit: { name: '修改申请', action: 'aftersale-edit' },
  append: { name: '补充信息', action: 'aftersale-append' },
  needpay: { name: '运费待支付', action: 'aftersale-needpay', style: 'primary' },
  courtesyresult: { name: '结果公示', action: 'courtesyresult' },
  replenishment: { name: '重新补单', action: 'replenishment', style: 'reorder' },
} as const satisfies Record<string, OrderActionButton>

type Key = keyof typeof ALL_ACTIONS
type Request = Partial<AftersaleAnswer>

const when = (condition: unknown, key: Key) => (condition ? [key] : [])

function actionsOfState({ state, type, showBack, pickNo, isModifyType }: Request): Key[] {
  // A missing or null value becomes NaN and so equals neither 0 nor 1; a bare `Number(null)` would
  // give 0. An empty string does count as 0.
  const mustReturn = Number(showBack ?? NaN)
  if (state === AFTERSALE_INIT) return ['view', 'cancel', ...when(isModifyType, 'edit')]
  if (state === AFTERSALE_PAY_SELLER)
    return ['view', ...when(mustReturn === 1 && !pickNo, 'resend')]
  if (state !== AFTERSALE_PAY_PLATFORM) return ['view']
  const isReturning = isReturningType(type)
  // An unknown `showBack` passes this check and keeps the cancel button.
  if (isReturning && mustReturn === 0) return ['view']
  return ['view', 'cancel', ...when(isReturning && mustReturn === 1, 'send')]
}

/** The actions of a request, highest priority first. */
export function getAftersaleActions(request: Request): OrderActionButton[] {
  // A Set keeps the first position of a repeated key: in the initial state `edit` already follows
  // `cancel`, so the later `edit` changes nothing.
  const keys = new Set([
    ...when(Number(request.enableEvaluate) === 1, 'pj'),
    ...when(request.needPay, 'needpay'),
    ...when(request.pickNo, 'pickupDetail'),
    ...actionsOfState(request),
    ...when(request.showFreebieResult, 'courtesyresult'),
    ...when(request.isModifyType, 'edit'),
    ...when(request.isCancelSale, 'cancel'),
  ])
  return Array.from(keys, (key) => ALL_ACTIONS[key])
}
