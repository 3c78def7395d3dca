/*
 * Turns a message into the short texts shown under its title. The event type picks the detail
 * object to read, and messageLines then drops whatever came out empty.
 */
import type { UserMessage } from '@/service/message'
import { MESSAGE_EVENT } from '@/service/message/codes'

/**
 * A missing value leaves the bare label, which isn't empty and so passes the filter.
 */
const labelled = (label: string, value?: string | null) => label + (value ?? '')

function linesOf({ eventType, orderMsg, questionMsg, momentsMsg, ...message }: UserMessage) {
  if (eventType === MESSAGE_EVENT.ORDER && orderMsg) {
    const { orderNo, productName, msg } = orderMsg
    return [labelled('订单编号：', orderNo), labelled('商品名称：', productName), msg]
  }
  if (eventType === MESSAGE_EVENT.QUESTIONNAIRE && questionMsg)
    return [labelled('活动名称：', questionMsg.questionTitle), questionMsg.msg]
  if (eventType === MESSAGE_EVENT.COMMUNITY && momentsMsg) {
    const { materialTitle, reason } = momentsMsg
    const published = labelled('发布时间：', message.createdAt)
    return [labelled('标题：', materialTitle), published, reason && `原因：${reason}`]
  }
  // Also reached by a known event type whose detail object is missing.
  return [message.content]
}

/** The lines below a message's title. */
export const messageLines = (message: UserMessage) =>
  linesOf(message).filter((line): line is string => Boolean(line))
