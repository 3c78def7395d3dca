/*
 * Finds the address a system notice opens. Most of the choice rests on the event type alone, but a
 * questionnaire needs a request first. An unlisted type, or a missing order or questionnaire,
 * gives undefined.
 */
import { orderDetailUrl } from '@/components/order/urls'
import { myCouponsUrl } from '@/components/user/coupon-urls'
import { questionnaireUrl, questionResultUrl } from '@/components/user/questionnaire-urls'
import type { UserMessage } from '@/service/message'
import { MESSAGE_EVENT } from '@/service/message/codes'
import { getQuestionMsg, QUESTIONNAIRE_VIEW } from '@/service/questionnaire'

/** The page that a system notice leads to, if any. */
export async function noticeUrl({ eventType, orderMsg, questionMsg }: UserMessage) {
  switch (eventType) {
    case MESSAGE_EVENT.ORDER:
      return orderMsg && orderDetailUrl({ orderNo: orderMsg.orderNo })
    case MESSAGE_EVENT.COUPON:
      return myCouponsUrl
    case MESSAGE_EVENT.QUESTIONNAIRE:
      return questionMsg && formOrResultUrl(questionMsg.qaId)
    case MESSAGE_EVENT.COMMUNITY:
      return '/sp-user/circle/index'
  }
}

/**
 * The form opens only for isSubmit 1 without isResult 1; any other pair, such as isSubmit 0, leads
 * to the result.
 */
async function formOrResultUrl(id: number) {
  const { isSubmit, isResult } = await getQuestionMsg({ id, type: QUESTIONNAIRE_VIEW.RESULT })
  return isSubmit === 1 && isResult !== 1 ? questionnaireUrl({ id }) : questionResultUrl(id)
}
