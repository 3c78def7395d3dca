/*
 * Turns a stored survey and a user's submission into the shapes that the app reads. The form is
 * the base; the result adds the draw, the prizes, the user's own answers and the vote counts on
 * top of it. Everything is worked out anew from the tables in book.ts on each call, and the stored
 * questions are copied, not changed.
 */
import type {
  QuestionItem,
  Questionnaire,
  QuestionPrize,
  QuestionResult,
} from '@/service/questionnaire'
import { QUESTIONNAIRE_PRIZE, QUESTIONNAIRE_STATUS } from '@/service/questionnaire/codes'
import { sum } from '../../money.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { describePrize } from '../prizes/prize.ts'
import { answerTo, statusOf, submissionOf, submissionsTo } from './book.ts'
import type { Survey, SurveyPrize } from './book.ts'

export function describeForm(world: World, survey: Survey, uid: number): Questionnaire {
  const { id, title, description, allowsRevote = false } = survey
  const status = statusOf(survey, now(world))
  const hasSubmitted = Boolean(submissionOf(world, survey, uid))
  // The flags are numbers, not booleans. A survey can be sent while it is open, and a second time
  // only with allowsRevote; isReSubmit doesn't look at the status.
  return {
    id,
    title,
    description,
    status,
    isSubmit: Number(status === QUESTIONNAIRE_STATUS.OPEN && (!hasSubmitted || allowsRevote)),
    isResult: Number(hasSubmitted),
    isReSubmit: Number(hasSubmitted && allowsRevote),
    isShare: 1,
    questionList: survey.questions,
  }
}

export function answeredQuestions(world: World, survey: Survey, uid: number): QuestionItem[] {
  const own = submissionOf(world, survey, uid)
  // The answer's fields are laid over a copy of the question. Without an answer the spread adds
  // nothing.
  return survey.questions.map((question) => ({ ...question, ...answerTo(own, question) }))
}

function withCounts(world: World, survey: Survey, question: QuestionItem): QuestionItem {
  const votes = submissionsTo(world, survey).flatMap(
    (submission) => answerTo(submission, question)?.selectIds ?? [],
  )
  const options = question.selectionList ?? []
  // The sample votes in virtualNum count towards the total along with the real ones. With a single
  // vote for option 11, the colour question has 1 + 2508 = 2509.
  const total = votes.length + sum(options, ({ virtualNum = 0 }) => virtualNum)
  const selectionList = options.map((option) => {
    const selectNum = votes.filter((id) => id === option.id).length
    // Without any votes this is 0 / 0, and the fallback turns NaN into 0. In the example above
    // option 11 gets (1 + 1286) / 2509, shown as 51%. Where several options may be chosen, this is
    // a share of the choices, not of the people.
    const share = (selectNum + (option.virtualNum ?? 0)) / total || 0
    return { ...option, selectNum, percent: `${Math.round(100 * share)}%` }
  })
  return { ...question, selectionList }
}

const prizeTypes = {
  points: QUESTIONNAIRE_PRIZE.POINTS,
  coupon: QUESTIONNAIRE_PRIZE.COUPON,
  gift: QUESTIONNAIRE_PRIZE.PICTURED_GIFT,
}

export function describeAward(world: World, prize: SurveyPrize): QuestionPrize {
  const { img, desc } = describePrize(world, prize)
  return { awardType: prizeTypes[prize.type], awardImage: img, awardContent: desc }
}

export function describeResult(world: World, survey: Survey, uid: number): QuestionResult {
  const own = submissionOf(world, survey, uid)
  // A won draw shows the draw prize alone. Otherwise a submission shows the prizes for taking
  // part, and a user without one gets an empty list. hasWon is set only where a drawPrize exists,
  // hence the assertion.
  const prizes = own?.hasWon ? [survey.drawPrize!] : ((own && survey.prizes) ?? [])
  // canLottery runs the other way round from the other flags: 0 while a submission waits for its
  // draw, 1 after the draw or without a submission.
  return {
    ...describeForm(world, survey, uid),
    successMsg: '感谢参与，你的每个回答我们都会认真看',
    submitNum: own?.count,
    awardType: Number(Boolean(survey.drawPrize)),
    canLottery: own && own.hasWon === undefined ? 0 : 1,
    isLottery: Number(Boolean(own?.hasWon)),
    awardList: prizes.map((prize) => describeAward(world, prize)),
    isCheck: Number(Boolean(survey.showsCounts)),
    questionList: answeredQuestions(world, survey, uid).map((question) =>
      withCounts(world, survey, question),
    ),
  }
}
