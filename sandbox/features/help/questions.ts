/*
 * Turns the samples into numbered types and questions once, on loading, then answers lists and
 * lookups from them.
 */
import type { getQueDetail, getQueList, getTypeList } from '@/service/customer-question'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { faq } from './samples.ts'

/**
 * Ids follow the order of the keys in `faq`, so moving a type renumbers its questions.
 */
const types = Object.keys(faq).map((typeName, index) => ({ id: index + 1, typeName }))

/**
 * The first question of type 3 is 3 × 100 + 0 + 1 = 301. More than 100 questions in one type would
 * run into the ids of the next.
 */
const questions = types.flatMap(({ id: typeId, typeName }) =>
  Object.entries(faq[typeName]!).map(([questionTitle, answer], index) => ({
    id: typeId * 100 + index + 1,
    typeId,
    questionTitle,
    answer,
  })),
)

export const endpoints: Endpoints = {
  'POST /pym-common/api/customer/question/type/list': (): Answer<typeof getTypeList> => types,

  'POST /pym-common/api/customer/question/list': ({
    fields: { typeId, questionTitle = '' },
  }: Call<Parameters<typeof getQueList>[0]>): Answer<typeof getQueList> =>
    questions
      .filter(
        (one) => (!typeId || one.typeId === typeId) && one.questionTitle.includes(questionTitle),
      )
      .map(({ answer: _, ...question }) => question),

  'GET /pym-common/api/customer/question/getById'({ fields }: Call): Answer<typeof getQueDetail> {
    // The id is converted to a number, since the comparison is strict.
    const found = questions.find(({ id }) => id === Number(fields.id))
    if (!found) throw new Refusal('问题不存在')
    return found
  },
}
