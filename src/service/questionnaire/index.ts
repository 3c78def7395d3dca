import { service } from '@/framework'
import type { Questionnaire, QuestionnaireSubmission, QuestionPrize, QuestionResult } from './types'

export * from './chosen-ids'
export * from './codes'
export type * from './types'

/** `type` is a `QUESTIONNAIRE_VIEW`; the form has none of the result's own fields. */
export const getQuestionMsg = (data: { id: number | string; type: 1 | 2 }) =>
  service.postForm<QuestionResult>({
    url: '/pym-moments/api/auth/questionnaire/getById',
    data,
    needsData: true,
  })

/** The form with the user's answers filled in. */
export const getSubmitQuestion = (data: { id: string }) =>
  service.postForm<Questionnaire>({
    url: '/pym-moments/api/auth/questionnaire/check',
    data,
    needsData: true,
  })

export const SubmitQuestionnaire = (data: QuestionnaireSubmission) =>
  service.postJson<unknown>({ url: '/pym-moments/api/auth/questionnaire/submit', data })

/** Makes the result's draw, and resolves with the prizes won. */
export const userLottery = (data: { qaId: string }) =>
  service.postForm<QuestionPrize[]>({
    url: '/pym-moments/api/auth/questionnaire/lottery',
    data,
    fallback: [],
  })
