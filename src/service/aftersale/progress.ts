/*
 * Reads the messages and the progress log of one after-sale request, and appends a message with
 * pictures to it.
 */
import { service } from '@/framework'

export interface AftersaleMessage {
  leaveMsg?: string
  /** URLs joined by commas. */
  leaveImage?: string
  createTime?: string
}

/**
 * A step keeps the picture and time fields of a message but carries its text in `optLog`, so the
 * two lists can't share one text field.
 */
export interface AftersaleProgressStep extends Omit<AftersaleMessage, 'leaveMsg'> {
  /** Rich text. */
  optLog: string
}

export const getAuditMsg = (saleNo: string) =>
  service.get<AftersaleMessage[]>({
    url: '/pym-order-app/api/auth/after_sale/msg/trades',
    data: { saleNo },
    fallback: [],
  })

export const getTraces = (saleNo: string) =>
  service.get<AftersaleProgressStep[]>({
    url: '/pym-order-app/api/auth/after_sale/progress/trades',
    data: { saleNo },
    fallback: [],
  })

export const appendInfo = (data: { saleNo: string; leaveImage: string; leaveMsg: string }) =>
  service.postJson({ url: '/pym-order-app/api/auth/after_sale/msg/append', data })
