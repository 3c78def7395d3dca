/*
 * Keeps the sample surveys and the submissions made to them in tables that belong to a world,
 * together with the lookups that the describing code and the endpoints share. A request first gets
 * its survey from requireSurvey, then the user's own submission, then the answer to a single
 * question. The lookups hand out the stored submission itself, so a caller that changes it changes
 * the table. A separate table holds the outcome fixed for the next draw, which the panel sets and
 * the lottery endpoint uses up.
 */
import type { QuestionItem, QuestionnaireSubmission } from '@/service/questionnaire'
import { QUESTIONNAIRE_STATUS } from '@/service/questionnaire/codes'
import { day } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { COUPONS } from '../coupons/catalogue.ts'
import type { Prize } from '../prizes/prize.ts'
import { colourQuestions, surveyQuestions, voteQuestions } from './questions.ts'

export type SurveyPrize = Prize & { type: 'points' | 'coupon' | 'gift' }

export interface Survey {
  id: number
  title: string
  description: string
  startTime: number
  endTime: number
  questions: QuestionItem[]
  allowsRevote?: boolean
  showsCounts?: boolean
  /** Given for the first submission. */
  prizes?: SurveyPrize[]
  /** Can be won in one draw after submitting. */
  drawPrize?: SurveyPrize
}

export interface Submission {
  uid: number
  surveyId: number
  answers: QuestionnaireSubmission['submitList']
  /** How often it was sent; only the last answers count. */
  count: number
  /** Missing until the draw is made. */
  hasWon?: boolean
}

const surveys = table('questionnaires', (world): Survey[] => {
  // Both arguments are days counted from the world's clock, so the samples keep their phase
  // whatever the real date is: days(30, 60) hasn't started and days(-60, -30) has ended.
  const days = (start: number, end: number) => ({
    startTime: now(world) + start * day,
    endTime: now(world) + end * day,
  })
  // Spread first in each vote below, so that later fields win: survey 2 replaces these questions
  // with its own two, while surveys 3 to 5 share this one array.
  const vote = {
    description: '<p>得票最高的颜色将在下个月上新。</p>',
    questions: colourQuestions(),
    showsCounts: true,
  }
  return [
    {
      id: 1,
      title: '新品体验调查',
      description: '<p>花一分钟告诉我们你的喜好，提交即得积分、优惠券和一份小礼物。</p>',
      ...days(-3, 60),
      questions: surveyQuestions(),
      allowsRevote: true,
      prizes: [
        { type: 'points', num: 50 },
        { type: 'coupon', coupon: COUPONS.newcomer },
        { type: 'gift', skuId: 112701 },
      ],
    },
    {
      ...vote,
      id: 2,
      title: '春季新色由你定',
      ...days(-3, 60),
      questions: voteQuestions(),
      allowsRevote: true,
      drawPrize: { type: 'gift', skuId: 140101 },
    },
    { ...vote, id: 3, title: '围巾配色投票', ...days(-3, 60) },
    { ...vote, id: 4, title: '夏季新色由你定', ...days(30, 60) },
    { ...vote, id: 5, title: '冬季新色由你定', ...days(-60, -30) },
  ]
})

/**
 * None of the samples has hasWon, so user 6023 can still make the draw of survey 2.
 */
export const submissions = table('questionnaireSubmissions', (): Submission[] => {
  const vote = [
    { questionId: 1, selectIds: [11] },
    { questionId: 2, selectIds: [21, 23] },
  ]
  const survey = [
    { questionId: 1, selectIds: [14], contentList: [{ selectId: 14, selectContent: '雾霾蓝' }] },
    vote[1]!,
    { questionId: 3, selectIds: [32] },
    { questionId: 4, numberScore: 9 },
    { questionId: 5, selectContent: '希望肩带可以单独购买。' },
    { questionId: 6, selectContent: '阿岚' },
    { questionId: 7, uploadImg: picture('scenes/bag-stool.webp') },
  ]
  return [
    { uid: 6023, surveyId: 1, answers: survey, count: 1 },
    { uid: 6023, surveyId: 2, answers: vote, count: 1 },
    { uid: 6023, surveyId: 3, answers: vote.slice(0, 1), count: 1 },
  ]
})

/** The outcome that the panel has fixed for the next draw. */
export const nextDraw = table('questionnaireNextDraw', (): { wins?: boolean } => ({}))

/**
 * The id may come as text from a request. A missing id becomes NaN, which equals no survey's id
 * and ends in the refusal.
 */
export function requireSurvey(world: World, id?: number | string) {
  const survey = surveys(world).find((one) => one.id === Number(id))
  if (!survey) throw new Refusal('问卷不存在')
  return survey
}

export const submissionsTo = (world: World, { id }: Survey) =>
  submissions(world).filter(({ surveyId }) => surveyId === id)

/**
 * Relies on one submission per user and survey, which the submit endpoint keeps by updating an
 * earlier one instead of adding another.
 */
export const submissionOf = (world: World, survey: Survey, uid: number) =>
  submissionsTo(world, survey).find((submission) => submission.uid === uid)

/**
 * Needs nothing but the answers, so it also reads a list that was just sent and isn't stored yet.
 */
export const answerTo = (
  submission: Pick<Submission, 'answers'> | undefined,
  { id }: QuestionItem,
) => submission?.answers.find(({ questionId }) => questionId === id)

/**
 * The start belongs to the open time, the end doesn't: at exactly endTime the survey has ended.
 */
export function statusOf({ startTime, endTime }: Survey, time: number) {
  if (time < startTime) return QUESTIONNAIRE_STATUS.NOT_STARTED
  return time < endTime ? QUESTIONNAIRE_STATUS.OPEN : QUESTIONNAIRE_STATUS.ENDED
}
