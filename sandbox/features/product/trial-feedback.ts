/*
 * Serves the feedback of the one trial that has samples, a page at a time, and refuses other ids.
 */
import type { getFeedbackList } from '@/service/product'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { traits } from '../catalogue/traits.ts'
import { readFeedback } from './feedback-samples.ts'

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/auth/goods_trial/product/feedback_list'({
    fields,
  }: Call<Paging & { goodsId: number }>): Answer<typeof getFeedbackList> {
    // Converting first lets an id that arrives as text match the numeric one.
    if (Number(fields.goodsId) !== traits.trial!.goodsTrialId) throw new Refusal('试用活动不存在')
    return { ...pageOf(readFeedback(), fields), recommendPercent: 98 }
  },
}
