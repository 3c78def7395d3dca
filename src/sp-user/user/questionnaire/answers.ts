import { chosenIds, QUESTION_TYPE, SELECTION, TEXT_LINES } from '@/service/questionnaire'
import type { QuestionAnswer, QuestionItem } from '@/service/questionnaire'

/** What the user has entered for one question. */
export interface Answer {
  selectIds: number[]
  /** The supplementary texts, by option. */
  supplements: Record<number, string | undefined>
  /** Missing until something is typed. */
  text?: string
  pictures: string[]
  score?: number
}

export interface Entry {
  question: QuestionItem
  answer: Answer
}

const TITLE_LENGTH_IN_TOAST = 8

export const emptyAnswer = (): Answer => ({ selectIds: [], supplements: {}, pictures: [] })

/** The answer that the back end has filled into a question. */
export const savedAnswer = (question: QuestionItem): Answer => ({
  selectIds: chosenIds(question),
  supplements: Object.fromEntries(
    (question.contentList ?? []).map(({ selectId, selectContent }) => [selectId, selectContent]),
  ),
  text: question.selectContent ?? undefined,
  pictures: question.uploadImg ? [question.uploadImg] : [],
  score: Number(question.numberScore) || undefined,
})

/** Whether as many options are chosen as the question asks for; without a quantity, never. */
export const isFull = ({ optionQuantity }: QuestionItem, selectIds: number[]) =>
  selectIds.length === Number(optionQuantity ?? Infinity)

/** The chosen options after a tap on one. */
export function chooseIt(question: QuestionItem, selectIds: number[], id: number) {
  if (question.selectionType === SELECTION.SINGLE) return [id]
  if (selectIds.includes(id)) return selectIds.filter((one) => one !== id)
  return isFull(question, selectIds) ? selectIds : [...selectIds, id]
}

/** What to tell the user when a question hasn't got the exact number of choices that it asks for. */
export function countProblem(entries: Entry[]) {
  const wrong = entries.find(
    ({ question, answer }) =>
      question.selectionType === SELECTION.EXACTLY && !isFull(question, answer.selectIds),
  )
  if (!wrong) return
  const { title, optionQuantity } = wrong.question
  const shortTitle = [...title].slice(0, TITLE_LENGTH_IN_TOAST).join('')
  return `【${shortTitle}】\n 需要选择${optionQuantity}个哦`
}

export const isOneLine = ({ selectionType }: QuestionItem) => selectionType === TEXT_LINES.ONE

/** The back end gets null while no text of this kind is typed at all, and otherwise no field. */
function writeText({ question, answer }: Entry, entries: Entry[]) {
  const isKindTyped = entries.some(
    (other) => other.answer.text !== undefined && isOneLine(other.question) === isOneLine(question),
  )
  return isKindTyped ? answer.text : null
}

function writeAnswer(entry: Entry, entries: Entry[]): QuestionAnswer {
  const { questionType, selectionList } = entry.question
  const { selectIds, supplements, pictures, score } = entry.answer
  const ids = (selectionList ?? []).map(({ id }) => id).filter((id) => selectIds.includes(id))
  return {
    selectIds: ids,
    selectContent: questionType === QUESTION_TYPE.TEXT ? writeText(entry, entries) : undefined,
    contentList: ids.map((id) => ({ selectId: id, selectContent: supplements[id] })),
    uploadImg: questionType === QUESTION_TYPE.UPLOAD ? pictures.join(',') || null : undefined,
    numberScore: score ?? null,
  }
}

export const writeSubmitList = (entries: Entry[]) =>
  entries.map((entry) => ({ questionId: entry.question.id, ...writeAnswer(entry, entries) }))
