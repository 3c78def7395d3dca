/*
 * Brings a new submission and the edit of a record into one form shape, finds gaps in it and
 * builds the request body. `firstUnanswered` and `submissionOf` read the answers through the same
 * `answerText`, so a required question counts as missing exactly when its answer would be sent as
 * an empty text.
 */
import { getReviewDetail, queryDetail } from '@/service/collect'
import type { CollectQuestion, CollectSubmission, CollectTopic } from '@/service/collect'
import type { CollectQuery } from '../components/urls'

export type CollectForm = Pick<CollectSubmission, 'infoId' | 'recordId'> &
  Pick<CollectTopic, 'questionList' | 'submitType' | 'submitLimitNum' | 'userSubmitRemainNum'>

/** A topic's blank form, or the answers of a record to edit. */
export async function loadForm({ id = '', recordId }: CollectQuery): Promise<CollectForm> {
  // A record's id wins over a topic's. The record holds its questions under another name.
  if (recordId) {
    const record = await getReviewDetail(recordId)
    return { ...record, questionList: record.userQuestionList }
  }
  const topic = await queryDetail(id)
  return { ...topic, infoId: topic.id, recordId: '' }
}

/**
 * ['a.png', 'b.png'] becomes 'a.png,b.png'; a missing answer and an empty list both become ''.
 */
const answerText = ({ submitContent }: CollectQuestion) => [submitContent ?? ''].flat().join(',')

/** The position, from 1, of the first required question without an answer; 0 when there is none. */
export const firstUnanswered = (questions: CollectQuestion[]) =>
  questions.findIndex((question) => question.isAnswer === 1 && !answerText(question)) + 1

export const submissionOf = ({
  infoId,
  recordId,
  questionList,
}: CollectForm): CollectSubmission => ({
  infoId,
  recordId,
  userQuestionList: questionList.map((question) => {
    // Only these fields are sent; others, such as `minimum`, stay out. This `infoId` is the
    // question's own and hides the form's.
    const { infoId, isAnswer, questionId, questionType, subtitle, title } = question
    const submitContent = answerText(question)
    return { infoId, isAnswer, questionId, questionType, submitContent, subtitle, title }
  }),
})
