/*
 * Pages through the feedback on the one trial in the catalogue's terms, and adds a fixed
 * percentage of recommendations.
 */
import type { PageResult } from '@/framework/page-result'
import type { TrialFeedback } from '@/service/product'
import { readFeedback } from '../catalogue/feedback.ts'
import { terms } from '../catalogue/terms.ts'
import { Refusal } from './call.ts'
import type { Call, Endpoints } from './call.ts'
import { pageOf } from './paging.ts'
import type { Paging } from './paging.ts'

interface FeedbackPage extends PageResult<TrialFeedback> {
  recommendPercent: number
}

export const trialFeedback: Endpoints = {
  'POST /pym-marketing/api/auth/goods_trial/product/feedback_list'({
    fields,
  }: Call<Paging & { goodsId: number }>): FeedbackPage {
    // The goodsId field is compared with the id of the trial. It is converted first, since it can
    // arrive as a string.
    if (Number(fields.goodsId) !== terms.trial!.goodsTrialId) throw new Refusal('试用活动不存在')
    return { ...pageOf(readFeedback(), fields), recommendPercent: 98 }
  },
}
