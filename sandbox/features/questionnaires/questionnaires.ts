import type { getQuestionMsg } from '@/service/questionnaire'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'

const questionnaires = [{ id: 1, title: '新品体验调查', isSubmit: 1, isResult: 0 }]

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/questionnaire/getById'({
    fields,
  }: Call): Answer<typeof getQuestionMsg> {
    const found = questionnaires.find(({ id }) => id === Number(fields.id))
    if (!found) throw new Refusal('问卷不存在')
    return found
  },
}
