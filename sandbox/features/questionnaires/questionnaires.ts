/*
 * Answers the app's questionnaire calls: showing a form or a result, taking a submission and
 * making the draw. Submitting checks the date and the right to send, then every question, and only
 * then stores anything, so a refused submission leaves no trace. The first submission pays the
 * survey's prizes at once, while the draw is a separate call that needs a stored submission.
 */
import type {
  getQuestionMsg,
  getSubmitQuestion,
  QuestionAnswer,
  QuestionItem,
  QuestionnaireSubmission,
  SubmitQuestionnaire,
  userLottery,
} from '@/service/questionnaire'
import { QUESTIONNAIRE_VIEW, SELECTION } from '@/service/questionnaire/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { creditPrize } from '../prizes/credit.ts'
import { answerTo, nextDraw, requireSurvey, submissionOf, submissions } from './book.ts'
import { answeredQuestions, describeAward, describeForm, describeResult } from './describe.ts'

const ODDS_TO_WIN = 0.5

function checkAnswer(question: QuestionItem, answer: QuestionAnswer = {}) {
  const { title, isAnswer, selectionType, selectionList = [], optionQuantity = 1 } = question
  const { selectIds = [], selectContent, uploadImg, numberScore } = answer
  // Text made of spaces doesn't count as an answer, and neither does a score of 0.
  const isAnswered = selectIds.length || selectContent?.trim() || uploadImg || numberScore
  if (isAnswer && !isAnswered) throw new Refusal(`请回答「${title}」`)
  // Only EXACTLY sets a lower limit. With an optionQuantity of 2 it takes two choices, whereas an
  // optional question with AT_MOST takes none, one or two. Without an optionQuantity the upper
  // limit is 1.
  const fewest = selectionType === SELECTION.EXACTLY ? optionQuantity : 0
  // A question without options knows no ids, so sending it any choice is refused.
  const areKnown = selectIds.every((id) => selectionList.some((option) => option.id === id))
  if (!areKnown || selectIds.length < fewest || selectIds.length > optionQuantity) {
    throw new Refusal(`「${title}」的选择有误`)
  }
}

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/questionnaire/getById'({
    world,
    account,
    fields,
  }: Call): Answer<typeof getQuestionMsg> {
    const describe =
      Number(fields.type) === QUESTIONNAIRE_VIEW.RESULT ? describeResult : describeForm
    return describe(world, requireSurvey(world, fields.id), account.uid)
  },

  'POST /pym-moments/api/auth/questionnaire/check'({
    world,
    account: { uid },
    fields,
  }: Call): Answer<typeof getSubmitQuestion> {
    const survey = requireSurvey(world, fields.id)
    return {
      ...describeForm(world, survey, uid),
      questionList: answeredQuestions(world, survey, uid),
    }
  },

  'POST /pym-moments/api/auth/questionnaire/submit'({
    world,
    account: { uid },
    fields: { qaId, submitList: answers },
  }: Call<QuestionnaireSubmission>): Answer<typeof SubmitQuestionnaire> {
    const survey = requireSurvey(world, qaId)
    const earlier = submissionOf(world, survey, uid)
    // Asks the same flag that the app gets, so the form and this check can't disagree. An earlier
    // submission decides which reason is given.
    if (!describeForm(world, survey, uid).isSubmit) {
      throw new Refusal(earlier ? '您已经提交过了' : '不在活动时间内')
    }
    for (const question of survey.questions) checkAnswer(question, answerTo({ answers }, question))

    // Leaves hasWon as it is and returns before the prizes, so voting again earns neither a second
    // draw nor a second payment.
    if (earlier) return void Object.assign(earlier, { answers, count: earlier.count + 1 })
    submissions(world).push({ uid, surveyId: survey.id, answers, count: 1 })
    for (const prize of survey.prizes ?? []) creditPrize(world, uid, prize, survey.title)
  },

  'POST /pym-moments/api/auth/questionnaire/lottery'({
    world,
    account: { uid },
    fields,
  }: Call): Answer<typeof userLottery> {
    const survey = requireSurvey(world, fields.qaId)
    const own = submissionOf(world, survey, uid)
    if (!own || !survey.drawPrize) throw new Refusal('没有抽奖资格')
    if (own.hasWon !== undefined) throw new Refusal('您已经抽过奖了')

    // With ?? a fixed false stays a loss, and only undefined goes on to chance. Storing the result
    // is what makes the check above refuse a second draw.
    own.hasWon = nextDraw(world).wins ?? Math.random() < ODDS_TO_WIN
    // Uses up the fixed outcome, so the following draw is left to chance again.
    delete nextDraw(world).wins
    // A loss is a normal answer with an empty list, not a refusal.
    if (!own.hasWon) return []
    creditPrize(world, uid, survey.drawPrize, survey.title)
    return [describeAward(world, survey.drawPrize)]
  },
}
