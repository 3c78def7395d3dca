import { service } from '@/framework'

export interface QuestionnaireState {
  /** 1 while the user may submit it. */
  isSubmit?: number
  /** 1 when the result is shown instead of the form. */
  isResult?: number
}

/** `type` 1 asks for the form, 2 for the result. */
export const getQuestionMsg = (data: { id: number | string; type: 1 | 2 }) =>
  service.postForm<QuestionnaireState>({
    url: '/pym-moments/api/auth/questionnaire/getById',
    data,
    needsData: true,
  })
