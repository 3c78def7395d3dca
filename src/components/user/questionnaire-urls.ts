import { $formatQuery } from '@/framework/utils/common'

/** The `result` of the questionnaire's query. */
export const FORM_MODE = { MY_ANSWERS: 1, ANSWER_AGAIN: 2 } as const

export interface QuestionnaireQuery {
  id: number | string
  /** A `FORM_MODE`. Without one, the questionnaire's state decides what is shown. */
  result?: number
}

export const questionnaireUrl = (query: QuestionnaireQuery) =>
  `/sp-user/user/questionnaire${$formatQuery(query)}`

export const questionResultUrl = (quesId: number | string) =>
  `/sp-user/user/questionresult${$formatQuery({ quesId })}`
