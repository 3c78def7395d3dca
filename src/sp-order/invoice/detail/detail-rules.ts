/*
 * Turns a loaded invoice into what its detail page shows: an icon with an explanation for the
 * state, and labelled rows for the title. Both are plain functions of the invoice and keep no
 * state.
 */
import { INVOICE_KIND, INVOICE_STATE, RISE_TYPE } from '@/service/invoice'
import type { InvoiceDetail } from '@/service/invoice'
import { riseTypeNames } from '../components/rise-types'

const icons = { waiting: 'a-dengdai2x', failed: 'a-quxiao2x1', done: 'a-wancheng2x' }

export const isPaper = ({ invType }: InvoiceDetail) => invType === INVOICE_KIND.PAPER

export function statusOf(invoice: InvoiceDetail): { icon: string; explanation?: string } {
  switch (invoice.stateName) {
    case INVOICE_STATE.WAITING:
    case INVOICE_STATE.ISSUING:
      return { icon: icons.waiting, explanation: '发票正在开具中，请耐心等待' }
    case INVOICE_STATE.REJECTED:
      return { icon: icons.failed, explanation: `原因：${invoice.reason ?? ''}` }
    case INVOICE_STATE.CANCELLED:
      return { icon: icons.failed }
    case INVOICE_STATE.ISSUED:
      return {
        icon: icons.done,
        explanation: isPaper(invoice)
          ? '纸质发票已发送至指定接收地址，请注意查收'
          : '电子发票已发送至指定邮箱，请注意查收',
      }
    default:
      // A state not listed above gets the finished icon and no explanation.
      return { icon: icons.done }
  }
}

/** The labels and values of the title, without the empty ones. */
export function titleRows(invoice: InvoiceDetail) {
  const { riseType = 0, riseName, taxNum, realName, cardId, receiveEmail } = invoice
  // A missing type counts as 0, so unless it equals the company type the personal rows are used.
  const ownRows =
    riseType === RISE_TYPE.COMPANY
      ? { 发票抬头: riseName, 税号: taxNum, '接收发票邮箱 ': receiveEmail }
      : { 真实姓名: realName, 身份证: cardId, 接收发票邮箱: receiveEmail }
  // A type without a label gives undefined here, and the filter then drops its row.
  const rows = Object.entries({ 抬头类型: riseTypeNames[riseType], ...ownRows })
  return rows.filter(([, value]) => value)
}
